import { at, handler, Label, Sprite } from '../../engine/index.ts';
import { BackButton, NextButton } from '../../screens/kit/index.ts';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { PackPages } from './PackPages.ts';

/** A `PackPages` for the root of a prefab that has the nodes named here. */
export const Pages = () => (
  <PackPages
    title={at('lb_title', Label)}
    picture={at('picture', Sprite)}
    model={at('model')}
    goods={at('goods')}
    button={at('btn_buy', CptPriceButton)}
    soldOut={at('sold_out')}
    previous={at('btn_left')}
    next={at('btn_right')}
  />
);

/** The buttons that turn the pages, `reach` to each side of `x`. */
export const Arrows = ({ x = 0, y, reach }: { x?: number; y: number; reach: number }) => (
  <>
    <BackButton name="btn_left" tap={handler(PackPages, 'onClickLeft')} x={x - reach} y={y} />
    <NextButton name="btn_right" tap={handler(PackPages, 'onClickRight')} x={x + reach} y={y} />
  </>
);
