import { DictManager } from '../../base/data/DictManager.ts';
import { engine, type Label, type Node, type ProgressBar } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type JellyButton, JellyColour, MARGIN } from '../../screens/kit/index.ts';
import type { CptWorkPlace } from './CptWorkPlace.ts';
import { glooCointoString } from './glooCoin.ts';
import { LEVELS_PER_SPEED } from './rules.ts';

/** How far from the place the panel's edge lies, above it or else below it. */
const DISTANCE = { above: 150, below: 90 };
/** The wallet stays in view. */
const FREE_ON_TOP = 150;

/** The bubble at a work place, in which it is upgraded and advanced. The place closes it when it goes itself. */
export class CptWorkPlaceDetail extends GameScreen {
  panel!: Node;
  /** Points from the panel to the place. */
  tail!: Node;
  lbLevel!: Label;
  lbPrice!: Label;
  lbTime!: Label;
  /** One for each grade above 0. */
  stars!: Node[];
  /** The way to the next gain of speed, and the mark at its end. */
  jindu!: ProgressBar;
  jiangli!: Node;
  button!: JellyButton;
  btLabel!: Label;
  upPrice!: Label;
  /** The coin icon with `upPrice`. */
  priceTag!: Node;

  declare workPlace: CptWorkPlace;

  private get canUpgrade(): boolean {
    return this.workPlace.data.level < this.workPlace.ownDBdata.lvLimit;
  }

  private get canAdvance(): boolean {
    return !this.canUpgrade && this.workPlace.data.grade < this.workPlace.ownDBdata.grLimit;
  }

  /** Follows its place, since the hall may still glide, and keeps to the screen. */
  protected override lateUpdate(): void {
    const { panel, tail } = this;
    const place = this.workPlace.node.worldPosition;
    const { width, height } = engine.visibleSize;
    const edge = MARGIN.side + panel.width / 2;
    const x = Math.min(Math.max(edge, place.x), width - edge);
    const isAbove = place.y + DISTANCE.above + panel.height < height - engine.safeArea.top - FREE_ON_TOP;
    const side = isAbove ? 1 : -1;
    panel.worldPosition = { x, y: place.y + side * ((isAbove ? DISTANCE.above : DISTANCE.below) + panel.height / 2) };
    tail.setPosition(place.x - x, (-side * panel.height) / 2);
    tail.scaleY = side;
  }

  renew(): void {
    const { canUpgrade, canAdvance } = this;
    const { level, grade, unitPrice, unitTime } = this.workPlace.data;
    this.lbLevel.text = DictManager.getFormatString('lb_workshop_level', level);
    for (const [index, star] of this.stars.entries()) star.active = index < grade;
    this.jindu.progress = canUpgrade ? (level % LEVELS_PER_SPEED) / LEVELS_PER_SPEED : 1;
    this.jiangli.active = canUpgrade;
    this.lbPrice.text = glooCointoString(unitPrice);
    this.lbTime.text = DictManager.getFormatString('lb_workshop_seconds', unitTime);

    const action = canUpgrade ? 'btn_house_upgrade' : canAdvance ? 'btn_workshop_advance' : 'btn_workshop_max';
    this.btLabel.text = DictManager.getString(action);
    this.button.colour = canUpgrade ? JellyColour.Teal : JellyColour.Sky;
    this.button.disabled = !canUpgrade && !canAdvance;
    this.priceTag.active = canUpgrade;
    this.upPrice.text = glooCointoString(this.workPlace.upgradePrice);
  }

  onClickUpgrade(): void {
    if (this.canUpgrade) this.workPlace.upgrade();
    else if (this.canAdvance) this.workPlace.advance();
  }
}
