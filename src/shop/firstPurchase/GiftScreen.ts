import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node, Toggle } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type GiftProgress, isFinished, isWaiting } from '../buttons/offerProgress.ts';
import type { CptGiftDay } from './CptGiftDay.ts';

/** Base class of the first-purchase screens: the gift's hero, its days, the claim button and the auto-open box. */
export abstract class GiftScreen extends GameScreen {
  model!: Node;
  heroName!: Label;
  getButton!: Node;
  /** Stands in place of the button while nothing can be claimed. */
  hint!: Label;
  /** Ticked if the offer must not open by itself. */
  noAutoOpen!: Toggle;

  abstract onClickGet(): void;
  abstract ChangeAutoOpen(): void;

  protected showGift(
    cards: readonly CptGiftDay[],
    days: readonly (readonly ResInfo[])[],
    progress: GiftProgress,
  ): void {
    for (const [day, goods] of days.entries()) cards[day].show(day, goods, progress);
    this.showGuest(days[0]);
    this.getButton.active = isWaiting(progress);
    this.hint.node.active = progress.unlocked > 0 && !isWaiting(progress);
    this.hint.text = DictManager.getString(isFinished(progress) ? 'lb_offer_finished' : 'lb_come_tomorrow');
  }

  private showGuest(goods: readonly ResInfo[]): void {
    const pieces = goods.find(({ type }) => type === GD.ResType.Hero);
    const hero = pieces && DBManager.getHeroData(pieces.id);
    this.heroName.text = hero ? DictManager.getString(hero.name) : '';
    if (hero) showHero(this.model, hero)?.play('place1');
    else this.model.destroyChildren();
  }
}
