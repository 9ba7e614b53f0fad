import { GD } from '../../base/define/GD.ts';
import { input } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';
import { opening, type Samples } from '../samples.ts';

const { ItemId, ResType } = GD;
const [WICK, SPROUT] = [80, 200];

export default {
  touch: () => GViewTop.instance?.schedule(() => input().down(1, 360, 640), 0.23),
  ViewResSupply: opening('ViewResSupply', (view) => view.initViewResSupply(ResType.Item, ItemId.Coin)),
  'ViewResSupply-hero': opening('ViewResSupply', (view) => view.initViewResSupply(ResType.Hero, SPROUT)),
  'ViewResSupply-weapon': opening('ViewResSupply', (view) => view.initViewResSupply(ResType.ExWeapon, WICK)),
  ViewItemSupply: opening('ViewItemSupply', (view) => view.initViewItemSupply(ItemId.Wood, 1250)),
} satisfies Samples;
