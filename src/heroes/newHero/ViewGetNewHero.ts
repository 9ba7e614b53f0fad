import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Animation, Label, Node, Sprite } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { showCamp, showSkill, showWeaponClass } from '../../screens/heroes/heroIcons.ts';

/** Nothing can be tapped until the hero has landed. */
export const ENTRANCE_SECONDS = 0.6;

/** Introduces a hero whom the player has just gained. */
export class ViewGetNewHero extends GameScreen {
  protected override readonly view = GD.View.ViewGetNewHero;

  entrance!: Animation;
  heroName!: Label;
  rarity!: Label;
  story!: Label;
  /** One for each rarity from Blue to Red. */
  decorations!: Node[];
  model!: Node;
  skillIcons!: Sprite[];
  skillNames!: Label[];
  campIcon!: Sprite;
  campName!: Label;
  classIcon!: Sprite;
  className!: Label;

  private heroId = -1;
  private isNew = true;

  protected override get resBar(): readonly number[] {
    return [];
  }

  initViewGetNewHero(hero: HeroData, isNew = true): void {
    this.heroId = hero.id;
    this.isNew = isNew;
    this.describe(hero);
    for (const [index, node] of this.decorations.entries()) node.active = hero.rare === GD.Rare.Blue + index;
    const model = showHero(this.model, hero);

    this.entrance.play('get_new_hero_1');
    const release = this.holdInput();
    this.scheduleOnce(() => {
      release();
      model?.play('place1');
    }, ENTRANCE_SECONDS);
    GMusic.playSE(hero.rare >= GD.Rare.Orange ? GD.SoundName.HeroG : GD.SoundName.Hero);
  }

  private describe(hero: HeroData): void {
    this.heroName.text = DictManager.getString(hero.name);
    this.rarity.text = DictManager.getString(`lb_rare_${hero.rare}`);
    this.rarity.color = GD.RARE_COLORS[hero.rare];
    this.story.text = [hero.desc, hero.desc2].map((key) => DictManager.getString(key)).join('\n');
    for (const [index, [skill]] of [hero.skills1, hero.skills2].entries()) {
      showSkill(this.skillIcons[index], this.skillNames[index], skill);
    }
    showCamp(this.campIcon, hero.camp);
    this.campName.text = DictManager.getString(`camp_${hero.camp}`);
    showWeaponClass(this.classIcon, hero.type);
    this.className.text = DictManager.getString(`hero_type_${hero.type}`);
  }

  protected override onBack(): void {
    if (this.isNew) GConfig.emitEvent(GD.OnMessage.GetNewHero, this.heroId);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewGetNewHero: ViewGetNewHero;
  }
}
