import { GD } from '../base/define/GD.ts';
import { placeTeam } from '../battle/director/maps.ts';
import { polar } from '../battle/fighters/geometry.ts';
import { OfferRack } from '../battle/hud/OfferRack.ts';
import { InteractObj } from '../battle/objects/InteractObj.ts';
import { game } from '../battle/running.ts';
import { engine } from '../engine/index.ts';
import { GRecord } from '../record/GRecord.ts';
import { MainHeroManager } from '../record/heroes/MainHeroManager.ts';
import { CptButton } from '../screens/buttons/CptButton.ts';
import { Fight } from './Fight.ts';
import { pretendBuild } from './pretendBuild.ts';
import type { Game } from './startGame.ts';

/** Degrees between two foes, and how many stand in one ring around the team. */
const SPREAD = 30;
const PER_RING = 12;
const RING_GAP = 70;

/** "1x3,11" is 1, 1, 1, 11. */
const listOf = (text: string | null): number[] =>
  (text?.split(',') ?? []).flatMap((entry) => {
    const [id, count = 1] = entry.split('x').map(Number);
    return Array.from({ length: count }, () => id);
  });

/** Puts the team in front of an object of the map, and pays for it if wanted. */
async function visitObject(fight: Fight, id: number, pays: boolean): Promise<void> {
  const object = game.curMap.node.getComponentsInChildren(InteractObj).find((one) => one.id === id);
  if (!object) throw new Error(`Map ${game.mapId} has no object ${id}`);
  placeTeam({ x: object.node.x - 60, y: object.node.y - 130 });
  await fight.play(0.5);
  if (!pays) return;
  GRecord.setUserLv(Math.max(GRecord.getUserLv(), object.dbData.level), false);
  GRecord.setMainTask(Math.max(GRecord.getMainTask(0, 0)[0], object.dbData.taskId), 0);
  object.updateLock();
  GRecord.grant(object.dbData.resRequire, { save: false, toast: false });
  object.info?.onPutResClicked();
}

/** Shows the button of every offer and event that this build has, whether or not it is due. */
export function showAllOffers(): void {
  for (const slot of engine.scene.getComponentInChildren(OfferRack)?.node.children ?? []) {
    for (const button of slot.children) {
      // Left enabled, it would hide itself again.
      const rules = button.getComponent(CptButton);
      if (rules) rules.enabled = false;
      button.active = true;
    }
  }
}

/** Sets up the fight that `npm run shot -- "fight?…"` describes; the head of tools/shot.ts lists the settings. */
export async function openFight(run: Game, settings: URLSearchParams): Promise<void> {
  const number = (name: string) => (settings.has(name) ? Number(settings.get(name)) : undefined);
  const heroes = listOf(settings.get('heroes') ?? '10');
  const prepare = () => {
    pretendBuild(settings);
    for (const [index, relic] of listOf(settings.get('relics')).entries()) GRecord.setRemainsHero(relic, heroes[index]);
    if (settings.has('unlocked')) for (const func of Object.values(GD.FuncId)) GRecord.unlockFunc(func, false);
    if (settings.has('task')) GRecord.setMainTask(Number(settings.get('task')), 0);
  };
  const fight = await Fight.start(run, { map: number('map'), heroes, level: number('level') ?? 20, prepare });
  const maze = number('maze');
  if (maze !== undefined) {
    const curChallenge = Object.values(GD.ChallengeType).find((kind) => kind === number('challenge'));
    // A continuous run has no offer of a support hero.
    game.enterMazeMap(maze, { ...(curChallenge !== undefined && { curChallenge }), continuousMaze: maze });
    await fight.transition();
  }
  const object = number('object');
  if (object !== undefined) await visitObject(fight, object, settings.has('pay'));
  if (settings.has('camp')) game.startCamp();
  game.cameraZoom(number('zoom') ?? game.cameraRatioTo, 0);
  for (const [index, id] of listOf(settings.get('foes')).entries()) {
    const place = index % PER_RING;
    const angle = Math.ceil(place / 2) * (place % 2 ? SPREAD : -SPREAD);
    const radius = (number('distance') ?? 240) + Math.floor(index / PER_RING) * RING_GAP;
    const offset = polar({ x: 0, y: 0 }, angle, radius);
    const foe = await fight.addFoe(id, { offset, level: number('foeLevel'), hp: number('foeHp') });
    const foeSkill = number('foeSkill');
    if (foeSkill !== undefined) foe.skCounts[foeSkill] = Number.POSITIVE_INFINITY;
  }
  fight.steer(number('walk') ?? null);
  await fight.play(number('after') ?? 1);
  if (settings.has('offers')) {
    showAllOffers();
    await fight.play(0.1);
  }
  const destination = number('travel');
  if (destination !== undefined) game.changeMap(destination);
  const skill = number('skill');
  if (skill !== undefined) MainHeroManager.playSkill(skill);
}
