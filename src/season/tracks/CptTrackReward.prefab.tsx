import { at, Label, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, OnMap, part } from '../../screens/kit/index.ts';
import { CptRewardSlot } from './CptRewardSlot.ts';
import { CptTrackReward } from './CptTrackReward.ts';
import { Lane, Milestone, TRACK_COLOURS } from './lanes.tsx';
import { RewardSlot } from './RewardSlot.tsx';
import { ROW_HEIGHT } from './TrackPage.ts';

export const COLUMN_WIDTH = 172;
export const COLUMNS = [-136, 44, 224] as const;
export const LEVEL_X = -270;

const LANE = { width: COLUMN_WIDTH, height: ROW_HEIGHT - 8 };

const row = prefab('game', 'prefab/ui/part/CptTrackReward', () => (
  <node width={CONTENT_WIDTH} height={ROW_HEIGHT}>
    <CptTrackReward
      slots={COLUMNS.map((_, track) => at(`track${track}`, CptRewardSlot))}
      pbBarNode={at('reached')}
      levelLb={at('lb_level', Label)}
    />
    {COLUMNS.map((x) => (
      <Lane x={x} {...LANE} />
    ))}
    <Milestone x={LEVEL_X} height={ROW_HEIGHT} />
    <node name="reached">
      {COLUMNS.map((x, track) => (
        <Lane of={TRACK_COLOURS[track]} x={x} {...LANE} />
      ))}
      <Milestone isReached x={LEVEL_X} height={ROW_HEIGHT} />
    </node>
    <OnMap name="lb_level" x={LEVEL_X} />
    {COLUMNS.map((x, track) => (
      <RewardSlot name={`track${track}`} x={x} />
    ))}
  </node>
));

export const trackRow = part(CptTrackReward, row);
export default row;
