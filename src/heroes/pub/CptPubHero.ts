import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import type { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { instantiate, type Label, type Node, type Prefab, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isOpenHero, OFFERS } from '../../record/pub/pools.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { OfferSlot } from './OfferSlot.ts';

const LUCKY_SCORE = 0xf8e560;
const DANCE = 'place3';

/** A guest of the hero pub. */
export class CptPubHero extends OfferSlot {
  modelPlace!: Node;
  effectPlace!: Node;
  pieceIcon!: Sprite;
  score!: Label;
  /** What plays when the guest is chosen, by rarity. */
  hitEffects!: Prefab[];

  private isUp = false;
  private hero: HeroData | null = null;
  private model: RoleAnim | null = null;

  initCptPubHero(index: number, isUp: boolean): void {
    this.isUp = isUp;
    this.place(index);
    this.face(false);
  }

  refresh(): void {
    const offer = GRecord.getPubHero(this.isUp, this.index);
    const [id, offered] = offer;
    const hero = isOpenHero(offer) ? DBManager.getHeroData(id) : null;
    if (hero && hero !== this.hero) this.model = showHero(this.modelPlace, hero);
    this.hero = hero;
    this.content.opacity = hero ? 255 : 0;
    if (!hero) return;

    const level = GRecord.getHeroLv(id);
    VeskAssetManager.setSpriteFrame(this.pieceIcon, `texture/ui/main/pub/pub_bonus_${hero.rare}`);
    this.showOffer(hero.rare, offered * GRecord.getPubTimes(this.isUp), {
      isNew: level === 0,
      level,
      pieces: GRecord.getHeroExp(id),
      // A new hero joins at level 1.
      needed: DBManager.getUpgradeData(Math.max(level, 1))?.count1,
    });
    this.refreshScore();
  }

  /** Shows the score that drawing this offer would credit now. */
  refreshScore(): void {
    const [, , isLucky] = GRecord.getPubHero(this.isUp, this.index);
    this.score.text = `+${GRecord.getPubScore(this.isUp, this.index)}`;
    this.score.color = isLucky === 1 ? LUCKY_SCORE : GD.Color.WhiteChar;
  }

  override playAnim(name: string, loop: boolean): void {
    this.model?.play(name, loop);
    this.face(name === GD.RoleAnimName.Move);
  }

  /** Guests walk in to the right. The last one then turns to the others, or its weapon would leave the screen. */
  private face(isWalking: boolean): void {
    const { modelPlace } = this;
    modelPlace.scaleX = this.index === OFFERS - 1 && !isWalking ? -modelPlace.scaleY : modelPlace.scaleY;
  }

  override playGetAnim(): Promise<void> {
    const effect = this.hero && this.hitEffects[this.hero.rare];
    if (effect) this.effectPlace.addChild(instantiate(effect));
    this.playAnim(DANCE, true);
    this.hero = null;
    return super.playGetAnim();
  }

  onClicked(): void {
    const { hero } = this;
    if (hero) GViewTop.loadView(AD.CptName.ViewHeroInfo, null, (view) => view.initViewHeroInfo(hero, false));
  }
}
