import { cardFlipped } from '../../../content/art/looks/screenEffects.ts';
import { screenEffect } from '../../battle/effects/lookNodes.tsx';
import {
  Animation,
  at,
  type Clip,
  handler,
  Label,
  Layout,
  type NodeProps,
  type Point,
  ProgressBar,
  Shape,
} from '../../engine/index.ts';
import { LINES, SIDE } from '../../record/season/bingo.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { Action, Bar, Heading, HONEY, INK, Small, Well } from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { CptRewardSlot } from '../tracks/CptRewardSlot.ts';
import { RewardSlot } from '../tracks/RewardSlot.tsx';
import { bingoCard, CARD_SIZE } from './CptBingoGrid.prefab.tsx';
import { CptGameBingo } from './CptGameBingo.ts';

const PITCH = 98;
/** The middle of the board. The line rewards take a column at its right and a row below it. */
const BOARD = { x: -54, y: 54 };
const SLOT_SCALE = 0.92;
/** Rewards stand a little apart from the board. */
const SLOT_DISTANCE = 3.14;
const BUTTONS_Y = -356;
const RESET = { x: -164, y: BUTTONS_Y, width: 292, colour: 'sky' } as const;

/** In cards from the middle of the board. */
const placeOf = (cell: number): Point => ({ x: (cell % SIDE) - 2, y: 2 - Math.floor(cell / SIDE) });

const onPage = ({ x, y }: Point): Point => ({ x: BOARD.x + x * PITCH, y: BOARD.y + y * PITCH });

/** A line's middle, and the direction in which its reward lies: to the right, or else below. */
function courseOf(cells: readonly number[]): { middle: Point; step: Point } {
  const [middle, next] = [placeOf(cells[2]), placeOf(cells[3])];
  const sign = next.x < middle.x ? -1 : 1;
  return { middle, step: { x: sign * (next.x - middle.x), y: sign * (next.y - middle.y) } };
}

const lineShow: Clip = {
  seconds: 0.35,
  tracks: {
    '': {
      scaleX: [
        [0, 0],
        [0.35, 1, 'quadOut'],
      ],
    },
  },
};

/** A band of light behind the cards of a complete line. */
const LineMarker = ({ line }: { line: number }) => {
  const { middle, step } = courseOf(LINES[line]);
  const angle = (Math.atan2(step.y, step.x) * 180) / Math.PI;
  const length = 4 * PITCH * Math.hypot(step.x, step.y) + 60;
  return (
    <node name={`line${line}`} {...onPage(middle)} width={length} height={60} angle={angle} active={false}>
      <Shape color={HONEY} radius={30} />
      <Animation clips={{ line_show: lineShow }} />
    </node>
  );
};

const LineSlot = ({ line }: { line: number }) => {
  const { middle, step } = courseOf(LINES[line]);
  const place = onPage({ x: middle.x + SLOT_DISTANCE * step.x, y: middle.y + SLOT_DISTANCE * step.y });
  return <RewardSlot name={`line${line}_reward`} {...place} scale={SLOT_SCALE} />;
};

const lines = [...LINES.keys()];

const tap = (method: 'onClickBtnLottery' | 'onClickBtnReset' | 'onClickBtnResetFree') =>
  handler(CptGameBingo, method, '', 'bingo');

export const BingoPage = (place: NodeProps) => (
  <node name="bingo" {...place}>
    <CptGameBingo
      board={at('cards')}
      cardPart={bingoCard}
      effects={at('effects')}
      flipEffect={screenEffect('EftCardFlip', cardFlipped)}
      lineSlots={lines.map((line) => at(`line${line}_reward`, CptRewardSlot))}
      lineMarkers={lines.map((line) => at(`line${line}`))}
      bar={at('draws', ProgressBar)}
      barLabel={at('lb_draws', Label)}
      progressSlot={at('progress_reward', CptRewardSlot)}
      drawCost={at('draw_cost', CptCost)}
      freeReset={at('btn_reset_free')}
      freeResetsLeft={at('lb_resets_left', Label)}
      paidReset={at('btn_reset')}
      resetCost={at('reset_cost', CptCost)}
    />
    <Well {...BOARD} width={SIDE * PITCH + 14} height={SIDE * PITCH + 14} />
    {lines.map((line) => (
      <LineMarker line={line} />
    ))}
    <node name="cards" {...BOARD}>
      <Layout type="grid" fit columns={SIDE} spacingX={PITCH - CARD_SIZE} spacingY={PITCH - CARD_SIZE} />
    </node>
    {lines.map((line) => (
      <LineSlot line={line} />
    ))}
    <Bar name="draws" colour="honey" width={350} {...onPage({ x: -0.75, y: SLOT_DISTANCE })} />
    <RewardSlot name="progress_reward" scale={SLOT_SCALE} {...onPage({ x: 1.4, y: SLOT_DISTANCE })} />
    <node name="effects" />
    <Action name="btn_reset_free" {...RESET} tap={tap('onClickBtnResetFree')}>
      <AdMark x={-124} y={20} />
      <Heading text="btn_act0_reset" color={INK} y={18} maxWidth={190} />
      <Small name="lb_resets_left" color={INK} y={-14} maxWidth={190} />
    </Action>
    <Action name="btn_reset" {...RESET} text="btn_act0_reset" cost="reset_cost" tap={tap('onClickBtnReset')} />
    <Action
      name="btn_draw"
      text="btn_act0_draw"
      cost="draw_cost"
      x={154}
      y={BUTTONS_Y}
      width={312}
      tap={tap('onClickBtnLottery')}
    />
  </node>
);
