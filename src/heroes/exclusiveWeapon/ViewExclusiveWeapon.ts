import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ExclusiveWeaponData, ExclusiveWeaponUpgrade, HeroData } from '../../base/tables/heroes.ts';
import type { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { LEVELS_PER_WEAPON_SKILL } from '../../battle/heroes/weapons.ts';
import type { ParticleEffect } from '../../battle/particles/ParticleEffect.ts';
import type { Button, Label, Node, ProgressBar, Sprite, Toggle } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { showPortrait } from '../../screens/heroes/heroIcons.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { countText } from '../../screens/resources/countText.ts';
import type { LuckMeter } from './LuckMeter.ts';
import type { TraitBadge } from './TraitBadge.tsx';
import type { TraitCard } from './TraitCard.ts';
import { levelText, propertyTraits, skillTraits, type Trait } from './traits.ts';
import { attemptUpgrade, luckLimit, nextUpgrade, priceOf, stoneOf, weaponChips, weaponLevel } from './upgrade.ts';

const { ItemId, OnMessage } = GD;

/** Raises a hero's exclusive weapon. The result of an attempt shows only after the server has accepted the record. */
export class ViewExclusiveWeapon extends GameScreen {
  protected override readonly view = GD.View.ViewExclusiveWeapon;

  title!: Label;
  level!: Label;
  picture!: Sprite;
  sparks!: ParticleEffect;
  model!: Node;
  chipIcon!: Sprite;
  chips!: Label;
  shardIcon!: Sprite;
  shards!: Label;
  skin!: Toggle;
  properties!: TraitBadge[];
  levelBar!: ProgressBar;
  skills!: TraitBadge[];
  upgradePanel!: Node;
  topLevel!: Node;
  cost!: CptCost;
  luckMeter!: LuckMeter;
  chance!: Label;
  levelUpButton!: JellyButton;
  activateButton!: JellyButton;
  infoPanel!: Node;
  infoContent!: Node;
  traitCard!: Part<TraitCard>;

  private shown: { hero: HeroData; weapon: ExclusiveWeaponData } | null = null;
  private figure: RoleAnim | null = null;
  private luckCount = 0;
  private needRefresh = false;
  private isWaitingForServer = false;

  private get subject() {
    if (!this.shown) throw new Error('The hero has no exclusive weapon');
    return this.shown;
  }

  protected override get resBar(): readonly number[] {
    return [stoneOf(this.subject.hero), ItemId.ExWeaponLuck];
  }

  initView(heroId: number): void {
    const [hero, weapon] = [DBManager.getHeroData(heroId), DBManager.getExclusiveWeaponData(heroId)];
    if (!hero || !weapon) {
      this.node.destroy();
      return;
    }
    this.shown = { hero, weapon };
    this.title.text = DictManager.getString(weapon.name);
    VeskAssetManager.setIcon(this.picture, weapon.icon);
    VeskAssetManager.setIcon(this.chipIcon, weapon.icon);
    showPortrait(this.shardIcon, hero);
    this.figure = showHero(this.model, hero);
    this.luckMeter.onStep = (direction) => this.setLuck(this.luckCount + direction);
    // Resources may have been gained on a screen above this one.
    this.subscribe(OnMessage.ChangeView, () => {
      if (!this.isWaitingForServer) this.refresh();
    });
    this.refresh();
  }

  private refresh(): void {
    const { hero, weapon } = this.subject;
    const level = weaponLevel(hero.id);
    this.level.text = levelText(level);
    this.chips.text = countText(weaponChips(hero.id));
    this.shards.text = countText(GRecord.getHeroExp(hero.id));
    this.skin.isChecked = GRecord.getExWeaponInfo(hero.id)[GD.ExWeaponInfo.Skin] > 0;
    for (const [index, property] of propertyTraits(weapon).entries()) {
      this.properties[index].show(property.icon, property.level, true);
    }
    for (const [index, { icon }] of skillTraits(weapon).entries()) {
      const needed = LEVELS_PER_WEAPON_SKILL * (index + 1);
      this.skills[index].show(icon, needed, level >= needed);
    }
    this.levelBar.progress = level / (LEVELS_PER_WEAPON_SKILL * this.skills.length);
    this.setLuck(this.luckCount);
  }

  private setLuck(wanted: number): void {
    this.luckCount = Math.max(0, Math.min(wanted, luckLimit(this.subject.hero.id)));
    this.refreshUpgradeNode();
  }

  private refreshUpgradeNode(): void {
    const { hero } = this.subject;
    const upgrade = nextUpgrade(hero.id);
    this.upgradePanel.active = upgrade !== null;
    this.topLevel.active = upgrade === null;
    if (!upgrade) return;
    this.cost.cost = priceOf(hero, upgrade, this.luckCount);
    this.luckMeter.node.active = upgrade.per < 100;
    this.chance.text = `${upgrade.per + this.luckCount}%`;
    const unlocksSkill = (upgrade.id + 1) % LEVELS_PER_WEAPON_SKILL === 0;
    this.activateButton.node.active = unlocksSkill;
    this.levelUpButton.node.active = !unlocksSkill;
    const button = unlocksSkill ? this.activateButton : this.levelUpButton;
    button.colour = this.cost.isPayable ? JellyColour.Honey : JellyColour.Disabled;
  }

  // --- upgrading

  onUpgradeBtnClicked(): void {
    const { hero } = this.subject;
    const upgrade = nextUpgrade(hero.id);
    if (!upgrade || this.isWaitingForServer || !this.checkPrice(upgrade)) return;
    const raised = attemptUpgrade(hero, upgrade, this.luckCount);
    this.needRefresh ||= raised !== null;
    this.isWaitingForServer = true;
    GViewTop.forceCheckCheat(() => {
      this.isWaitingForServer = false;
      for (const item of this.resBar) GConfig.emitEvent(OnMessage.RefreshItem, item);
      if (this.isValid) this.showResult(raised);
      GRecord.saveGameRecord(true);
    });
  }

  /** Whether the player can pay. If not, it opens the hint of the first thing that is lacking. */
  private checkPrice({ wChip, stone, hChip }: ExclusiveWeaponUpgrade): boolean {
    const { hero, weapon } = this.subject;
    const piecesNotEnough = (type: GD.ResType, nameKey: string) => {
      GViewTop.showToast(DictManager.getFormatString('toast_res_not_enough', DictManager.getString(nameKey)));
      GViewTop.loadView(AD.CptName.ViewResSupply, null, (view) => view.initViewResSupply(type, hero.id));
    };
    if (weaponChips(hero.id) < wChip) piecesNotEnough(GD.ResType.ExWeapon, weapon.name);
    else if (!GRecord.checkResItem(stoneOf(hero), stone)) GViewTop.itemNotEnough(stoneOf(hero), stone);
    else if (GRecord.getHeroExp(hero.id) < hChip) piecesNotEnough(GD.ResType.Hero, 'lb_hero_chip');
    else return true;
    return false;
  }

  private showResult(raisedProperty: number | null): void {
    this.refresh();
    if (raisedProperty === null) {
      this.figure?.play('hurt');
      GViewTop.showDictToast('toast_upgrade_fail');
      return;
    }
    const level = weaponLevel(this.subject.hero.id);
    this.sparks.startRun();
    this.properties[raisedProperty]?.sparks.startRun();
    if (level % LEVELS_PER_WEAPON_SKILL === 0) this.skills[level / LEVELS_PER_WEAPON_SKILL - 1]?.sparks.startRun();
    this.figure?.play('place1');
    GMusic.playSE(GD.SoundName.LvUp);
    GViewTop.showDictToast('toast_upgrade_success');
  }

  // --- other controls

  onClickProp(_button: Button, index: string): void {
    this.explain(propertyTraits(this.subject.weapon)[Number(index)]);
  }

  onClickSkill(_button: Button | null, index: string): void {
    this.explain(skillTraits(this.subject.weapon)[Number(index)]);
  }

  private explain(trait: Trait): void {
    this.infoPanel.active = true;
    showParts(this.traitCard, this.infoContent, [trait], (card) => card.show(trait));
  }

  onClickCloseInfo(): void {
    this.infoPanel.active = false;
  }

  onClickTgSkin(): void {
    const { hero } = this.subject;
    if (this.skin.isChecked && weaponLevel(hero.id) < 1) {
      this.skin.isChecked = false;
      return;
    }
    GRecord.setExWeaponSkin(hero.id, this.skin.isChecked);
    this.figure = showHero(this.model, hero);
    GConfig.emitEvent(OnMessage.RefreshWeaponSkin, hero.id);
  }

  onClickInfo(): void {
    const { id } = this.subject.hero;
    GViewTop.loadView(AD.CptName.ViewExWeaponInfo, null, (view) => view.initView(id));
  }

  protected override onDestroy(): void {
    if (!this.needRefresh) return;
    MainHeroManager.calcHeroAllProp(this.subject.hero.id);
    MainHeroManager.calcTeamPower(true);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewExclusiveWeapon: ViewExclusiveWeapon;
  }
}
