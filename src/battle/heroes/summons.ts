import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { SummonData } from '../../base/tables/battle.ts';
import type { Node } from '../../engine/index.ts';
import { HeroKind } from '../director/HeroKind.ts';
import { walkablePointNear } from '../fighters/steering.ts';
import { game, heroMgr } from '../running.ts';
import type { Hero } from './Hero.ts';
import { wornWeapon } from './weapons.ts';

/** `type` of a `SummonData` row that calls a hero; the other kind puts up a building. */
const SUMMON_HERO = 0;

/** The share of a summons' range that stays free, so that nothing appears on top of the summoner. */
const LEAST_RANGE = 0.8;

const showSummonEffect = (node: Node) => GConfig.emitEvent(GD.OnMessage.AddGameEffect, 'eft_summon', node.position);

function summonHero(summoner: Hero, { mId, life }: SummonData): Node {
  const hero = game.addHero(mId, HeroKind.Summon, summoner);
  hero.summonCD = life;
  hero.initWeapon(wornWeapon(summoner.id));
  return hero.node;
}

function summonBuilding(summoner: Hero, { mId, life }: SummonData): Node | undefined {
  const building = heroMgr.addHeroBuilding(mId);
  if (!building) return undefined;
  building.attack = summoner.attack;
  building.critical = summoner.critical;
  building.critDmg = summoner.critDmg;
  building.life = life;
  game.curMap.addFighter(building);
  return building.node;
}

/** Calls what a `SummonData` row lists, on walkable ground around the summoner. */
export function summon(summoner: Hero, summonId: number): void {
  const row = DBManager.getSummonData(summonId);
  if (!row) return;
  for (let count = 0; count < row.num; count++) {
    const node = row.type === SUMMON_HERO ? summonHero(summoner, row) : summonBuilding(summoner, row);
    if (!node) return;
    node.position = walkablePointNear(game.curMap, summoner.node, Math.floor(row.range * LEAST_RANGE), row.range);
    showSummonEffect(node);
  }
}

/** Ends a summoned hero whose time is up or who has fallen. */
export function dismiss(hero: Hero): void {
  heroMgr.removeHero(hero);
  showSummonEffect(hero.node);
  hero.node.destroy();
  GConfig.emitEvent(GD.OnMessage.HeroAliveChange);
  game.checkLose();
}
