import { at, Label, prefab } from '../../engine/index.ts';
import { OnMap, part } from '../../screens/kit/index.ts';
import { CptRewardSlot } from '../tracks/CptRewardSlot.ts';
import { Lane, Milestone } from '../tracks/lanes.tsx';
import { RewardSlot } from '../tracks/RewardSlot.tsx';
import { CptBattlePass } from './CptBattlePass.ts';
import { ROW_PITCH } from './ViewBattlePass.ts';

export const LINES = [
  { x: -178, of: 'teal' },
  { x: 178, of: 'coral' },
] as const;
export const LINE_WIDTH = 260;
const LANE = { width: LINE_WIDTH, height: ROW_PITCH - 10 };

const row = prefab('game', 'prefab/ui/part/CptBattlePass', () => (
  <node width={620} height={ROW_PITCH}>
    <CptBattlePass
      slots={LINES.map((_, line) => at(`line${line}`, CptRewardSlot))}
      reached={at('reached')}
      levelLabel={at('lb_level', Label)}
    />
    {LINES.map(({ x }) => (
      <Lane x={x} {...LANE} />
    ))}
    <Milestone height={ROW_PITCH} />
    <node name="reached">
      {LINES.map((line) => (
        <Lane {...line} {...LANE} />
      ))}
      <Milestone isReached height={ROW_PITCH} />
    </node>
    <OnMap name="lb_level" />
    {LINES.map(({ x }, line) => (
      <RewardSlot name={`line${line}`} x={x} />
    ))}
  </node>
));

export const passRow = part(CptBattlePass, row);
export default row;
