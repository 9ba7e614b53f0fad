import { JELLY } from '../../../content/art/palette.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { SkillData } from '../../base/tables/battle.ts';
import type { RemainsData } from '../../base/tables/gear.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node, RichText, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { grownValue } from '../../record/heroes/attributes.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { MainRemainsManager } from '../../record/heroes/MainRemainsManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { EntryDetailType } from '../entries/EntryDetailType.ts';
import { createBox } from '../gear/boxes.ts';
import type { GearSlot } from '../gear/GearSlot.tsx';
import type { CptRemains } from './CptRemains.ts';

const { ResType } = GD;
const NOBODY = -1;

const relicDigest = (): string => GRecord.calcRecordMD5Array('remainsEqp', 'remainsHero', 'remainsLv');

const skillText = ({ name, desc }: SkillData): string =>
  `${DictManager.addColor(DictManager.getString(name), JELLY.honey[2])}\n${DictManager.getString(desc)}`;

/** One relic: its four slots, its level and the hero who carries it. */
export class ViewRemains extends GameScreen {
  protected override readonly view = GD.View.ViewRemains;

  nameLabel!: Label;
  slots!: GearSlot[];
  modelArea!: Node;
  activeLight!: Node;
  levelLabel!: Label;
  mainTag!: Sprite;
  mainLabel!: Label;
  tipsLabel!: RichText;
  heroHolder!: Node;
  heroArea!: Node;
  heroName!: Label;
  heroPower!: Label;
  addTag!: Node;
  lockTag!: Node;
  limitLabel!: Label;
  activateButton!: Node;
  levelUpButton!: Node;
  topLevelNote!: Node;
  cost!: CptCost;

  private row!: RemainsData;
  private card: CptRemains | null = null;
  private heroBox: CptResBox | null = null;
  private digest: string | null = null;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.Diamond, this.row.costResId];
  }

  /** `card` is the card that opened the screen; it is kept up to date. */
  initViewRemainsEquip(row: RemainsData, card: CptRemains | null = null): void {
    this.row = row;
    this.card = card;
    this.digest = relicDigest();
    for (const [index, slot] of this.slots.entries()) slot.box.onClickFunc = () => this.openSlot(index);
    this.nameLabel.text = DictManager.getString(row.name);
    VeskAssetManager.setSpriteFrame(this.mainTag, `texture/ui/main/hero/hero_tag_${row.baseAtk > 0 ? 'attack' : 'hp'}`);
    VeskAssetManager.getAndCreatePf(`prefab/game/relic/relic_${row.id}`, this.modelArea)?.setGroupDeep('ui');
    this.refresh();
    this.subscribe(GD.OnMessage.DayChange, this.refresh);
    this.subscribe(GD.OnMessage.ChangeView, (_top, closed) => {
      if (closed === GD.View.ViewEquipList) this.refresh();
    });
  }

  protected override onDestroy(): void {
    if (this.digest === null || this.digest === relicDigest()) return;
    MainRemainsManager.refreshRemains(this.row.id);
    MainHeroManager.calcAllHeroProp(true);
    game.refreshRelic();
  }

  // --- what it shows

  private refresh(): void {
    const { id, baseAtk, atkGrow, baseHp, hpGrow, costResId } = this.row;
    const level = GRecord.getRemainsLv(id);
    const isActive = level > 0;
    this.showSlots();
    this.showHero(isActive);
    this.activeLight.active = isActive;
    this.levelLabel.text = DictManager.getFormatString('hero_level', level);
    const value = baseAtk > 0 ? grownValue(baseAtk, atkGrow, level) : grownValue(baseHp, hpGrow, level);
    this.mainLabel.text = isActive ? `+${value}` : '–';

    const skill = DBManager.getSkillData(this.row.skill);
    this.tipsLabel.text = isActive && skill ? skillText(skill) : DictManager.getString('remains_tips');

    const count = GRecord.getRemainsCost(id);
    this.cost.cost = [{ type: ResType.Item, id: costResId, count }];
    this.activateButton.active = !isActive;
    this.levelUpButton.active = count > 0;
    this.topLevelNote.active = isActive && count === 0;
    const today = [GRecord.getLimNum(costResId), GRecord.getRelicUpMax(costResId)];
    this.limitLabel.text = DictManager.getFormatString('remains_count_limit', ...today);
    if (this.card?.isValid) this.card.refresh();
  }

  private showSlots(): void {
    const { id } = this.row;
    const designs = rowsOf('RemainsEquipData').filter(({ remains }) => remains === id);
    for (const [index, slot] of this.slots.entries()) {
      const icon = designs.find(({ typeId }) => typeId === index)?.icon ?? 'null';
      slot.show(ResType.RemainsEquip, GRecord.getRemainsEquip(id, index), icon);
      slot.box.red = GRecord.getRemainsRedArray()[id][index] ?? false;
    }
  }

  private showHero(isActive: boolean): void {
    const hero = DBManager.getHeroData(GRecord.getRemainsHero(this.row.id));
    this.heroArea.active = hero !== null;
    this.addTag.active = !hero && isActive;
    this.lockTag.active = !hero && !isActive;
    if (!hero) return;
    this.heroBox ??= createBox(this.heroHolder, () => this.onClickChangeHero());
    this.heroBox.initResByParam(ResType.Hero, hero.id, 1);
    this.heroName.text = DictManager.getString(hero.name);
    this.heroPower.text = JSTools.numWithComma(MainHeroManager.getPower(hero.id));
  }

  // --- what the player does

  private openSlot(index: number): void {
    GMusic.playSE(GD.SoundName.Click);
    GViewTop.loadView(AD.CptName.ViewEquipList, null, (view) =>
      view.initViewEquipList(ResType.RemainsEquip, this.row.id, index),
    );
  }

  onClickLevelUp(): void {
    const { id } = this.row;
    if (!MainRemainsManager.levelUp(this.row)) return;
    const effect = GRecord.getRemainsLv(id) === 1 ? 'EftRemainActive' : 'EftRemainUpgrade';
    VeskAssetManager.loadAndCreateUiEft(effect, this.activeLight);
    GMusic.playSE(GD.SoundName.LvUp);
    this.recalculateCarrier();
  }

  onClickChangeHero(): void {
    const { id } = this.row;
    if (!GRecord.hasRemains(id)) return;
    const bound = GRecord.getRemainsHero(id);
    const heroes = GRecord.getAllOwnHero().filter((hero) => hero.id === bound || GRecord.getHeroRemains(hero.id) < 0);
    GViewTop.loadView(AD.CptName.ViewChooseHero, null, (view) =>
      view.initViewChooseHero(heroes, bound, (hero) => {
        MainRemainsManager.changeHero(id, hero === bound ? NOBODY : hero);
        // Given back before this screen closes, the relic would leave its bonus behind.
        if (bound !== NOBODY) MainHeroManager.calcHeroAllProp(bound);
        this.recalculateCarrier();
      }),
    );
  }

  /** The carrier's power is on the screen; everybody else is recalculated on closing. */
  private recalculateCarrier(): void {
    const hero = GRecord.getRemainsHero(this.row.id);
    if (hero !== NOBODY) MainHeroManager.calcHeroAllProp(hero);
    this.refresh();
  }

  onClickedEntryDetail(): void {
    GViewTop.loadView(AD.CptName.ViewEntryDetail, null, (view) => view.initView(this.row, EntryDetailType.Remains));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRemains: ViewRemains;
  }
}
