import { MOVES } from '../art/clips/gloobMoves.ts';
import { HERO_MOVES, type MoveName } from '../art/clips/heroMoves.ts';
import { GLOOBS, type GloobName } from '../art/rigs.ts';
import { HERO_SKILLS, type HeroSkill } from '../tables/kit/heroSkills.ts';
import { hero, script, together, wait } from './kit/index.ts';

/** The frames that orders take around a wait, in seconds. */
const ORDER_DELAY = 0.04;
/** A dash crouches first, then covers this distance until it hits. */
const DASH = { crouch: 0.14, distance: 36 };

const waitAbout = (seconds: number) => wait(Math.round((seconds - ORDER_DELAY) * 100) / 100);

function windUp(move: MoveName) {
  const { fire } = MOVES[move];
  if (move !== 'dash') return waitAbout(fire);
  const seconds = fire - DASH.crouch;
  return [
    waitAbout(DASH.crouch),
    together(hero.rush(seconds, DASH.distance), hero.afterimages(seconds), hero.effect('eft_dust', -20, -30)),
    waitAbout(seconds),
  ];
}

/** Plays a clip and fires when its blow lands. Further volleys of a skill go on while the hero does the next thing. */
function perform(clip: string, move: MoveName, skill?: HeroSkill) {
  const { fire, clip: played } = MOVES[move];
  const isSpecial = skill && skill.type !== 1;
  return [
    isSpecial ? together(hero.play(clip), hero.effect('eft_cast')) : hero.play(clip),
    windUp(move),
    (skill?.shot ?? 1) > 1 ? hero.attackForce() : hero.attack(),
    waitAbout(played.seconds - fire),
  ];
}

function attackScript(model: GloobName) {
  const [attack, first, second] = HERO_MOVES[model];
  const skills = HERO_SKILLS[model === 'drip' ? 'mirelle' : model];
  const skill1 = perform('skill1', first, skills[0]);
  const plain = skills[0].type === 1 ? skill1 : perform('attack', attack);
  return script(`hero_${GLOOBS[model].id}`, {
    attack: [hero.bySkill(plain, skill1, perform('skill2', second, skills[1])), hero.attackOver()],
  });
}

export default (Object.keys(GLOOBS) as GloobName[]).map(attackScript);
