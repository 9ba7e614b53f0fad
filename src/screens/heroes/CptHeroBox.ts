import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { Component, type Label, type Node, type ProgressBar, type Shape } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { HONEY, INK, WELL, WHITE } from '../kit/style.ts';
import { countText } from '../resources/countText.ts';
import type { CptHeroBoxRank } from './CptHeroBoxRank.ts';
import { hasShards, showShards } from './shardProgress.ts';

/** The tile of one of the player's heroes, with its level and shards or with its power. Its owner calls `refresh`. */
export class CptHeroBox extends Component {
  portrait!: CptHeroBoxRank;
  rainbow!: Node;
  lock!: Node;
  levelPlate!: Shape;
  level!: Label;
  shardBar!: ProgressBar;
  shards!: Label;
  powerPart!: Node;
  power!: Label;
  shardsFullTag!: Node;
  canLevelTag!: Node;
  redTag!: Node;
  selectedFrame!: Node;

  onClickCb: () => void = () => {};

  private hero: HeroData | null = null;
  private type: GD.HeroBoxType = GD.HeroBoxType.Level;

  initCptHeroBox(hero: HeroData, type: GD.HeroBoxType): void {
    this.hero = hero;
    this.type = type;
    this.node.name = `hero${hero.id}`;
    this.portrait.initCptHeroBox(hero);
    this.rainbow.active = hero.rare === GD.Rare.Rainbow;
    this.selected = false;
    this.red = false;
    this.refresh();
  }

  get data(): HeroData | null {
    return this.hero;
  }

  set selected(isSelected: boolean) {
    this.selectedFrame.active = isSelected;
  }

  set red(isShown: boolean) {
    this.redTag.active = isShown;
  }

  refresh(): void {
    if (!this.hero) return;
    const { id } = this.hero;
    const level = GRecord.getHeroLv(id);
    const shards = GRecord.getHeroExp(id);
    const cost = MainHeroManager.getLvUpCost(level);
    const isOwned = level > 0;
    const isReady = isOwned && hasShards(shards, cost);

    const canLevel = MainHeroManager.checkLevelUp(id);
    this.canLevelTag.active = canLevel;
    this.shardsFullTag.active = !canLevel && isReady && cost !== null && level < GRecord.getUserLv();

    this.portrait.grey = !isOwned;
    this.lock.active = !isOwned;
    this.levelPlate.node.active = isOwned;
    this.levelPlate.color = isReady ? HONEY : WELL;
    this.level.color = isReady ? INK : WHITE;
    this.level.text = DictManager.getFormatString('hero_level', level);

    const showsPower = this.type === GD.HeroBoxType.Power;
    this.powerPart.active = isOwned && showsPower;
    this.shardBar.node.active = isOwned && !showsPower;
    if (showsPower) this.power.text = countText(MainHeroManager.getPower(id));
    else showShards(this.shardBar, this.shards, shards, cost);
  }

  onClick(): void {
    this.onClickCb();
  }
}
