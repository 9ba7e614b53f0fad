/** The game's orders, grouped by what they act on. Times are in seconds, lengths in map pixels, angles in degrees. */
import type { GD } from '../../../src/base/define/GD.ts';
import { ScriptCallTag, SuspendTag } from '../../../src/battle/scripting/GScriptDefine.ts';
import { choose } from './flow.ts';
import { order, type Step } from './script.ts';

/** Plays a clip of content/sound once. */
export const sound = (name: string): Step => order('sys_music_sound', name);

export const music = (name: GD.BgmName): Step => order('sys_music_bgm', name);

/** For the event "attack" of a hero. */
export const hero = {
  /** One branch for each skill slot, the plain attack first. */
  bySkill: (...branches: Step[]) => choose('heroSkillIdx', branches),
  play: (clip: string) => order('hero_setAction', clip, false),
  /** Fires the chosen skill and starts its cooldown. */
  attack: () => order('hero_attack'),
  /** Fires on a second emitter, whose volleys go on after `attackOver`. */
  attackForce: () => order('hero_attackForce', true),
  /** Ends the event and the attack. Volleys that are not fired yet are lost. */
  attackOver: () => order('hero_attackOver'),
  /** From the hero's centre, mirrored with its facing. */
  effect: (name: string, x = 0, y = 0) => order('hero_addEffect', name, x, y),
  /** A static hero cannot be pushed. */
  setStatic: (isStatic: boolean) => order('hero_setStatic', isStatic),
  /** Dashes toward the aim. The script goes on meanwhile. */
  rush: (seconds: number, distance: number) => order('hero_rush', seconds, distance),
  afterimages: (seconds: number) => order('hero_shadow', seconds),
  /** Stealth: the hero cannot be hit. */
  hide: (seconds: number) => order('hero_hide', seconds),
};

/** For the event "attack" of an enemy. Warnings and dashes do not make the script wait. */
export const enemy = {
  /** One branch for each entry of the enemy's `skills`, the plain attack first. */
  bySkill: (...branches: Step[]) => choose('enemySkillIdx', branches),
  play: (clip: string, { loop = false } = {}) => order('emy_setAction', clip, loop),
  /** Fires the chosen skill and starts its cooldown. */
  attack: () => order('emy_attack'),
  /** Ends the event and the attack. Volleys that are not fired yet are lost. */
  attackOver: () => order('emy_attackOver'),
  /** Kills the enemy, with its drops. */
  die: () => order('emy_destroy'),
  effect: (name: string, x = 0, y = 0) => order('emy_addEffect', name, x, y),
  /** A circle or sector at the aim, or at the shoot point and turned to the aim. */
  warnCircle: (seconds: number, area: { radius: number; angle?: number; at: 'aim' | 'shooter' }) =>
    order('emy_showAreaCircle', seconds, area.radius, area.angle ?? 360, area.at === 'shooter'),
  /** A rectangle from the enemy toward the aim, turned by `turn`. */
  warnRect: (seconds: number, area: { width: number; height: number; turn?: number; from?: 'feet' | 'centre' }) =>
    order('emy_showAreaRect', seconds, area.width, area.height, area.turn ?? 0, area.from !== 'centre'),
  /** A rectangle at the aim, across the line of fire. */
  warnAcross: (seconds: number, area: { width: number; height: number }) =>
    order('emy_showAreaRectH', seconds, area.width, area.height),
  rush: (seconds: number, distance: number) => order('emy_rush', seconds, distance),
  rushToAim: (seconds: number) => order('emy_rushToAim', seconds),
  /** Stealth: the enemy starts no attacks meanwhile. */
  hide: (seconds: number) => order('emy_hide', seconds),
};

/** For the event "start" of an interactive object. */
export const object = {
  play: (clip: string, { loop = false } = {}) => order('ia_setAction', clip, loop),
  effect: (name: string, x = 0, y = 0) => order('ia_addEffect', name, x, y),
  /** Zooms the camera in on the object, or back. */
  focus: (on: boolean) => order('ia_cameraFocus', on),
  /** Pays the rewards and releases input and battle. Every path must reach it. */
  interactOver: () => order('ia_interactOver'),
};

/** For the event "start" of a guard stage. */
export const guard = {
  startWave: (countdown: number) => order('rank_waveStart', countdown),
  /** `enemy` is an index into the maze's `enemies`, `point` one into the map's spawn points. */
  spawn: (group: { enemy: number; count: number; point: number }) =>
    order('rank_createEnemy', group.enemy, group.count, group.point),
  /** Waits for the end of the countdown. After the last wave it waits until the run is over. */
  awaitNextWave: () => order('rank_clear'),
};

/** For the current map. */
export const stage = {
  /** The camera glides to a point and stays there until `cameraBack` names the same point. */
  cameraTo: (seconds: number, x: number, y: number) => order('camera_move', seconds, x, y, false),
  cameraBack: (seconds: number, x: number, y: number) => order('camera_move', seconds, x, y, true),
  /** Shows or hides a child of the map's node "obstacle". */
  showObstacle: (name: string, visible: boolean) => order('obstacle_show', name, visible),
  effect: (name: string, x: number, y: number) => order('stage_effect', name, x, y),
  /** A support hero joins the team. */
  addTempHero: (heroId: number, level: number) => order('teach_tempHero', heroId, level),
};

interface Speech {
  /** A hero's id, or the boss. */
  speaker: number | 'boss';
  x?: number;
  y?: number;
}

const dialog = (key: string, { speaker, x = 0, y = -300 }: Speech, waits: boolean) =>
  order('show_dialog', key, x, y, speaker === 'boss' ? -1 : speaker, waits);

/** For dialogues, lessons and announcements. Texts are keys of content/texts, paths start at the scene's root. */
export const ui = {
  toast: (key: string, time: GD.ToastTime) => order('show_toast', key, time),
  /** Shows a line and waits for the player's tap. The dialogue stays until `close`. */
  say: (key: string, speech: Speech) => dialog(key, speech, true),
  /** Shows a line that cannot be tapped, and goes on. */
  caption: (key: string, speech: Speech) => dialog(key, speech, false),
  /** Darkens all but one control and waits until the player has used it. Input must not be blocked. */
  pointAt: (path: string) => order('show_touch_area', path, SuspendTag.TeachStep),
  /** Darkens all but one node, and goes on. */
  highlight: (path: string) => order('show_touch_area', path, 'null'),
  /** Puts a finger on a node until the next touch ends. */
  finger: (path: string) => order('show_touch_arrow', path),
  /** Waits until a screen reports the player's next action. */
  awaitAction: () => order('sys_suspend', SuspendTag.TeachStep),
  /** Closes the dialogue or the highlight; without a name, both. */
  close: (view?: 'ViewDialog' | 'ViewTouchArea') => order('close_script_view', view ?? 'null'),
  /** Opens a screen and waits until it has loaded. "Warehouse" is the warehouse's level-up. */
  open: (view: string) => order('show_view', view),
  /** Announces a function that the game has unlocked. */
  announce: (func: GD.FuncId, look: { name: string; text: string; icon: string }) =>
    order('show_view_unlock', look.name, look.text, look.icon, func),
  announceChallenge: (challenge: number, look: { name: string; text: string }) =>
    order('show_view_unlock_ch', challenge, look.name, look.text),
  /** Shows the buttons of all unlocked functions, also of those that are not announced yet. */
  showFunctions: () => order('show_functions'),
  /** Reports a finished step of the tutorial to analytics. */
  reportLesson: (step: number) => order('teach_end', step),
};

/** The names of the tutorial's events: `{ [on.openView(GD.View.ViewTalent)]: … }`. */
export const on = {
  openView: (view: GD.View) => ScriptCallTag.OpenView + view,
  closeView: (view: GD.View) => ScriptCallTag.CloseView + view,
  levelUp: (level: number) => ScriptCallTag.LevelUp + level,
  mainTask: (task: number) => ScriptCallTag.CompleteMainTask + task,
};
