import { Animation, at, type Clip, type Key, prefab, Sprite } from '../../engine/index.ts';
import { Icon, part } from '../../screens/kit/index.ts';
import { type CardStatus, CptBingoGrid } from './CptBingoGrid.ts';

export const CARD_SIZE = 92;

const turning = (seconds: number, scaleX: Key[], scaleY: Key[]): Clip => ({
  seconds,
  tracks: { '': { scaleX, scaleY } },
});

// biome-ignore format: one clip a line
const CLIPS: Record<CardStatus, Clip> = {
  card_close: turning(0.15, [[0, 0.6], [0.15, 1, 'quadOut']], [[0, 1]]),
  card_flip: turning(0.4, [[0, 1], [0.2, 1.25, 'quadOut'], [0.4, 0.05, 'quadIn']], [[0, 1], [0.2, 1.25, 'quadOut']]),
  card_open: turning(0.25, [[0, 0.05], [0.12, 1.15, 'quadOut'], [0.25, 1]], [[0, 1.15], [0.25, 1]]),
};

const card = prefab('game', 'prefab/ui/part/CptBingoGrid', () => (
  <node width={CARD_SIZE} height={CARD_SIZE}>
    <CptBingoGrid
      animation={at('body', Animation)}
      back={at('back')}
      emblem={at('emblem', Sprite)}
      face={at('face')}
      prize={at('prize')}
    />
    <node name="body">
      <Animation clips={CLIPS} />
      <node name="back">
        <Sprite frame="texture/ui/festival/card_back" />
        <Icon name="emblem" size={46} x={-1} y={1} />
      </node>
      <node name="face">
        <Sprite frame="texture/ui/festival/card_face" />
        <node name="prize" scale={0.74} y={3} />
      </node>
    </node>
  </node>
));

export const bingoCard = part(CptBingoGrid, card);
export default card;
