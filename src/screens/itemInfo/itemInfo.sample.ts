import { GD } from '../../base/define/GD.ts';
import { input } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';
import { loadTooltip, opening, type Samples } from '../samples.ts';

const { ItemId, ResType } = GD;
const [WICK, SPROUT] = [80, 200];

function tapMiddle(): void {
  input().down(1, 360, 640);
  input().up(1, 360, 640);
}

export default {
  touch() {
    loadTooltip();
    GViewTop.instance?.schedule(tapMiddle, 0.23);
  },
  ViewResSupply: opening('ViewResSupply', (view) => view.initViewResSupply(ResType.Item, ItemId.Coin)),
  'ViewResSupply-hero': opening('ViewResSupply', (view) => view.initViewResSupply(ResType.Hero, SPROUT)),
  'ViewResSupply-weapon': opening('ViewResSupply', (view) => view.initViewResSupply(ResType.ExWeapon, WICK)),
  ViewItemSupply: opening('ViewItemSupply', (view) => view.initViewItemSupply(ItemId.Wood, 1250)),
} satisfies Samples;
