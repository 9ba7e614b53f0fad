// Builds and equips the team, and casts its magics.
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { isInScreen } from '../enemies/behaviour.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { Hero } from '../heroes/Hero.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { game, heroMgr, isBattleRunning } from '../running.ts';
import { HeroKind } from './HeroKind.ts';
import { placeTeam } from './maps.ts';

const MagicType = { Damage: 0, Buff: 1, Heal: 2 } as const;

/** Creates the leader and the selected heroes at the current map's first start point. */
export function initHero(): void {
  VeskAssetManager.getAndCreatePf(`${AD.Path.PrefabHero}hero_mgr`, game.map.objNode)!.getComponent(HeroManager)!.init();
  placeTeam(0);
  changeHero();
  placeTeam(0);
}

/** Puts a hero without equipment on the current map. A summoned one needs its summoner. */
export function addHero(heroId: number, kind: HeroKind = HeroKind.Team, summoner: Hero | null = null): Hero {
  const hero = VeskAssetManager.getAndCreatePf(`${AD.Path.PrefabHero}hero`)!.getComponent(Hero)!;
  hero.isSupport = kind === HeroKind.Support;
  hero.isSummon = kind === HeroKind.Summon;
  hero.summoner = summoner;
  hero.init(heroId);
  hero.node.position = heroMgr.node.position;
  if (kind === HeroKind.Team) heroMgr.addHero(hero);
  else heroMgr.addTempHero(hero);
  game.curMap.addFighter(hero);
  return hero;
}

/** Adds a helper with the default weapon of its type. He leaves when a run ends or the team comes to the town. */
export function addSupportHero(heroId: number, level: number): Hero {
  MainHeroManager.initTempHeroProp(heroId, level);
  const hero = addHero(heroId, HeroKind.Support);
  hero.initWeapon(GRecord.defaultWeapon(heroId));
  return hero;
}

/** Makes the team on the map match the selected heroes. */
export function changeHero(): void {
  // A hero can be gained while the first map loads; `initHero` then adds it.
  if (!isBattleRunning()) return;
  MainHeroManager.calcAllHeroProp();
  heroMgr.destroyUnselectedHeros();
  for (const id of MainHeroManager.getSelectedHero()) {
    // A damaged record, or one of a newer build, may name a hero that this one does not know.
    if (heroMgr.hasHero(id) || !DBManager.getHeroData(id)) continue;
    const hero = addHero(id);
    equipWeapon(hero);
    equipRelic(hero);
  }
  heroMgr.initStartPos(heroMgr.node.position);
  GConfig.emitEvent(GD.OnMessage.HeroAliveChange);
}

function equipWeapon(hero: Hero): void {
  const [, weaponId] = GRecord.getHeroEquip0(hero.id);
  // Without a weapon that this build knows, he would not fight.
  hero.initWeapon(DBManager.getEquipData(weaponId) ? weaponId : GRecord.defaultWeapon(hero.id));
}

function equipRelic(hero: Hero): void {
  hero.initRelic(GRecord.getHeroRemains(hero.id));
}

export function refreshWeapon(): void {
  MainHeroManager.calcAllHeroProp();
  heroMgr.heros.forEach(equipWeapon);
}

export function refreshRelic(): void {
  MainHeroManager.calcAllHeroProp();
  heroMgr.heros.forEach(equipRelic);
}

export function useTeamMagic(id: number): void {
  const magic = DBManager.getTeamMagic(id);
  if (!magic) return;
  const { type, value, eft } = magic;
  if (type === MagicType.Damage) damageVisibleEnemies(value);
  else if (type === MagicType.Buff) heroMgr.addBuff(value);
  else if (type === MagicType.Heal) heroMgr.recoverHp(value);
  if (!JSTools.isNullStr(eft)) GConfig.emitEvent(GD.OnMessage.AddGameEffect, eft, heroMgr.node.position);
}

function damageVisibleEnemies(damage: number): void {
  for (const enemy of EnemyManager.enemys.toReversed()) {
    if (enemy.mapId === game.curMap.id && isInScreen(enemy)) enemy.reduceHp(damage);
  }
}
