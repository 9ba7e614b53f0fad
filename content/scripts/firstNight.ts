import { DEWDROP_DELL } from '../tables/kit/fieldMaps.ts';
import {
  gloomcap,
  lesson,
  NAN,
  nan,
  once,
  pip,
  repeatWhile,
  type Step,
  script,
  stage,
  talk,
  talkAt,
  ui,
  wait,
  when,
} from './kit/index.ts';

/** Triggers at a start point fire while the iris is still opening. */
const IRIS_SECONDS = 0.8;

/** From here the camera shows both Gloomcap and the team. */
const THRONE = [1280, 1170] as const;
/** The place of a line that would else cover the team, or what stands right below it. */
const BELOW_TEAM = -540;

const onArrival = (tag: number, ...steps: Step[]) =>
  when(`event[${tag}] == 0`, [wait(IRIS_SECONDS), lesson(tag, steps)]);

const opening = [nan('tk_990_0'), pip('tk_990_1')];
/** The player can follow this line at once. It goes soon after he has set off. */
const walking: Step = [
  ui.caption('tk_990_2', { speaker: NAN }),
  repeatWhile('!isWalking', wait(0.1)),
  wait(1),
  ui.close('ViewDialog'),
];
/** It is told at whichever jar the team gets to first. */
const atJar = lesson(
  2,
  talk(
    when(
      `curMap == ${DEWDROP_DELL}`,
      [pip('tk_990_4'), pip('tk_990_5')],
      [pip('tk_990_4', BELOW_TEAM), pip('tk_991_2', BELOW_TEAM)],
    ),
  ),
);

// Who leaves the game on the first map, or falls there, goes on to the second one without having met Gloomcap.
const HAS_MET_GLOOMCAP = 'event[3] == 1';
const HAS_NOT_WALKED = 'event[1] == 0';

/** What is said on the way from the first dark lantern to the town, and before the last fight of the first world. */
export default [
  script('Area', {
    area_990_0: onArrival(0, talk(...opening), walking),
    area_990_1: lesson(1, talk(nan('tk_990_3'))),
    area_990_2: atJar,
    // The foes here are made for two, so Nan joins Pip if he comes without Fen. The second jar stands beside the start.
    // Whoever has Fen has been told about the first one.
    area_991_0: [
      when('isAlone', stage.addTempHero(NAN, 5)),
      onArrival(4, talk(when(HAS_MET_GLOOMCAP, nan('tk_991_0')), when(HAS_NOT_WALKED, opening), nan('tk_991_1'))),
      atJar,
      once(1, walking),
    ],
    area_1000_0: onArrival(5, talk(nan('tk_1000_0'))),
    area_14_0: lesson(43, talk(gloomcap('tk_g_1'))),
  }),
  // The offer of a support hero pauses the world, and this wait with it.
  script('maze_100', {
    start: [
      wait(2 * IRIS_SECONDS),
      lesson(
        3,
        talkAt(
          ...THRONE,
          gloomcap('tk_100_0', BELOW_TEAM),
          pip('tk_100_1', BELOW_TEAM),
          gloomcap('tk_100_2', BELOW_TEAM),
        ),
      ),
    ],
  }),
];
