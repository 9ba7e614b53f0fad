import { at, handler, type NodeProps, Sprite } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, GAP, Heading, Icon, JellyButton, TOUCH } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { PAGE_HEIGHT } from '../../screens/offers/Hub.tsx';
import { BANNER_HEIGHT, FromTop, Stretch } from './Banner.tsx';
import { COLUMN_WIDTH, COLUMNS, LEVEL_X, trackRow } from './CptTrackReward.prefab.tsx';
import { Lane, ReachedLine, TRACK_COLOURS } from './lanes.tsx';
import type { TrackPage } from './TrackPage.ts';

const levels = listOf(trackRow, 'levels');
const HEAD_HEIGHT = 96;
export const BELOW_BANNER = BANNER_HEIGHT + GAP.usual;

/** The root of a page of the benefit hub. */
export const PageRoot = ({ children }: NodeProps) => (
  <node width={CONTENT_WIDTH} height={PAGE_HEIGHT}>
    <Stretch />
    {children}
  </node>
);

export const trackPageFields = () => ({
  list: levels.ref,
  reachedLine: at('reached_line'),
  offerButtons: [at('btn_track1', JellyButton), at('btn_track2', JellyButton)],
  locks: [at('lock1'), at('lock2')],
});

interface TracksProps {
  screen: new () => TrackPage;
  /** The icon of what the levels count. */
  icon: string;
  /** The keys of the names of the two paid tracks. */
  paid: readonly [string, string];
  /** The height that stays free below the list. */
  bottom?: number;
}

const BUY_HANDLERS = ['onRewardBtn1Clicked', 'onRewardBtn2Clicked'] as const;

/** The heads of the three tracks over the list of levels, on the node "tracks". The paid heads open their offer. */
export const Tracks = ({ screen, icon, paid, bottom = 0 }: TracksProps) => {
  const height = PAGE_HEIGHT - BELOW_BANNER - bottom;
  const listTop = HEAD_HEIGHT + GAP.near;
  return (
    <node name="tracks" width={CONTENT_WIDTH} height={height}>
      <Stretch top={BELOW_BANNER} bottom={bottom} />
      <node name="heads" width={CONTENT_WIDTH} height={HEAD_HEIGHT}>
        <FromTop />
        <Icon of={icon} size={68} x={LEVEL_X} />
        <Lane of={TRACK_COLOURS[0]} x={COLUMNS[0]} width={COLUMN_WIDTH} height={TOUCH} />
        <Heading text="battle_pass_free" x={COLUMNS[0]} maxWidth={COLUMN_WIDTH - GAP.far} />
        {paid.map((text, index) => (
          <Action
            name={`btn_track${index + 1}`}
            text={text}
            colour={TRACK_COLOURS[index + 1]}
            x={COLUMNS[index + 1]}
            width={COLUMN_WIDTH}
            tap={handler(screen, BUY_HANDLERS[index])}
          >
            <node name={`lock${index + 1}`} x={66} y={36} scale={0.7}>
              <Sprite frame="texture/ui/lock" />
            </node>
          </Action>
        ))}
      </node>
      <levels.Area width={CONTENT_WIDTH} height={height - listTop} gap={0} beside={<Stretch top={listTop} />} />
      <ReachedLine width={CONTENT_WIDTH} active={false} />
    </node>
  );
};
