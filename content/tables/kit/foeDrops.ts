import { GD } from '../../../src/base/define/GD.ts';
import { foeDrop, gearDrop, materialDrop, TUTORIAL_DROP, thirdOf } from './dropIds.ts';
import {
  FRUIT,
  fineGear,
  heapOf,
  leaf,
  ONE_COIN,
  ONE_ROSEDROP,
  plainGear,
  relicGear,
  WATCH_EXPERIENCE,
  watchExperience,
} from './dropItems.ts';
import { all, anyOf, chances, type DropRow, scatter } from './dropRows.ts';
import { RIGS } from './foeRigs.ts';
import { FIGHTERS } from './foes.ts';
import { GEAR_TIERS } from './gearIds.ts';
import { porterDrop, visitorDrop, WATCH_DROPS } from './mazeDrops.ts';
import { range } from './range.ts';
import { ANY_PACK } from './rewardDrops.ts';
import { Role } from './roles.ts';

const { ItemId, ResType } = GD;

/** Berries for an ordinary foe: heroes of later worlds are hungrier. */
const BERRIES = [2, 3, 5];
/**
 * From this world on foes carry what talents cost: ore no longer pays for the crystals, nor elites for the Rosedrops,
 * without which the team has no room for another hero.
 */
const FIRST_FAR_WORLD = 3;
const thirds = range(0, 2);
const DIFFICULTIES = range(0, 9);

// Parts of what elites and bosses drop.
const eliteLoot = (third: number) => 460 + third;
const bossLoot = (third: number) => 463 + third;
const [ELITE_PIECE, BOSS_PIECES] = [466, 467];
/** The glow of a world; a day brings only so much of it. */
const glow = (world: number) => 470 + world;
const shards = (world: number) => 480 + world;

const [PIP, FEN, DEWEY] = [10, 100, 170];
const PART: Partial<Record<Role, number>> = { [Role.Swarm]: 0.5 };

/** What an ordinary foe of a role drops. */
function ordinary(role: Role, world: number): DropRow {
  // Swarms are many, so that each one has half as much.
  const part = PART[role] ?? 1;
  const berries = BERRIES[thirdOf(world)];
  return scatter(foeDrop(role, world), [
    [ONE_COIN, 100 * part],
    [heapOf(ItemId.Meat, berries), 100 * part],
    ...(role === Role.Tank ? [[heapOf(ItemId.Wood, 1), 100] as const] : []),
    ...(world > 0 ? [[heapOf(ItemId.RelicUpRes + world - 1, 1), 20 * part] as const] : []),
    ...(world < FIRST_FAR_WORLD
      ? []
      : ([
          [heapOf(ItemId.Crystal, 1), 50 * part],
          [ONE_ROSEDROP, 2 * part],
        ] as const)),
  ]);
}

const elite = (world: number) =>
  chances(foeDrop(Role.Elite, world), [
    [eliteLoot(thirdOf(world)), 100],
    [ELITE_PIECE, 100],
    ...(world > 0 ? [[glow(world), 200] as const] : []),
  ]);

const boss = (world: number) =>
  chances(foeDrop(Role.Boss, world), [
    [bossLoot(thirdOf(world)), 100],
    [BOSS_PIECES, 100],
    ...(world > 0 ? [[glow(world), 800] as const, [shards(world), 100] as const] : []),
  ]);

const parts: readonly DropRow[] = [
  ...thirds.flatMap((third) => {
    const hunger = BERRIES[third] / BERRIES[0];
    return [
      scatter(eliteLoot(third), [
        [heapOf(ItemId.Coin, 5), 160],
        [heapOf(ItemId.Meat, 10), 100 * hunger],
        [ONE_ROSEDROP, 50],
      ]),
      scatter(bossLoot(third), [
        [heapOf(ItemId.Coin, 20), 300],
        [heapOf(ItemId.Meat, 20), 300 * hunger],
        [ONE_ROSEDROP, 400],
      ]),
    ];
  }),
  anyOf(ELITE_PIECE, ResType.Hero, [PIP, FEN, DEWEY]),
  all(BOSS_PIECES, ResType.Hero, [
    [PIP, 3],
    [FEN, 3],
  ]),
  ...range(1, 10).flatMap((world) => {
    // The tenth world keeps what belongs to the ninth: it has no relic of its own.
    const relic = Math.min(8, world - 1);
    const shard = heapOf(ItemId.RelicRes + relic, 1);
    return [
      scatter(glow(world), [[heapOf(ItemId.RelicUpRes + world - 1, 1), 100]]),
      // Three to six shards. A part is as likely as a forge makes one of them, for not every build has that recipe.
      scatter(shards(world), [
        [shard, 300],
        [shard, 50],
        [shard, 50],
        [shard, 50],
        [relicGear(relic), 50],
      ]),
    ];
  }),
];

/** What the forge needs, from every foe but swarms: more in later worlds and at higher difficulties. */
const materials = [0, 4, 8].flatMap((world) =>
  DIFFICULTIES.map((difficulty) => {
    const plenty = [1, 1.5, 2.5][thirdOf(world)] * (1 + 0.1 * difficulty);
    return scatter(materialDrop(world) + difficulty, [
      [heapOf(ItemId.ForgeRes0, 3), 9 * plenty],
      [heapOf(ItemId.ForgeRes1, 2), 4 * plenty],
      [heapOf(ItemId.ForgeRes2, 1), 2 * plenty],
    ]);
  }),
);

/** From this tier on, about level 20, foes carry what magic is made of; leaves come one tier before. */
const MAGIC_TIER = 3;

/** Gear, leaves and magic materials by the level of the foe. */
const gear = GEAR_TIERS.flatMap((_, tier) => {
  const magic = (often: number) => {
    const plenty = often * (1 + 0.15 * (tier - MAGIC_TIER));
    return tier < MAGIC_TIER
      ? []
      : [
          [heapOf(ItemId.MagicRes0, 2), 5 * plenty] as const,
          [heapOf(ItemId.MagicRes1, 2), 3 * plenty] as const,
          [heapOf(ItemId.MagicRes2, 1), 2.5 * plenty] as const,
        ];
  };
  const leaves = (percent: number) => (tier < MAGIC_TIER - 1 ? [] : [[leaf(tier), percent] as const]);
  return [
    scatter(gearDrop(Role.Ordinary) + tier, [[plainGear(tier), 3], ...magic(1)]),
    scatter(gearDrop(Role.Elite) + tier, [[plainGear(tier), 50], ...leaves(20), ...magic(8)]),
    scatter(gearDrop(Role.Boss) + tier, [[fineGear(tier), 300], ...leaves(100), ...magic(40)]),
  ];
});

/** A burrow pays about twelve minutes on the field in what it is rich in. */
const burrows = GEAR_TIERS.flatMap((_, tier) => {
  const plenty = 1 + 0.2 * tier;
  const relic = Math.min(8, 2 * (tier - 4));
  return [
    scatter(porterDrop(0) + tier, [
      [heapOf(ItemId.Coin, 50), 420 * plenty],
      [heapOf(ItemId.Meat, 20), 300 * plenty],
    ]),
    scatter(porterDrop(1) + tier, [
      [fineGear(tier), 500],
      [heapOf(ItemId.ForgeRes0, 5), 400 * plenty],
      [heapOf(ItemId.ForgeRes1, 3), 200 * plenty],
      [heapOf(ItemId.ForgeRes2, 2), 150 * plenty],
    ]),
    scatter(porterDrop(2) + tier, [
      [leaf(tier), 300],
      [heapOf(ItemId.MagicRes0, 5), 300 * plenty],
      [heapOf(ItemId.MagicRes1, 5), 200 * plenty],
      [heapOf(ItemId.MagicRes2, 2), 200 * plenty],
      [FRUIT, 10],
      ...(relic < 0 ? [] : [[relicGear(relic), 50] as const]),
    ]),
    chances(porterDrop(3) + tier, [[ANY_PACK, 400 * plenty]]),
  ];
});

/** The roles of a world's foes, each once. */
const fighters = new Map(FIGHTERS.map(({ world, rig }) => [foeDrop(RIGS[rig].role, world), { world, rig }]));

/** Everything that foes drop. */
export const FOE_DROPS: readonly DropRow[] = [
  ...[...fighters.values()].map(({ world, rig }) => {
    const { role } = RIGS[rig];
    return role === Role.Boss ? boss(world) : role === Role.Elite ? elite(world) : ordinary(role, world);
  }),
  // Enough to free whoever sits in a jar and to feed the gate home.
  scatter(TUTORIAL_DROP, [
    [heapOf(ItemId.Meat, 2), 100],
    [ONE_COIN, 100],
  ]),
  ...WATCH_EXPERIENCE.map((amount, index) => scatter(WATCH_DROPS[index], [[watchExperience(amount), 100]])),
  ...materials,
  ...gear,
  ...parts,
  ...[0, 4, 8].map((world) =>
    chances(visitorDrop(world), [
      [bossLoot(thirdOf(world)), 100],
      [BOSS_PIECES, 100],
    ]),
  ),
  ...burrows,
];
