/*
 * Lists for each way into a screen what it needs first, and which toast goes with it. A need can
 * be a function, a building by its InteractData id, a level, or nothing. Levels are looked up in
 * the challenge table and the constants, so a change there carries over to this table.
 */
import { GD } from '../../src/base/define/GD.ts';
import challenges from './ChallengeData.ts';
import constants from './DbConstNumber.ts';
import { type RowOf, table } from './kit/table.ts';

const { ChallengeType, FuncId, ResPath } = GD;
type Need = Pick<RowOf<'JumpFunc'>, 'funcId' | 'iaId' | 'level'>;

const CHALLENGE_HALL = 2407;
/**
 * The challenges share one building and differ in the level. If no challenge row has this id, the
 * level stays undefined and the toast falls back to the building.
 */
const challenge = (type: GD.ChallengeType): Need => ({
  iaId: CHALLENGE_HALL,
  level: challenges.rows.find(({ id }) => id === type)?.level,
});
const PUB_LEVEL = constants.rows.find(({ key }) => key === 'PUB_UP_LV')?.value;

/** What must be there before a way leads anywhere. */
const NEEDS: readonly (readonly [path: GD.ResPath, need: Need])[] = [
  [ResPath.Null, {}],
  [ResPath.Shop0, { funcId: FuncId.Shop }],
  [ResPath.Shop1, { funcId: FuncId.Shop }],
  [ResPath.Shop2, { funcId: FuncId.Shop }],
  [ResPath.Pub, { iaId: 2402 }],
  [ResPath.PubSelect, { iaId: 2402, level: PUB_LEVEL }],
  [ResPath.Task, { iaId: 2403 }],
  [ResPath.Maze, { iaId: 2404 }],
  [ResPath.Ch_Gold, challenge(ChallengeType.Coin)],
  [ResPath.Ch_Tree, challenge(ChallengeType.Tower)],
  [ResPath.Ch_Abyss, challenge(ChallengeType.Abyss)],
  [ResPath.Ch_Boss, challenge(ChallengeType.Boss)],
  [ResPath.Ch_Hero, challenge(ChallengeType.Guard)],
  [ResPath.Forge, { iaId: 2406 }],
  [ResPath.Talent, { iaId: 2401 }],
  [ResPath.Magic, { iaId: 2409 }],
  [ResPath.Benefit, { funcId: FuncId.Benifit }],
  [ResPath.ChargeShop0, { funcId: FuncId.ChargeShop }],
  [ResPath.ChargeShop1, { funcId: FuncId.ChargeShop }],
  [ResPath.ChargeShop2, { funcId: FuncId.ChargeShop }],
  [ResPath.HeroList, { funcId: FuncId.HeroList }],
  [ResPath.AD, {}],
];

export default table('JumpFunc', (row) => {
  for (const [id, need] of NEEDS) {
    // A building and a level share one text: both come with time.
    const toast = need.level ? 'level' : need.iaId ? 'building' : 'later';
    // A level wins over a building: PubSelect says "level" if PUB_LEVEL is set, Pub says
    // "building". Needs with only a function, or none, say "later".
    row({ id, ...need, toast: `toast_jump_${toast}` });
  }
});
