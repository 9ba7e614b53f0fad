import { GD } from '../../base/define/GD.ts';
import { input } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import { loadTooltip, opening, pretend, type Samples } from '../samples.ts';

const { ItemId, ResType } = GD;
const [WICK, SPROUT, AURORA] = [80, 200, 830];

function tapMiddle(): void {
  input().down(1, 360, 640);
  input().up(1, 360, 640);
}

/** With every way open, because a closed one says what it takes in place of what it gives. */
const pieces = (hero: number) => () => {
  pretend(GRecord, { checkJump: () => true });
  opening('ViewResSupply', (view) => view.initViewResSupply(ResType.Hero, hero))();
};

export default {
  touch() {
    loadTooltip();
    GViewTop.instance?.schedule(tapMiddle, 0.23);
  },
  ViewResSupply: opening('ViewResSupply', (view) => view.initViewResSupply(ResType.Item, ItemId.Coin)),
  'ViewResSupply-hero': pieces(SPROUT),
  'ViewResSupply-rainbow': pieces(AURORA),
  'ViewResSupply-weapon': opening('ViewResSupply', (view) => view.initViewResSupply(ResType.ExWeapon, WICK)),
  ViewItemSupply: opening('ViewItemSupply', (view) => view.initViewItemSupply(ItemId.Wood, 1250)),
} satisfies Samples;
