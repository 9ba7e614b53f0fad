/** What each key of `DbConstNumber` is. Code counts on every one of them. */
export interface ConstNumbers {
  /** What the draw coins of an abyss run without a ticket are divided by; above 1. */
  ABYSS_AWARD_RATE: number;
  /** Ordinary foes that are paid for when an abyss floor is swept. */
  ABYSS_ENEMY_COUNT: number;
  /** The Monday, as yyyymmdd, from which the weeks of the exchange shops count. */
  ABYSS_SHOP_WEEK: number;
  /** How far one hero strays from the leader, in px. */
  ACTIVITY_BASE_R: number;
  /** How much farther with each further hero. */
  ACTIVITY_GROW_R: number;
  /** Idle heroes stop within this part of that way, in percent. */
  ACTIVITY_STOP_PER: number;
  /** `PassPoint` for a level of the battle pass. */
  BATTLE_PASS_EXP: number;
  /** Diamonds for a level of the battle pass. */
  BATTLE_PASS_LV_UP_COST: number;
  /** How far the drops of a boss fly, in px; 50 and more. */
  BOSS_DROP_R: number;
  /** The speed of heroes who run back to the leader, in percent. */
  CHASE_SPEED_PER: number;
  /** Chests on maps in a day. */
  CHEST_DAILY_MAX: number;
  /** Seconds between chests on maps. */
  CHEST_REFRESH_CD: number;
  /** The first of the drops for the damage done to the boss of the day. */
  CH_BOSS_DROP: number;
  /** The gear that a mage without a weapon holds. */
  DEFAULT_MAGE_WEAPON: number;
  /** The gear that a melee hero without a weapon holds. */
  DEFAULT_MELEE_WEAPON: number;
  /** The gear that a ranged hero without a weapon holds. */
  DEFAULT_RANGE_WEAPON: number;
  /** The most damage that a hero is spared, in percent. */
  DMG_REDUCE_MAX: number;
  /** How close heroes come before foes attack, in px. */
  ENEMY_ACTIVITY_R: number;
  /** The speed of foes on their way home, in percent. */
  ENEMY_BACK_SPD_PER: number;
  /** How far foes go from home, in px. */
  ENEMY_MAX_R: number;
  /** How close to home they are back, in px. */
  ENEMY_MIN_R: number;
  /** Diamonds for room for one more piece of gear. */
  EQUIP_CAPACITY_COST: number;
  /** The highest level below which gear can be taken apart automatically; full tens. */
  EQUIP_DECOMOPSE_MAX: number;
  /** Room for hero gear. */
  EQUIP_LIMIT: number;
  /** Room for hero gear that can be had at most; below 1024. */
  EQUIP_MAX: number;
  /** The part of the day's relic material that one hero brings from an expedition. */
  EXPEDITE: number;
  /** Seconds of an expedition. */
  EXPEDITE_TIME: number;
  /** Relic gear that can be forged at once. */
  FORGE_COUNT: number;
  /** How much farther heroes look for trees and ores, in px. */
  HERO_COLLECT_R: number;
  /** The leader's speed, px in a second. */
  HERO_MOVE_SPEED: number;
  /** Levels of skill 2 for each point of `Skill2ExLv`. */
  HERO_SKILL_COUNT: number;
  /** How close a foe keeps objects from being used, in px. */
  INTERACT_R: number;
  /** How close an object shows its buttons, in px. */
  INTERACT_SHOW_R: number;
  /** Minutes that a limited pack is offered. */
  LIMIT_PACK_TIME: number;
  /** Waves of a guard run; its scripts start exactly so many. */
  MAZE_GUARD_WAVE: number;
  /** New offers for an ad, in each pool of the pub and each day. */
  PUB_AD_COUNT: number;
  /** `PubScore` for a recruit. */
  PUB_BASE_SCORE1: number;
  /** `PubScore` for a lucky recruit. */
  PUB_BASE_SCORE2: number;
  /** The last day, as yyyymmdd, on which red offers hold `PUB_EXP_4D` pieces. */
  PUB_DOUBLE_TIME: number;
  /** The recruit that is a purple hero at the latest. */
  PUB_HERO_2: number;
  /** The recruit that is an orange hero at the latest. */
  PUB_HERO_3: number;
  /** New offers with an orange or red hero in a day, before rarities change to `PUB_REF_PROP`. */
  PUB_REF_UP_COUNT: number;
  /** The chance of a lucky recruit, in percent. */
  PUB_SCORE_CRIT: number;
  /** The player's level that opens the featured pool. */
  PUB_UP_LV: number;
  /** How often a featured weapon is drawn; others have 1. */
  PUB_WEAPON_UP: number;
  /** Coins for the first of three offers. */
  RECRUIT_COST_0: number;
  /** Diamonds for the second. */
  RECRUIT_COST_1: number;
  /** Diamonds for the third. */
  RECRUIT_COST_2: number;
  /** Choices of a blessed refinement at most; 3 and more. */
  REFINE_BLESS_MAX: number;
  /** Diamonds for new offers in the pub. */
  REFRESH_PUB_COST: number;
  /** Room for relic gear. */
  REMAINS_EQUIP_LIMIT: number;
  /** Room for relic gear that can be had at most; below 1024. */
  REMAINS_EQUIP_MAX: number;
  /** The number of the last tip, "game_tips_" and 0 to this. */
  TIPS_COUNT: number;
  /** Room for tree gear. */
  TREE_EQUIP_LIMIT: number;
  /** Room for tree gear that can be had at most; below 1024. */
  TREE_EQUIP_MAX: number;
  /** The step of `TotalChargeAward` that opens the VIP shop. */
  VIP_SHOP_LV: number;
}

type Numbers = readonly number[];
type Rarity = 0 | 1 | 2 | 3 | 4;

/** What each key of `DbConstArray` is. Lists by rarity go from white to red. */
export interface ConstArrays {
  /** The most pieces that wait in the training pond, by rarity up to orange. */
  ASHRAM_MAX: Numbers;
  /** Seconds for a piece there, by rarity up to orange. */
  ASHRAM_TIME: Numbers;
  /** Diamonds for each of its slots; the first is free. */
  ASHRAM_UNLOCK_COST: Numbers;
  /** The player's level for each of its slots, of which there are at most 4. */
  ASHRAM_UNLOCK_LV: Numbers;
  /** The cards that the first draws of a bingo game turn, 0 to 24. */
  BINGO_STEP: Numbers;
  /** How often each rarity of bounties is drawn. */
  BT_QUA_PROP: Numbers;
  /** Chests in a day after which rewards shrink, ascending. */
  CHEST_COUNT: Numbers;
  /** Items that chests are said to give. */
  CHEST_DROP: Numbers;
  /** How much the rewards shrink in percent, side by side with `CHEST_COUNT`. */
  CHEST_REDUCE: Numbers;
  /** Bounds of the level bands by which foes drop gear, ascending; the last is above all levels. */
  EMY_LV: Numbers;
  /** How many items a piece of hero gear is taken apart into, by rarity. */
  EQP_DEC_COUNT: Numbers;
  /** Which item that is, by rarity. */
  EQP_DEC_ID: Numbers;
  /** `Meat`, `Wood` and `Crystal` for each hero on an expedition. */
  EXPEDITE_COST: Numbers;
  /** What the yield is multiplied by: for the rarity, and again for each 15 levels up to 45. */
  EXPEDITE_HERO: Numbers;
  /** Pieces that a hero's levels from 75 on cost in former times. */
  HERO_UPGRADE_OLD: Numbers;
  /** The drops that hold the heroes of the pub, by rarity. */
  PUB_DROP: Numbers;
  /** The first offers ever: three heroes for each, of which the first one comes. */
  PUB_LIST: Numbers;
  /** How often an offer is the one drawn, by rarity. */
  PUB_PROP: Numbers;
  /** The same in the weapon pool. */
  PUB_PROP_W: Numbers;
  /** How often each rarity is offered. */
  PUB_REF_PROP: Numbers;
  /** The same for the first good offers of a day. */
  PUB_REF_PROP2: Numbers;
  /** How often each rarity is offered in the weapon pool. */
  PUB_REF_PROP_W: Numbers;
  /** How often weapons, stones and luck are offered there. */
  PUB_REF_PROP_W2: Numbers;
  /** The chance that an offer is a hero whom the player has, in percent by rarity. */
  PUB_SAME_PROP: Numbers;
  /** The factor of `PubScore` for the first, second and third of three offers. */
  PUB_SCORE_N: Numbers;
  /** `PUB_SAME_PROP` of the featured pool. */
  PUB_UP_SAME_PROP: Numbers;
  /** Heroes whose exclusive weapons are featured. */
  PUB_UP_WEAPON: Numbers;
  /** Featured pool: `WhiteGold` or diamonds for the first of three offers, diamonds for the second and the third. */
  RECRUIT_COST_UP: Numbers;
  /** Weapon pool: the same with `ExWeaponCoin`. */
  RECRUIT_COST_W: Numbers;
  /** Stones for a normal and an advanced refinement, for a lock and for a blessing. */
  REFINE_COST: Numbers;
  /** How many items a piece of relic gear is taken apart into, by 4 x relic + rarity. */
  REMAINS_EQP_DEC_COUNT: Numbers;
  /** Which item that is. */
  REMAINS_EQP_DEC_ID: Numbers;
  /** How much 1 to 4 sub-properties of grade SS add to the main value, in percent. */
  SS_EQUIP_ADDITION: Numbers;
  /** How many items a piece of tree gear is taken apart into, by rarity. */
  TREE_EQP_DEC_COUNT: Numbers;
  /** Which item that is, by rarity. */
  TREE_EQP_DEC_ID: Numbers;
  /** The fewest and the most pieces of a red hero in an offer until `PUB_DOUBLE_TIME`. */
  PUB_EXP_4D: Numbers;
}

/** The fewest and the most pieces of a hero, pieces of a weapon, weapon stones and luck in an offer, by rarity. */
export interface ConstArrays
  extends Record<`PUB_${'EXP' | 'WEAPON' | 'STONE' | 'LUCK'}_${Rarity}`, readonly [number, number]> {}
