import type { Node } from '../../engine/index.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import { hasReachedTier } from '../buttons/offerProgress.ts';
import { isInStock, LimitPackUnlockType } from '../packPopups/packWindows.ts';
import type { CptLimitGift } from './CptLimitGift.ts';

/** Sells the packs of the tiers that the player's payments have reached, on one card for each group. */
export class ViewVIPShop extends GameScreen {
  card!: Part<CptLimitGift>;
  content!: Node;
  empty!: Node;

  protected override start(): void {
    this.initLimit();
  }

  /** Runs once, so a pack that is bought stays on its card until the shop is opened again. */
  initLimit(): void {
    const packs = rowsOf('LimitChargeGift').filter(
      (pack) =>
        pack.unlockType === LimitPackUnlockType.Charge && isInStock(pack) && hasReachedTier(pack.unlockValue) !== false,
    );
    const groups = [...new Set(packs.map(({ group }) => group))].sort((first, second) => first - second);
    showParts(this.card, this.content, groups, (card, group) => {
      card.node.name = `group${group}`;
      card.init(packs.filter((pack) => pack.group === group).map(({ id }) => id));
    });
    this.empty.active = groups.length === 0;
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewVIPShop: ViewVIPShop;
  }
}
