import type { Order, OrderName } from '../../../content/scripts/kit/script.ts';
import { AD } from '../../../src/base/define/AD.ts';
import { faultsOf } from './checkScripts.ts';
import type { FiledScript } from './readScripts.ts';

/** A hero, enemy or object that runs a script. */
export interface Actor {
  /** What the names of its orders start with. */
  prefix: (typeof ACTOR_PREFIXES)[number];
  /** The path of its prefab. */
  model: string;
  /** Null while nobody has made the prefab. */
  clips: ReadonlySet<string> | null;
  /** How many skills it chooses from. A script may have branches for more. */
  slots: number;
}

/** What the rest of the content offers to scripts. */
export interface Offer {
  /** Pictures, sounds and prefabs. */
  paths: ReadonlySet<string>;
  /** The names of nodes on screens. */
  controls: ReadonlySet<unknown>;
  textKeys: ReadonlySet<string>;
  heroes: ReadonlySet<unknown>;
  /** The named steps of the tutorial. */
  lessons: ReadonlySet<unknown>;
  /** By the name of the script. */
  actors: ReadonlyMap<string, readonly Actor[]>;
}

const ACTOR_PREFIXES = ['hero_', 'emy_', 'ia_'] as const;

type Reference = 'control' | 'effect' | 'sound' | 'icon' | 'text' | 'hero' | 'speaker' | 'lesson';

/** What the parameters of orders name, by position. */
const REFERENCES: Partial<Record<OrderName, Readonly<Record<number, Reference>>>> = {
  sys_music_bgm: { 0: 'sound' },
  sys_music_sound: { 0: 'sound' },
  show_toast: { 0: 'text' },
  show_touch_area: { 0: 'control' },
  show_dialog: { 0: 'text', 3: 'speaker' },
  show_view_unlock: { 0: 'text', 1: 'text', 2: 'icon' },
  show_view_unlock_ch: { 1: 'text', 2: 'text' },
  teach_tempHero: { 0: 'hero' },
  teach_end: { 0: 'lesson' },
  hero_addEffect: { 0: 'effect' },
  emy_addEffect: { 0: 'effect' },
  ia_addEffect: { 0: 'effect' },
  stage_effect: { 0: 'effect' },
};

const BOSS_SPEAKER = -1;

/** The orders that can run when a skill slot is chosen. Conditions about anything else may go either way. */
function ordersOfSlot(orders: readonly Order[], slot: number): Order[] {
  const branches: { isTaken: boolean; isCertain: boolean }[] = [];
  return orders.filter(({ name, values }) => {
    const branch = branches.at(-1);
    if (name === 'order_if') {
      const [, asked] = String(values[0]).match(/^(?:hero|enemy)SkillIdx==(\d+)$/) ?? [];
      branches.push({ isTaken: !asked || Number(asked) === slot, isCertain: Boolean(asked) });
    } else if (name === 'order_else' && branch?.isCertain) branch.isTaken = !branch.isTaken;
    else if (name === 'order_endIf') branches.pop();
    return branches.every(({ isTaken }) => isTaken);
  });
}

function checkActor(orders: readonly Order[], { prefix, model, clips, slots }: Actor): string[] {
  const reachable = Array.from({ length: slots }, (_, slot) => ordersOfSlot(orders, slot)).flat();
  return reachable.flatMap(({ name, values: [clip] }) => {
    if (ACTOR_PREFIXES.some((other) => other !== prefix && name.startsWith(other))) {
      return [`${name} does nothing on ${model}`];
    }
    const isMissing = name === `${prefix}setAction` && clips && !clips.has(String(clip));
    return isMissing ? [`${model} has no clip "${clip}"`] : [];
  });
}

/** A control is found by the name of its screen and those of nodes. Code numbers the nodes that it makes. */
function hasControl({ paths, controls }: Offer, path: string): boolean {
  const [screen, ...nodes] = path.split('/');
  return paths.has(AD.Path.PrefabView + screen) && nodes.every((name) => controls.has(name) || /\d$/.test(name));
}

function checkOrder({ name, values }: Order, offer: Offer): string[] {
  return Object.entries(REFERENCES[name] ?? {}).flatMap(([position, kind]) => {
    const value = values[Number(position)];
    const text = String(value);
    const exists = {
      control: hasControl(offer, text),
      effect: offer.paths.has(AD.Path.PrefabGameEft + text),
      sound: offer.paths.has(text),
      icon: offer.paths.has(AD.Path.Icon + text),
      text: offer.textKeys.has(text),
      hero: offer.heroes.has(value),
      lesson: offer.lessons.has(value),
      speaker: value === BOSS_SPEAKER || offer.heroes.has(value),
    };
    return exists[kind] ? [] : [`there is no ${kind} "${text}"`];
  });
}

/** Finds clips, effects, sounds, texts and heroes that scripts name and the game does not have. */
export const checkReferences = (scripts: readonly FiledScript[], offer: Offer): string[] =>
  faultsOf(scripts, ({ orders }, { name }) => [
    ...orders.flatMap((order) => checkOrder(order, offer)),
    ...(offer.actors.get(name) ?? []).flatMap((actor) => checkActor(orders, actor)),
  ]);
