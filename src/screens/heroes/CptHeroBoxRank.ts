import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { Component, type Sprite } from '../../engine/index.ts';
import { showCamp, showPortrait } from './heroIcons.ts';

/** A hero's portrait in the frame of its rarity, with its camp. It shows nothing of the player's own record. */
export class CptHeroBoxRank extends Component {
  frame!: Sprite;
  portrait!: Sprite;
  camp!: Sprite;

  initCptHeroBox(hero: HeroData): void {
    VeskAssetManager.setRareBg(this.frame, hero.rare);
    showPortrait(this.portrait, hero);
    showCamp(this.camp, hero.camp);
  }

  set grey(isGrey: boolean) {
    this.portrait.grey = isGrey;
    this.camp.grey = isGrey;
  }
}
