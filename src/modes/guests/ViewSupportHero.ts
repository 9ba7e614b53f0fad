import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node } from '../../engine/index.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';

/** Offers a hero who helps for one maze run, usually for an ad. */
export class ViewSupportHero extends RewardAdScreen {
  protected override readonly view = GD.View.ViewSupportHero;
  protected override readonly closeSound = GD.SoundName.Click;

  figure!: Node;
  heroName!: Label;
  levelLabel!: Label;
  adMark!: Node;

  private heroId = -1;
  private level = 1;

  initViewSupportHero(heroId: number, level = 1, needsAd = true): void {
    this.heroId = heroId;
    this.level = level;
    const row = DBManager.getHeroData(heroId);
    if (row) showHero(this.figure, row);
    this.heroName.text = DictManager.getString(row?.name ?? '');
    this.levelLabel.text = DictManager.getFormatString('lb_guest_level', level);
    this.adMark.active = needsAd;
  }

  onClickJoin(): void {
    if (this.adMark.active) this.watchAd(() => this.joinTeam());
    else if (this.isValid) this.joinTeam();
  }

  private joinTeam(): void {
    game.addSupportHero(this.heroId, this.level);
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSupportHero: ViewSupportHero;
  }
}
