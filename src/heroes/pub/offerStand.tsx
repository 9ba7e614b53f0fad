import { Animation, at, type Child, type Clip, Label, ProgressBar, Sprite } from '../../engine/index.ts';
import { Bar, GAP, OnMap, Row, Tag } from '../../screens/kit/index.ts';

const turn: Clip = {
  seconds: 24,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [24, -360, 'linear'],
      ],
    },
  },
};

/** The fields of an `OfferSlot`, bound to the nodes of `OfferStand`. */
export const standFields = () => ({
  content: at('content'),
  stand: at('stand', Sprite),
  glow: at('glow'),
  newTag: at('new'),
  level: at('lb_level', Label),
  count: at('lb_count', Label),
  bar: at('bar', ProgressBar),
  barText: at('lb_bar', Label),
});

/** A stand with level, count and progress below it. The children are the offer; `piece` stands before the count. */
export const OfferStand = ({ piece, children }: { piece?: Child; children?: Child }) => (
  <>
    <node name="stand">
      <Sprite frame="texture/ui/main/pub/wt0" />
    </node>
    <node name="content">
      <node name="glow" y={160} scale={0.72} opacity={110}>
        <Sprite frame="texture/ui/room/burst" />
        <Animation clips={{ turn }} auto="turn" />
      </node>
      {children}
      <Row y={-70} height={44} gap={GAP.near}>
        <Tag name="new" text="lb_tag_new" />
        <OnMap name="lb_level" />
        {piece}
        <OnMap name="lb_count" scale={1.25} />
      </Row>
      <Bar width={200} y={-114} />
    </node>
  </>
);
