import { at, type Child, Label, Sprite } from '../../engine/index.ts';
import { INK } from '../../screens/kit/style.ts';
import { Small } from '../../screens/kit/text.tsx';
import { Balloon } from './Balloon.ts';

const MAX_TEXT_WIDTH = 340;

/** A speech balloon whose lower edge is `height` above its origin, with its tail pointing down at the speaker. */
export const balloonTree = (height: number, extra?: Child) => (
  <node zIndex={1}>
    <Balloon speech={at('speech')} bg={at('bg', Sprite)} tail={at('tail')} label={at('label', Label)} height={height} />
    {extra}
    <node name="speech" y={height}>
      <node name="bg" width={96} height={52} anchorY={0}>
        <Sprite frame="texture/role/balloon" type="sliced" />
      </node>
      <node name="tail">
        <Sprite frame="texture/role/balloon_tail" />
      </node>
      <Small name="label" color={INK} maxWidth={MAX_TEXT_WIDTH} />
    </node>
  </node>
);
