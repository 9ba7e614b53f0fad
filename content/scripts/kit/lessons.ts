/**
 * The tutorial. Each feature has a file in content/scripts/teach with `export default [lessons({ … })]`:
 *
 *   lessons({
 *     [on.openView(GD.View.ViewForge)]: lesson(19, [talk(nan('tk_forge_0')), touch('ViewForge/btn_forge')]),
 *   })
 */

import { GD } from '../../../src/base/define/GD.ts';
import { FUNCTION_ICONS } from '../../art/names.ts';
import { once, repeatWhile, wait, withoutInput } from './flow.ts';
import { sound, stage, ui } from './orders.ts';
import { type Step, script, type WrittenScript } from './script.ts';

/** A part of the script "Teach". Lessons of several files for the same event run in the order of the files' names. */
export const lessons = (events: Record<string, Step>): WrittenScript =>
  script(GD.ScriptName.Teach, events, { parallel: true });

/**
 * Runs once in a player's life, the first time the condition holds, and reports its end to analytics. Each has a tag of
 * its own, with a name in the table BINoviceId. One that several events can start is a constant that they share.
 */
export const lesson = (tag: number, steps: Step, condition?: string): Step =>
  once(tag, [steps, ui.reportLesson(tag)], condition);

/** A line of a hero, for `talk`. `y` moves the bubble from its usual place, low on the screen. */
export const spokenBy =
  (speaker: number | 'boss') =>
  (key: string, y?: number): Step =>
    ui.say(key, { speaker, y });

/** The place of a line over a house's scene, where it leaves the panel below free. */
export const OVER_SCENE = 420;

export const NAN = 180;
export const nan = spokenBy(NAN);
export const pip = spokenBy(10);
export const gloomcap = spokenBy('boss');

/** Shows lines one after the other, each until it is tapped. Nothing else can be touched meanwhile. */
export const talk = (...lines: Step[]): Step => withoutInput(sound(GD.SoundName.Talk), lines, ui.close('ViewDialog'));

const GLIDE_SECONDS = 0.9;

/** Says lines while the camera looks at a point of the map. */
export const talkAt = (x: number, y: number, ...lines: Step[]): Step =>
  withoutInput(
    stage.cameraTo(GLIDE_SECONDS, x, y),
    wait(GLIDE_SECONDS),
    talk(...lines),
    stage.cameraBack(GLIDE_SECONDS, x, y),
    wait(GLIDE_SECONDS),
  );

/**
 * Leads the player through controls, one after the other. A control is a node's name, or names from the outside in, as
 * in "ViewForge/forge0/btn_forge". Using it has to call `VeskScript.endSuspend(SuspendTag.TeachStep)`.
 */
export const touch = (...controls: string[]): Step =>
  controls.map((control) => [ui.pointAt(control), ui.close('ViewTouchArea')]);

const POLL_SECONDS = 0.1;

/** Waits until the player has closed a screen that has just been opened. */
export const untilClosed = (screen: GD.View): Step => [
  wait(POLL_SECONDS),
  repeatWhile(`curView == ${screen}`, wait(POLL_SECONDS)),
];

/** Announces a function with the texts "func_name_" and "func_text_" + its id, and waits until the player goes on. */
export const announce = (func: GD.FuncId): Step => [
  ui.announce(func, { name: `func_name_${func}`, text: `func_text_${func}`, icon: FUNCTION_ICONS[func] }),
  untilClosed(GD.View.ViewUnlockFunc),
];

/** The same for a challenge, with its card. */
export const announceChallenge = (challenge: number): Step => [
  ui.announceChallenge(challenge, { name: `ch_name${challenge}`, text: `ch_unlock_${challenge}` }),
  untilClosed(GD.View.ViewUnlockFunc),
];

/** The condition that a function is unlocked. */
export const isUnlocked = (func: GD.FuncId): string => `fun[${func}] == 1`;

/** The condition that a house of the town is built. */
export const isBuilt = (house: number): string => `isOpen[${house}] == 1`;
