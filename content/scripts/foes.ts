// How foes perform their skills. Warnings take their size from the bullets and their time from the clips, so what is
// marked is what is hit.
import { LINEAR_DAMPING } from '../../src/battle/enemies/rules.ts';
import { RUSH_FACTOR } from '../../src/battle/fighters/rush.ts';
import { clipOfSkill, DASH_SECONDS, LEAP_SECONDS, MOVES, TURN_SECONDS } from '../art/clips/foeMoves.ts';
import { FOES, type FoeKind } from '../art/foeRigs.ts';
import type { Bullet } from '../tables/kit/bullets.ts';
import { RIGS, type RigName } from '../tables/kit/foeRigs.ts';
import { FIGHTERS } from '../tables/kit/foes.ts';
import type { Skill } from '../tables/kit/skills.ts';
import { enemy, type Step, script, times, together, wait } from './kit/index.ts';

/** What a script knows of the skill that it performs. */
interface Part {
  skill: Partial<Skill>;
  /** Its first bullet, and the radius in which that hits. */
  bullet: Partial<Bullet>;
  radius: number;
  play: Step;
  /** Seconds from the start of the clip to the blow, and from there to the end of the clip. */
  windUp: number;
  followThrough: number;
}

type Performance = (part: Part) => Step;

/** The frames that pass between the end of a wait and the bullets. */
const ORDER_LAG = 0.05;
const waitUntil = (seconds: number) => wait(seconds - ORDER_LAG);

/** How much farther a rush goes than it is told to; damping takes back only a part of its extra speed. */
const OVERSHOOT = RUSH_FACTOR / (1 + LINEAR_DAMPING / 60);
/** How far a dash carries the foe. */
const DASH_LENGTH = 360;

/** Arrives at the aim after so many seconds, and stops there. */
const travelToAim = (seconds: number): Step => [
  enemy.rushToAim(seconds * OVERSHOOT),
  wait(seconds - 2 / 60),
  enemy.rush(0, 0),
];

/** Above the head; the offset grows with the foe. */
const alarm = enemy.effect('eft_alarm', 0, 95);

/** Winds up, with whatever warns of the skill, and fires. */
const fire = ({ play, windUp, followThrough }: Part, ...warnings: Step[]): Step => [
  together(play, ...warnings),
  waitUntil(windUp),
  enemy.attack(),
  wait(followThrough),
];

const plain: Performance = (part) => fire(part);

/** For skills that are slow or harmless, or whose bullets mark the ground by themselves. */
const announced: Performance = (part) => fire(part, alarm);

const circle =
  (at: 'aim' | 'shooter'): Performance =>
  (part) =>
    fire(part, enemy.warnCircle(part.windUp, { radius: part.radius, at }));

const lane = (seconds: number, length: number, radius: number, turn = 0): Step =>
  enemy.warnRect(seconds, { width: length + radius, height: 2 * radius, turn, from: 'centre' });

/** One lane for each bullet of a fan. */
const lanes: Performance = (part) => {
  const { bltNum = 1, bltAngle = 0 } = part.skill;
  const { speed = 0, life = 0 } = part.bullet;
  const turns = Array.from({ length: bltNum }, (_, index) => (index - Math.floor(bltNum / 2)) * bltAngle);
  return fire(part, ...turns.map((turn) => lane(part.windUp, speed * life, part.radius, turn)));
};

const boomerang: Performance = (part) => {
  const { speed = 0, life = 0 } = part.bullet;
  return fire(part, lane(part.windUp, (speed * life) / 4, part.radius));
};

const leap: Performance = ({ play, windUp, followThrough, radius }) => [
  together(play, enemy.warnCircle(windUp, { radius, at: 'aim' })),
  waitUntil(windUp - LEAP_SECONDS),
  travelToAim(LEAP_SECONDS),
  enemy.attack(),
  wait(followThrough),
];

/** One dash for each volley. The aim stays, so the second one leads back across it. */
const dashes: Performance = ({ skill: { shot = 1 }, play, windUp, radius }) => {
  const dash = enemy.rush(DASH_SECONDS, DASH_LENGTH / OVERSHOOT);
  return [
    together(play, lane(windUp, DASH_LENGTH, radius)),
    waitUntil(windUp),
    together(enemy.attack(), dash),
    times(shot - 1, () => [
      wait(DASH_SECONDS),
      lane(TURN_SECONDS, DASH_LENGTH, radius),
      wait(TURN_SECONDS - 2 * ORDER_LAG),
      dash,
    ]),
    wait(DASH_SECONDS + 0.3),
  ];
};

/** Sinks into the ground and comes out where its bullet has marked it. */
const ambush: Performance = ({ play, windUp, bullet: { subDelay = 0 } }) => {
  const travel = subDelay / 2;
  return [
    together(play, alarm),
    waitUntil(windUp),
    together(enemy.attack(), enemy.hide(subDelay), enemy.effect('eft_smoke', 0, -40)),
    travelToAim(travel),
    wait(subDelay - travel - 2 * ORDER_LAG),
    together(enemy.play('emerge'), enemy.effect('eft_smoke', 0, -40)),
    wait(0.7),
  ];
};

/** Refuses foes that use a script but move otherwise than it expects: their blows would not land when the clip shows it. */
function checkMoves(aiScript: string, kind: FoeKind): void {
  for (const { id, rig } of FIGHTERS.filter((foe) => RIGS[foe.rig].aiScript === aiScript)) {
    const figure = Object.values(FOES).find((foe) => foe.id === id);
    if (figure && RIGS[rig].skills({}).some((_, index) => MOVES[figure.rig][index] !== MOVES[kind][index])) {
      throw new Error(
        `The foe ${id} moves as "${figure.rig}", but its script "${aiScript}" is timed for "${kind}". The rig "${rig}" needs a script of its own in scripts/foes.ts, or the foe another kind in art/foeRigs.ts`,
      );
    }
  }
}

/** The script of a rig: one performance for each of its skills. */
function foeScript(rig: RigName, kind: FoeKind, ...performances: Performance[]) {
  const skills: Partial<Skill>[] = RIGS[rig].skills({});
  if (performances.length !== skills.length || MOVES[kind].length !== skills.length) {
    throw new Error(`Each skill of the rig "${rig}" needs a move in foeMoves.ts and a performance in scripts/foes.ts`);
  }
  checkMoves(RIGS[rig].aiScript, kind);
  const branches = performances.map((perform, index) => {
    const skill = skills[index];
    const bullet: Partial<Bullet> = skill.bullets?.[0] ?? {};
    const { windUp, clip } = MOVES[kind][index];
    const radius = Number(bullet.model?.split('_').at(-1));
    const play = enemy.play(clipOfSkill(index));
    return perform({ skill, bullet, radius, play, windUp, followThrough: clip.seconds - windUp });
  });
  return script(RIGS[rig].aiScript, { attack: [enemy.bySkill(...branches), enemy.attackOver()] });
}

export default [
  // Swarms use the script of hoppers, and never come to the leap.
  foeScript('hop', 'hop', plain, leap),
  foeScript('spit', 'spit', plain, lanes),
  foeScript('lump', 'lump', plain, circle('shooter')),
  foeScript('lob', 'lob', plain, circle('aim')),
  foeScript('rush', 'rush', plain, dashes),
  foeScript('mend', 'mend', plain, plain),

  foeScript('ram', 'ram', plain, dashes, announced),
  foeScript('drum', 'drum', plain, announced, announced),

  foeScript('stomp', 'stomp', plain, circle('shooter'), announced),
  foeScript('thrower', 'throw', plain, lanes, boomerang),
  foeScript('caller', 'call', plain, announced, announced, announced),
  foeScript('dancer', 'dance', plain, ambush, announced),
  foeScript('hush', 'hush', plain, circle('shooter'), boomerang, announced, announced),
];
