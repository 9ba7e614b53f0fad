import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import type { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { wornWeapon } from '../../battle/heroes/weapons.ts';
import { game, isBattleRunning } from '../../battle/running.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import { type Button, instantiate, type Label, type Node, type Prefab } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isLevelAllowed } from '../../record/heroes/levelUp.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { EntryDetailType } from '../entries/EntryDetailType.ts';
import type { GearSlot } from '../gear/GearSlot.tsx';
import { equipBest, gearOf } from './equipBest.ts';
import type { HeroFacts } from './HeroFacts.ts';

const { OnMessage, ResType } = GD;

/** What stands in place of the level-up button of a hero who may not go beyond its level. */
const requirementText = (level: number): string =>
  DBManager.getLevelData(level)?.exp
    ? DictManager.getFormatString('lb_require_lv', level + 1)
    : DictManager.getString('lb_lv_max');

/** One hero. In the town the player levels it up and changes its gear here. */
export class ViewHeroInfo extends GameScreen {
  protected override readonly view = GD.View.ViewHeroInfo;

  facts!: HeroFacts;
  model!: Node;
  effects!: Node;
  levelUpEffect!: Prefab;
  slots!: GearSlot[];
  leftButton!: Node;
  rightButton!: Node;
  attributeButton!: Node;
  weaponButton!: Node;
  autoEquipButton!: Node;
  levelUpButton!: JellyButton;
  cost!: CptCost;
  /** Stands in place of the level-up button. */
  note!: Node;
  noteText!: Label;

  /** The heroes that the arrows lead through, in order. Set it before `initViewHeroInfo`. */
  browseOrder: readonly HeroData[] = [];

  private shown: HeroData | null = null;
  private figure: RoleAnim | null = null;
  private canOperate = true;
  private isTown = false;
  private readonly levelledHeroes = new Set<number>();

  private get hero(): HeroData {
    if (!this.shown) throw new Error('initViewHeroInfo was not called');
    return this.shown;
  }

  private get isEditable(): boolean {
    return this.canOperate && GRecord.hasHero(this.hero.id);
  }

  protected override onLoad(): void {
    this.isTown = isBattleRunning() && game.isTown;
    // Gear, shards and the weapon's look change on the screens above this one.
    this.subscribe(OnMessage.ChangeView, (top) => {
      if (top === this.view && this.shown) this.refresh();
    });
  }

  initViewHeroInfo(hero: HeroData, canOperate = true): void {
    this.shown = hero;
    this.canOperate = canOperate;
    this.figure = showHero(this.model, hero);
    this.refresh();
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  private refresh(): void {
    const { hero, isEditable } = this;
    this.facts.show(hero);
    this.attributeButton.active = isEditable;
    this.autoEquipButton.active = isEditable;
    this.facts.story.node.active = !isEditable;
    this.weaponButton.active = DBManager.getExclusiveWeaponData(hero.id) !== null;
    this.leftButton.active = this.neighbour(-1) !== undefined;
    this.rightButton.active = this.neighbour(1) !== undefined;
    this.refreshGear();
    this.refreshLevelUp();
  }

  private refreshGear(): void {
    const { hero } = this;
    for (const [index, piece] of gearOf(hero.id).entries()) {
      const slot = this.slots[index];
      slot.show(ResType.Equip, piece, 'ring');
      slot.box.red = GRecord.getEquipRedArray()[hero.type][index];
      slot.box.onClickFunc = () => this.onClickSlot(index);
    }
    this.figure?.initWeapon(wornWeapon(hero.id), hero.id);
  }

  private refreshLevelUp(): void {
    const level = GRecord.getHeroLv(this.hero.id);
    const cost = MainHeroManager.getLvUpCost(level);
    const canBuy = cost !== null && this.isEditable && this.isTown && isLevelAllowed(level);
    this.levelUpButton.node.active = canBuy;
    this.note.active = !canBuy;
    if (!canBuy) {
      this.noteText.text = this.noteFor(level);
      return;
    }
    this.cost.cost = [{ type: ResType.Item, id: GD.ItemId.Meat, count: cost.count2 }];
    // The price names only the berries.
    const hasPieces = GRecord.getHeroExp(this.hero.id) >= cost.count1;
    this.levelUpButton.colour = hasPieces ? JellyColour.Honey : JellyColour.Disabled;
  }

  private noteFor(level: number): string {
    if (level > 0 && !MainHeroManager.getLvUpCost(level)) return DictManager.getString('lb_lv_max');
    if (this.isTown && !isLevelAllowed(level)) return requirementText(level);
    return DictManager.getString(this.isEditable ? 'hero_level_in_town' : this.hero.desc3);
  }

  // --- growing

  onClickLvUp(): void {
    const { id } = this.hero;
    if (MainHeroManager.levelUp(id, false)) {
      this.levelledHeroes.add(id);
      MainHeroManager.calcAllProp(true);
      this.refresh();
      this.celebrate();
      this.effects.addChild(instantiate(this.levelUpEffect));
      GMusic.playSE(GD.SoundName.LvUp);
    }
    // Also after a refusal, or a lesson would hold the player on a button that does nothing.
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  onClickAutoEquip(): void {
    if (!equipBest(this.hero.id)) {
      GViewTop.showDictToast('equip_no_better');
      return;
    }
    GRecord.saveGameRecord();
    MainHeroManager.calcAllHeroProp(true);
    if (isBattleRunning()) game.refreshWeapon();
    this.refresh();
    this.celebrate();
  }

  private celebrate(): void {
    this.facts.pulse();
    this.figure?.play('place1');
  }

  // --- other screens

  private onClickSlot(slot: number): void {
    const { id } = this.hero;
    if (this.isTown && this.isEditable) {
      GViewTop.loadView(AD.CptName.ViewEquipList, null, (view) => view.initViewEquipList(ResType.Equip, id, slot));
    }
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  onClickSkill(_button: Button, index: string): void {
    const { hero } = this;
    GViewTop.loadView(AD.CptName.ViewSkillInfo, null, (view) => view.initViewSkillInfo(hero, index === '0'));
  }

  onAttrBtnClicked(): void {
    const { hero } = this;
    GViewTop.loadView(AD.CptName.ViewEntryDetail, null, (view) => view.initView(hero, EntryDetailType.Hero));
  }

  onClickExWeapon(): void {
    const { id } = this.hero;
    GViewTop.loadView(AD.CptName.ViewExclusiveWeapon, null, (view) => view.initView(id));
  }

  // --- browsing

  onClickLeft(): void {
    this.browse(-1);
  }

  onClickRight(): void {
    this.browse(1);
  }

  private browse(step: number): void {
    const next = this.neighbour(step);
    if (next) this.initViewHeroInfo(next);
  }

  private neighbour(step: number): HeroData | undefined {
    const index = this.browseOrder.indexOf(this.hero);
    return this.canOperate && index >= 0 ? this.browseOrder[index + step] : undefined;
  }

  protected override onBack(): void {
    for (const id of this.levelledHeroes) GConfig.emitEvent(OnMessage.RefreshHero, id);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewHeroInfo: ViewHeroInfo;
  }
}
