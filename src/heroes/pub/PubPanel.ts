import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import {
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  stopTweens,
  type ToggleGroup,
  tween,
} from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { BONUS_COUNT, OFFERS } from '../../record/pub/pools.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { countText } from '../../screens/resources/countText.ts';
import type { Pool } from './pools.ts';

/** The panel of a pub: pity bar, score, and either the action buttons or a line that tells what is happening. */
export class PubPanel extends Component {
  title!: Label;
  pityText!: Label;
  pityIcon!: Sprite;
  pityBar!: ProgressBar;
  pityCount!: Label;
  score!: Label;
  buttons!: Node;
  status!: Label;
  multipliers!: ToggleGroup;
  /** Stands in for the multipliers while they are hidden. */
  hint!: Label;
  giveUp!: Node;
  refreshButton!: Node;
  timeLeft!: Label;
  /** The recruit button where it is the only one, and the row of two where diamonds are a choice. */
  single!: Node;
  pair!: Node;
  coinCosts!: CptCost[];
  diamondCost!: CptCost;

  /** The weapon pub keeps its refresh button beside "give up"; the hero pub swaps them. */
  alwaysRefreshes = false;

  refresh(pool: Pool): void {
    const { standing, expiry, multiplier, canMultiply, pity, pityRarity } = pool.state();
    const isFull = standing === OFFERS;
    const seconds = Math.floor(Math.max(expiry - ServerTool.timestamp, 0) / 1000);
    this.timeLeft.text = DictManager.getFormatString('pub_last_time', DictManager.getTimeStr(seconds));

    this.multipliers.node.active = isFull && canMultiply;
    this.multipliers.toggles[multiplier - 1].isChecked = true;
    this.giveUp.active = !isFull;
    this.refreshButton.active = isFull || this.alwaysRefreshes;
    this.hint.node.active = isFull ? !canMultiply : !this.alwaysRefreshes;
    this.hint.text = DictManager.getString(isFull ? 'lb_pub_hint_full' : 'lb_pub_hint_rest');

    this.pair.active = isFull && pool.takesDiamonds;
    this.single.active = !this.pair.active;
    for (const cost of this.coinCosts) cost.cost = pool.cost(true);
    this.diamondCost.cost = pool.cost(false);
    this.showPity(pity, pityRarity);
  }

  refreshScore(): void {
    this.score.text = countText(GRecord.getResItemCount(GD.ItemId.PubScore));
  }

  showButtons(): void {
    const { buttons } = this;
    this.status.node.active = false;
    buttons.active = true;
    buttons.scale = 0.9;
    stopTweens(buttons);
    tween(buttons).to(0.2, { scale: 1 }, 'backOut').start();
  }

  /** Shows a line in place of the buttons. */
  showStatus(text: string): void {
    this.buttons.active = false;
    this.status.node.active = true;
    this.status.text = text;
  }

  private showPity(count: number, rarity: number): void {
    const { pityBar } = this;
    this.pityText.text = DictManager.getFormatString('lb_pub_pity', DictManager.getString(`lb_rare_${rarity}`));
    this.pityCount.text = `${count}/${BONUS_COUNT}`;
    pityBar.progress = count / BONUS_COUNT;
    if (pityBar.bar) pityBar.bar.frame = `texture/ui/bar_fill_${rarity === GD.Rare.Orange ? 'honey' : 'violet'}`;
    VeskAssetManager.setSpriteFrame(this.pityIcon, `texture/ui/main/pub/pub_bonus_${rarity}`);
  }
}
