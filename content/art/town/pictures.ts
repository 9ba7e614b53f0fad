import { type Pictures, part } from '../draw/picture.ts';
import type { House } from './house.ts';
import {
  balloonDock,
  burrowDoor,
  challengeHall,
  leafTree,
  noticeTree,
  skyGate,
  storyOak,
  taproom,
  taskBoard,
  trainingPond,
} from './places.ts';
import {
  buildLock,
  burrow,
  campFire,
  campFlame,
  chest,
  chestOpen,
  expeditionPost,
  homeGate,
  jamJar,
  lantern,
  portal,
  portalSwirl,
  tent,
  treeLock,
} from './things.ts';
import { greatWick } from './wick.ts';
import { crystalCave, forge, magicWorkshop, mint, pantry, woodcutter } from './workshops.ts';

/** Buildings by their number in the design tables, counted from object 2400. */
export const BUILDINGS: Record<number, () => House> = {
  0: skyGate,
  1: storyOak,
  2: taproom,
  3: taskBoard,
  4: burrowDoor,
  5: pantry,
  6: forge,
  7: challengeHall,
  8: leafTree,
  9: magicWorkshop,
  10: noticeTree,
  11: woodcutter,
  12: crystalCave,
  13: mint,
  15: trainingPond,
  16: balloonDock,
};

const housePictures = (name: string, { svg, dark }: House): Pictures => ({
  [`texture/game/interact/${name}`]: part(svg),
  [`texture/game/interact/${name}_dark`]: part(dark),
});

/** The houses of Wickhaven, each with what covers its lights while it is dark. */
export function townPictures(): Pictures {
  const pictures: Pictures = housePictures('great_wick_5', greatWick(5));
  for (const [number, draw] of Object.entries(BUILDINGS))
    Object.assign(pictures, housePictures(`build${number}`, draw()));
  return pictures;
}

/** The Great Wick before it is finished; only night watches show it. */
export const wickPictures = (): Pictures =>
  Object.assign({}, ...[1, 2, 3, 4].map((stage) => housePictures(`great_wick_${stage}`, greatWick(stage))));

/** What stands on every map: gates, chests and the camp. */
export const fieldPictures = (): Pictures => ({
  ...housePictures('portal', portal()),
  ...housePictures('home_gate', homeGate()),
  ...housePictures('burrow', burrow()),
  ...housePictures('lantern', lantern()),
  ...housePictures('post', expeditionPost()),
  'texture/game/interact/portal_swirl': part(portalSwirl()),
  'texture/game/interact/build_lock': part(buildLock()),
  'texture/game/interact/tree_lock': part(treeLock()),
  'texture/game/interact/chest': part(chest()),
  'texture/game/interact/chest_open': part(chestOpen()),
  'texture/game/interact/jam_jar': part(jamJar()),
  'texture/game/interact/camp_fire': part(campFire()),
  'texture/game/interact/camp_flame': part(campFlame()),
  'texture/game/interact/tent': part(tent()),
});
