import { GD } from '../../src/base/define/GD.ts';
import { FOES, foeScale } from '../art/foeRigs.ts';
import { ROOTED_BOSSES } from './kit/dailyBosses.ts';
import { foeDrop, gearDrop, materialDrop, TUTORIAL_DROP } from './kit/dropIds.ts';
import { RIGS } from './kit/foeRigs.ts';
import { FIGHTERS, type Fighter, FOE_WORLDS, GLOOMCAP, SHADOWS, STUMPJAW, skillsOf } from './kit/foes.ts';
import { porterDrop, visitorDrop, WATCH_DROPS } from './kit/mazeDrops.ts';
import { porter, visitor, WATCH_ELITE, WATCH_WORLDS, watchFoe } from './kit/mazeFoes.ts';
import { BURROW_KINDS } from './kit/mazes.ts';
import { range } from './kit/range.ts';
import { formulaId, ROLES, Role } from './kit/roles.ts';
import { firstOfFoe } from './kit/skillIds.ts';
import { type RowOf, table } from './kit/table.ts';

const { BuffType } = GD;
type EnemyRow = RowOf<'EnemyModuleData'>;

const [ORDINARY, ELITE, BOSS, SHADOW] = [1, 2, 3, 4];
const typeOf = (role: Role) => (role === Role.Elite ? ELITE : role >= Role.Boss ? BOSS : ORDINARY);

const SIZES: Readonly<Record<number, Pick<EnemyRow, 'centerY' | 'scale' | 'shadow'>>> = {
  [ORDINARY]: { centerY: 40, scale: 1, shadow: 's' },
  [ELITE]: { centerY: 58, scale: 1.4, shadow: 's_elite' },
  [BOSS]: { centerY: 90, scale: 2.2, shadow: 's_boss' },
};

/** How many percent of each type of buff a foe resists. */
const RESISTANCE: Readonly<Record<number, Readonly<Record<number, number>>>> = {
  [ORDINARY]: {},
  [ELITE]: { [BuffType.Freeze]: 40, [BuffType.Stun]: 40 },
  [BOSS]: { [BuffType.Freeze]: 70, [BuffType.Stun]: 70, [BuffType.Fly]: 100, [-1]: 20 },
};
const pairs = (resist: Readonly<Record<number, number>>) =>
  Object.entries(resist).flatMap(([type, percent]) => [Number(type), percent]);

/** Its model, and the hp bar just above that. */
function figureOf({ id }: Fighter): Pick<EnemyRow, 'model' | 'hpY'> {
  const figure = Object.values(FOES).find((foe) => foe.id === id);
  if (!figure) throw new Error(`content/art/foeRigs.ts has no figure for the foe ${id}`);
  return { model: figure.model, hpY: Math.round(figure.height * foeScale(figure.rig)) + 14 };
}

const skillIds = (foe: Fighter) => skillsOf(foe).map((_, index) => firstOfFoe(foe.id) + index);

const strength = (role: Role, world: number) => ({
  life: formulaId(role, 1, world),
  atk: formulaId(role, 2, world),
  exp: formulaId(role, 3, world),
});

function traits(foe: Fighter, role: Role): Omit<EnemyRow, 'model' | 'hpY'> {
  const type = typeOf(role);
  const { immune } = FOE_WORLDS[foe.world];
  const resist = immune === undefined ? RESISTANCE[type] : { ...RESISTANCE[type], [immune]: 100 };
  return {
    id: foe.id,
    name: `emy_name_${foe.id}`,
    type,
    ...SIZES[type],
    speed: ROLES[role].speed,
    skills: skillIds(foe),
    aiScript: RIGS[foe.rig].aiScript,
    ...strength(role, foe.world),
    resist: pairs(resist),
    refreshCD: ROLES[role].refreshCD,
  };
}
const look = (foe: Fighter, role: Role): EnemyRow => ({ ...traits(foe, role), ...figureOf(foe) });
const NO_LOOT = { exp: -1, drop0: -1, drop1: -1, drop2: -1, refreshCD: 0 };

export default table('EnemyModuleData', (row) => {
  for (const foe of FIGHTERS) {
    const { id, world, rig } = foe;
    const { role } = RIGS[rig];
    row({
      ...look(foe, role),
      ...(id === STUMPJAW && { life: 64, atk: 65, refreshCD: 180 }),
      // He guards every difficulty of his world, so he grows like the bosses of the others.
      ...(id === GLOOMCAP && { life: formulaId(role, 1, 1), atk: formulaId(role, 2, 1) }),
      drop0: foeDrop(role, world),
      // Swarms are many and carry little.
      drop1: role === Role.Swarm ? -1 : materialDrop(world),
      drop2: gearDrop(role),
      chest: role === Role.Boss ? 100 : 0,
    });
  }
  // Whom elites and bosses call: the ordinary foes again, with nothing in their pockets.
  for (const foe of FIGHTERS) {
    if (foe.id % 100 < 10) row({ ...look(foe, RIGS[foe.rig].role), id: foe.id + 30, ...NO_LOOT });
  }

  const byId = (id: number) => FIGHTERS.find((foe) => foe.id === id) as Fighter;
  const gloomcap = byId(GLOOMCAP);
  row({ ...look(gloomcap, Role.DailyBoss), id: 8, speed: 60, skills: skillIds(gloomcap).slice(0, 2), ...NO_LOOT });
  const puffcap = byId(1);
  row({ ...look(puffcap, Role.Ordinary), id: 9, skills: skillIds(puffcap).slice(0, 1), drop0: TUTORIAL_DROP });

  for (const { id, cousin, weakness } of ROOTED_BOSSES) {
    const resist = pairs({ [weakness]: 0, [-1]: 60 });
    const skills = skillIds(cousin).with(0, firstOfFoe(id));
    row({ ...look(cousin, Role.DailyBoss), id, skills, resist, ...NO_LOOT });
  }

  // Bosses on a visit to a maze: neither their shards nor the win of a world go with them.
  for (const world of FOE_WORLDS.keys()) {
    const boss = byId(100 * world + 21);
    row({
      ...look(boss, Role.Boss),
      ...(boss.id === STUMPJAW && { life: 64, atk: 65 }),
      id: visitor(world),
      exp: formulaId(Role.Elite, 3, world),
      drop0: visitorDrop(world),
      drop1: materialDrop(world),
      drop2: gearDrop(Role.Boss),
    });
  }
  // Cousins of the Star Porter carry what burrows are rich in; that leaves them as strong as the elites of world 0.
  const starPorter = { ...look(byId(1011), Role.Elite), ...strength(Role.Elite, 0) };
  for (const kind of BURROW_KINDS) {
    row({
      ...starPorter,
      id: porter(kind),
      name: `emy_name_${porter(kind)}`,
      drop2: porterDrop(kind),
    });
  }
  for (const world of WATCH_WORLDS) {
    for (const place of range(1, WATCH_ELITE)) {
      const foe = byId(100 * world + (place === WATCH_ELITE ? 11 : place));
      const experience = WATCH_DROPS[place === WATCH_ELITE ? 1 : 0];
      row({ ...look(foe, RIGS[foe.rig].role), id: watchFoe(world, place), ...NO_LOOT, drop0: experience });
    }
  }

  for (const shadow of SHADOWS) {
    row({
      ...traits(shadow, Role.Ordinary),
      // They wait in towers and in the deep, where levels go beyond those of world 0.
      life: formulaId(Role.Ordinary, 1, 1),
      atk: formulaId(Role.Ordinary, 2, 1),
      type: SHADOW,
      model: shadow.model,
      wenpon: shadow.weapon,
      hpY: 135,
      skills: skillIds(shadow).slice(0, 1),
      ...NO_LOOT,
    });
  }
});
