import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, type Label, type Node, type ProgressBar, type Sprite, tween } from '../../engine/index.ts';
import { showShards } from '../../screens/heroes/shardProgress.ts';

const SPACING = 232;
const COUNT_SECONDS = 1;
const FADE_SECONDS = 0.5;

/** The player's progress with a hero or weapon. */
interface Progress {
  isNew: boolean;
  level: number;
  pieces: number;
  /** What the next level takes; undefined at the top level. */
  needed: number | undefined;
}

/** One of the three stands of a pub, with the offer on it. */
export abstract class OfferSlot extends Component {
  /** Everything but the stand, which stays when the offer is taken. */
  content!: Node;
  stand!: Sprite;
  glow!: Node;
  newTag!: Node;
  level!: Label;
  count!: Label;
  bar!: ProgressBar;
  barText!: Label;

  protected index = 0;

  // Kept from the last refresh: by the time of the animation the record has changed already.
  private offered = 0;
  private progress: Progress | null = null;

  /** Shows the record's offer. */
  abstract refresh(): void;

  /** Plays a clip on the offer's model, if it has one. */
  playAnim(_name: string, _loop: boolean): void {}

  /** Pours the offered pieces into the bar and fades out. Never resolves if the slot is destroyed before. */
  playGetAnim(): Promise<void> {
    const pour = (share: number) => this.showCounts(Math.floor(this.offered * (1 - share)));
    return new Promise((resolve) => {
      tween(this.content)
        .to(COUNT_SECONDS, {}, { onUpdate: pour })
        .to(FADE_SECONDS, { opacity: 0 })
        .call(resolve)
        .start();
    });
  }

  /** The middle stand is nearer than the others. */
  protected place(index: number): void {
    this.index = index;
    this.node.name = `offer${index}`;
    this.node.setPosition((index - 1) * SPACING, index === 1 ? -10 : 50);
    this.node.zIndex = index === 1 ? 1 : 0;
  }

  protected showOffer(rarity: number, count: number, progress: Progress | null): void {
    this.offered = count;
    this.progress = progress;
    VeskAssetManager.setSpriteFrame(this.stand, `texture/ui/main/pub/wt${rarity}`);
    this.glow.active = rarity >= GD.Rare.Blue;
    this.glow.tint = GD.RARE_COLORS[rarity];
    this.newTag.active = progress?.isNew === true;
    this.level.node.active = progress?.isNew === false;
    this.level.text = DictManager.getFormatString('hero_level', progress?.level ?? 0);
    this.bar.node.active = progress !== null;
    this.showCounts(count);
  }

  private showCounts(left: number): void {
    this.count.text = `x${left}`;
    if (!this.progress) return;
    const { pieces, needed } = this.progress;
    showShards(this.bar, this.barText, pieces + this.offered - left, needed === undefined ? null : { count1: needed });
  }
}
