import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Label, Node } from '../../engine/index.ts';
import { attributeText } from '../entries/details.ts';
import { TalentBadge } from './TalentBadge.ts';
import { BOTTOM_TRACK, canAfford, hasLevelFor, type Talent, TOP_TRACK, type Track } from './tracks.ts';

/** The opacity of the shade over a talent within the player's level, and over one beyond it. */
const SHADE = { near: 127, far: 204 };

/** A talent on one of the two tracks. Tracks reuse it for other talents as they scroll. */
export abstract class TrackTalent extends TalentBadge {
  value!: Label;

  protected abstract readonly track: Track;
  private talent: Talent | null = null;
  private select: () => void = JSTools.nullFunction;

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.RefreshItem, (item) => {
      // Only the arrow: a talent that was just paid for stays shaded until its animation has come to it.
      if (item === this.track.currency) this.refreshArrow();
    });
  }

  initCptTalent(talent: Talent, onClick: () => void): void {
    this.talent = talent;
    this.select = onClick;
    this.value.text = `+${attributeText(talent.proId, talent.proValue)}`;
    VeskAssetManager.setTalentIcon(this.iconSp, talent.proId);
    this.refresh();
  }

  refresh(): void {
    const { talent } = this;
    if (!talent) return;
    const shade = hasLevelFor(talent) ? SHADE.near : SHADE.far;
    this.shadeNode.opacity = talent.id < this.track.count() ? 0 : shade;
    this.refreshArrow();
  }

  private refreshArrow(): void {
    const { talent, track } = this;
    if (!talent) return;
    const isNext = talent.id === track.count();
    const isVeryFirst = track === TOP_TRACK && talent.id === 0;
    this.onNode.active = isNext && (isVeryFirst || canAfford(track, talent));
    this.offNode.active = isNext && !this.onNode.active;
  }

  playAnim(): void {
    this.celebrate(() => this.refresh());
  }

  onClick(): void {
    this.select();
  }
}

export class CptTopTal extends TrackTalent {
  protected readonly track = TOP_TRACK;
}

export class CptBomTal extends TrackTalent {
  protected readonly track = BOTTOM_TRACK;

  /** Marks the talents that make the team larger. */
  ndTagMax!: Node;

  override initCptTalent(talent: Talent, onClick: () => void): void {
    super.initCptTalent(talent, onClick);
    this.ndTagMax.active = talent.proId === GD.Prop.SelectHeroMax;
  }
}
