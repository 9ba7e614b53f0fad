import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { dateTag2Date, getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node } from '../../engine/index.ts';
import { PubUPManager, type UPHeroesData } from '../../record/pub/PubUPManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { endDayText } from '../../screens/offers/seasonEnd.ts';

const BOX_SCALE = 0.75;

function addBoxes(row: Node, type: GD.ResType, ids: readonly number[]): void {
  for (const id of ids) {
    const box = VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, row);
    if (!box) continue;
    box.scale = BOX_SCALE;
    box.initResByParam(type, id, 1);
  }
}

/** Lets the player choose one of the pub's three pools. */
export class ViewPubSelect extends GameScreen {
  protected override readonly view = GD.View.ViewPubSelect;

  upCard!: Node;
  endDate!: Label;
  redLine!: Node;
  heroRow!: Node;
  weaponRow!: Node;
  /** Where the first of the featured heroes stand. */
  modelPlaces!: Node[];

  protected override onLoad(): void {
    const featured = PubUPManager.getUPPoolData();
    this.upCard.active = featured !== null;
    if (featured) this.showFeatured(featured);
    addBoxes(this.weaponRow, GD.ResType.ExWeapon, DbHelper.getConstArray('PUB_UP_WEAPON'));
  }

  private showFeatured({ heroes, endDay }: UPHeroesData): void {
    // They leave when `endDay` begins, so the day before is their last.
    this.endDate.text = endDayText(getTimeDateIntTag(dateTag2Date(endDay).getTime() - 1));
    addBoxes(this.heroRow, GD.ResType.Hero, heroes);
    const shown = heroes.slice(0, this.modelPlaces.length).flatMap((id) => DBManager.getHeroData(id) ?? []);
    for (const [place, hero] of shown.entries()) showHero(this.modelPlaces[place], hero);
    this.redLine.active = shown.some(({ rare }) => rare >= GD.Rare.Red);
  }

  onNormalBtnClicked(): void {
    this.leaveFor(() => GViewTop.loadView(AD.CptName.ViewPub, null, (view) => view.initView(false)));
  }

  onUpBtnClicked(): void {
    this.leaveFor(() => GViewTop.loadView(AD.CptName.ViewPub, null, (view) => view.initView(true)));
  }

  onWeaponBtnClicked(): void {
    this.leaveFor(() => GViewTop.loadView(AD.CptName.ViewPubWeapon, null, (view) => view.initView()));
  }

  private leaveFor(open: () => void): void {
    if (!this.isValid) return;
    open();
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewPubSelect: ViewPubSelect;
  }
}
