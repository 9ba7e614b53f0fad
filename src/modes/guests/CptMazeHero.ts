import { RARITY } from '../../../content/art/palette.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { colour } from '../../screens/kit/style.ts';

/** The card of one hero in a guard run's choice. */
export class CptMazeHero extends Component {
  figure!: Node;
  light!: Node;
  heroName!: Label;
  level!: Label;
  power!: Label;

  onPick: () => void = () => {};

  initCptMazeHero(heroId: number): void {
    const row = DBManager.getHeroData(heroId);
    if (!row) return;
    showHero(this.figure, row);
    const rarity = row.rare === GD.Rare.Rainbow ? GD.Rare.Orange : row.rare;
    this.light.active = rarity >= GD.Rare.Purple;
    this.light.tint = colour(RARITY[rarity].frame);
    this.heroName.text = DictManager.getString(row.name);
    this.level.text = DictManager.getFormatString('lb_guest_level', GRecord.getHeroLv(heroId));
    this.power.text = JSTools.numWithComma(MainHeroManager.getPower(heroId));
  }

  playAnim(name: string, loop = false): void {
    this.figure.getComponentInChildren(RoleAnim)?.play(name, loop);
  }

  onClick(): void {
    this.onPick();
  }
}
