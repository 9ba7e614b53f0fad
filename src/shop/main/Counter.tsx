import { GLOOBS } from '../../../content/art/rigs.ts';
import { Sprite } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import { INK, Text } from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';

/** The shopkeeper says a word below the goods of a page that tall screens would leave half empty. */
export const Counter = ({ text }: { text: string }) => (
  <HeroStage name="counter" height={236}>
    <node x={-200} y={-86} scale={1.25}>
      <Keeper hero={GLOOBS.pockets.id} />
    </node>
    <node width={360} height={124} x={104} y={16}>
      <Sprite frame="texture/ui/speech" type="sliced" />
      <node x={-130} y={-59}>
        <Sprite frame="texture/ui/speech_tail" />
      </node>
      <Text text={text} color={INK} wrap={316} y={2} />
    </node>
  </HeroStage>
);
