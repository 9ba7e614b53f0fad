// The idle camp: the leader stays by a fire and the heroes fight around it, for at most an hour a day.
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { type Point, reportError } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EFFICIENT_CAMP_TIME } from '../../record/modes/camp.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { DropManager } from '../drops/DropManager.ts';
import { EffectManager } from '../effects/EffectManager.ts';
import { distance, polar, raised } from '../fighters/geometry.ts';
import { isLineClear } from '../fighters/steering.ts';
import { Hero } from '../heroes/Hero.ts';
import { InteractObj } from '../objects/InteractObj.ts';
import { CAMP_MAX_TIME, game, heroMgr } from '../running.ts';

const { OnMessage } = GD;

const ZOOM = 0.7;
const ZOOM_SECONDS = 0.5;
const MINUTE = 60;

/** The fire keeps this far from the middle of a rock, a tree or a doorway, at most so far from the leader. */
const FIRE = { clearance: 160, farthest: 480 };
const MIDDLE_HEIGHT = 60;

const RATES = {
  usual: { speed: 1, experience: 1, reviveTime: 1 },
  efficient: { speed: 2, experience: 1.25, reviveTime: 0.5 },
};

export function startCamp(): void {
  if (game.isMaze || game.isTown) {
    GViewTop.showDictToast('toast_camp_fail_here');
    return;
  }
  if (game.isCamp) return;
  if (GRecord.getCampToday() >= CAMP_MAX_TIME) {
    GViewTop.showDictToast('toast_camp_fail_today');
    return;
  }
  heroMgr.stopMove();
  game.isCamp = true;
  GConfig.emitEvent(OnMessage.CampStart);
  updateEfficiency();
  showCampFire().catch(reportError);
  game.cameraZoom(ZOOM, ZOOM_SECONDS);
  DropManager.startStatistics();
}

export function endCamp(): void {
  if (!game.isCamp) return;
  game.isCamp = false;
  GConfig.emitEvent(OnMessage.CampEnd);
  game.cameraZoom(1, ZOOM_SECONDS);
  endEfficientCamp();
  game.campFire?.destroy();
  game.campFire = null;
  GRecord.saveFights();
  // The result screen runs the defeat check when it closes; without the screen it runs at once.
  GViewTop.loadView(AD.CptName.ViewCampWin, null, (view) => view.initViewCampWin(), game.checkLose);
}

/** The camp's clock. `seconds` is game time, so an efficient camp uses up its day twice as fast. */
export function runCamp(seconds: number): void {
  const wholeSeconds = Math.floor(game.campDt + seconds) - Math.floor(game.campDt);
  game.campDt += seconds;
  if (wholeSeconds > 0) {
    GRecord.addCampToday(wholeSeconds);
    GRecord.campEfficientChange(-Math.min(wholeSeconds, GRecord.getCampEfficient()));
  }
  updateEfficiency();
  if (GRecord.getCampToday() >= CAMP_MAX_TIME) {
    endCamp();
  } else if (game.campDt >= MINUTE) {
    game.campDt -= MINUTE;
    GRecord.countTask(GD.TaskId.AutoTime);
    GRecord.saveFights();
  }
}

/** The camp is efficient while the player has efficient time left. */
function updateEfficiency(): void {
  if (GRecord.getCampEfficient() <= 0 && GRecord.checkAdFree()) GRecord.campEfficientChange(EFFICIENT_CAMP_TIME);
  if (GRecord.getCampEfficient() <= 0) endEfficientCamp();
  else if (!game.isEfficientCamp) startEfficientCamp();
}

export function startEfficientCamp(): void {
  setEfficient(true);
  GConfig.emitEvent(OnMessage.EfficientCampStart);
}

export function endEfficientCamp(): void {
  if (!game.isEfficientCamp) return;
  setEfficient(false);
  GConfig.emitEvent(OnMessage.EfficientCampEnd);
}

function setEfficient(isEfficient: boolean): void {
  const { speed, experience, reviveTime } = isEfficient ? RATES.efficient : RATES.usual;
  game.isEfficientCamp = isEfficient;
  GConfig.gameSpeed = speed;
  Hero.expRate = experience;
  Hero.reviveRate = reviveTime;
}

async function showCampFire(): Promise<void> {
  const fire = await EffectManager.getFromPool('eft_camp_fire');
  if (!fire) return;
  // The camp may have ended, or begun again, while the fire was loading.
  if (!game?.isCamp || game.campFire) {
    fire.destroy();
    return;
  }
  fire.position = firePlace();
  game.map.addShadow(fire);
  game.campFire = fire;
}

/** The free ground that is nearest to the leader. */
function firePlace(): Point {
  const { map } = game;
  const centre = heroMgr.centerPos;
  const things = [...map.collections, ...map.objNode.getComponentsInChildren(InteractObj)];
  const middles = things.map(({ node }) => raised(node, MIDDLE_HEIGHT));
  for (let radius = 0; radius <= FIRE.farthest; radius += 40) {
    for (let angle = 0; angle < 360; angle += 30) {
      const place = polar(centre, angle, radius);
      const isFree = map.canTrough(place) && isLineClear(map, centre, place);
      if (isFree && middles.every((middle) => distance(middle, place) >= FIRE.clearance)) return place;
    }
  }
  return centre;
}
