import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { game, isBattleRunning } from '../../battle/running.ts';
import { Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHeroBox } from '../../screens/heroes/CptHeroBox.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { createPart, type Part, showParts } from '../../screens/kit/parts.ts';
import type { List } from '../../screens/lists/List.tsx';
import { ask } from '../../screens/top/systemDialogs.ts';
import type { CptSelectedHero } from './CptSelectedHero.ts';
import type { CptTeamTg } from './CptTeamTg.ts';

const PRESETS = [0, 1, 2, 3, 4];

/** The level of the talent that opens a locked place, by the index of the place. */
const PLACE_LEVELS: Readonly<Record<number, number | undefined>> = { 4: 5, 5: 10, 6: 20, 7: 30, 8: 40, 9: 50 };

/** What a locked place asks for next: the level, and then its talent. */
function needOf(place: number): string {
  const level = PLACE_LEVELS[place] ?? 0;
  if (GRecord.getUserLv() >= level) return DictManager.getString('team_place_talent');
  return DictManager.getFormatString('lb_ch_guard_lv', level);
}

/** Edits one team of the current preset. The record changes at once and is saved when the screen closes. */
export class ViewSelectHero extends GameScreen {
  protected override readonly view = GD.View.ViewSelectHero;

  /** The ten spots of the stage, each with the look of a locked place. */
  spots!: Node[];
  place!: Part<CptSelectedHero>;
  presetRow!: Node;
  presetToggle!: Part<CptTeamTg>;
  count!: Label;
  list!: List<CptHeroBox>;
  empty!: Node;
  autoSelectButton!: JellyButton;
  enterButton!: Node;

  private team: number = GD.TeamId.All;
  private enter: (() => void) | null = null;
  private places: CptSelectedHero[] = [];
  private candidates: HeroData[] = [];
  /** The members of each preset when it was first shown, in that order. */
  private readonly opened = new Map<number, readonly number[]>();

  protected override get resBar(): readonly number[] {
    return [];
  }

  private get preset(): number {
    return MainHeroManager.curPresetIndex;
  }

  private get members(): number[] {
    return GRecord.getSelectedHero(this.team, this.preset);
  }

  /** With `enter` there is a button that starts a run by calling it. */
  initViewSelectHero(team: number = GD.TeamId.All, enter: (() => void) | null = null): void {
    this.team = team;
    this.enter = enter;
    this.enterButton.active = enter !== null;
    this.autoSelectButton.colour = enter ? JellyColour.Sky : JellyColour.Honey;
    this.createPlaces();
    this.candidates = GRecord.getAllOwnHero()
      .filter(({ camp }) => team === GD.TeamId.All || camp === team - 1)
      .sort((a, b) => MainHeroManager.getPower(b.id) - MainHeroManager.getPower(a.id) || b.id - a.id);
    this.empty.active = this.candidates.length === 0;
    this.refresh();
  }

  private createPlaces(): void {
    const size = GRecord.getTeamSize();
    for (const [index, spot] of this.spots.entries()) {
      if (index >= size) {
        const label = spot.getComponentInChildren(Label);
        if (label) label.text = needOf(index);
        continue;
      }
      spot.destroyChildren();
      const place = createPart(this.place, spot);
      place.node.name = `place${index}`;
      place.onUnselectCb = () => this.refreshSelection();
      this.places.push(place);
    }
  }

  private refresh(): void {
    const { team, preset, members } = this;
    if (!this.opened.has(preset)) this.opened.set(preset, members);
    for (const [index, place] of this.places.entries()) {
      const hero = index < members.length ? DBManager.getHeroData(members[index]) : null;
      if (hero) place.initCptSelectedHero(hero, team, preset);
      else place.reset();
    }
    showParts(this.presetToggle, this.presetRow, PRESETS, (toggle, index) =>
      toggle.initCpt(index, preset, () => this.onToggleClicked(index)),
    );
    this.refreshSelection();
  }

  /** Updates everything but the places, so that heroes stay where they stand when one comes or goes. */
  private refreshSelection(): void {
    const { members } = this;
    for (const place of this.places) place.isLeader = place.data !== null && place.data.id === members[0];
    this.count.text = `${members.length}/${GRecord.getTeamSize()}`;
    this.list.show(this.candidates, (box, hero) => {
      box.initCptHeroBox(hero, GD.HeroBoxType.Power);
      box.selected = members.includes(hero.id);
      box.onClickCb = () => this.onClickHero(hero);
    });
  }

  private onClickHero(hero: HeroData): void {
    const { team, preset, places } = this;
    if (this.members.includes(hero.id)) {
      places.find(({ data }) => data === hero)?.unselect();
    } else if (GRecord.selectHero(team, hero.id, preset, false, true)) {
      places.find(({ data }) => data === null)?.initCptSelectedHero(hero, team, preset);
      this.refreshSelection();
    }
  }

  private onToggleClicked(preset: number): void {
    // The main team is not on the screen, but changes with the preset, too.
    if (this.team !== GD.TeamId.All) GRecord.keepMainTeam(preset);
    MainHeroManager.curPresetIndex = preset;
    this.refresh();
  }

  onClickAutoSelect(): void {
    this.confirm('hero_btn_auto_select', 'confirm_tips_auto_select', () => {
      GRecord.autoEquip(this.team, this.preset);
      MainHeroManager.calcAllHeroProp();
      GRecord.autoSelectHero(this.team, this.preset);
    });
  }

  onClickAutoUnequip(): void {
    this.confirm('hero_btn_auto_unequip', 'confirm_tips_auto_unequip', () => {
      GRecord.clearHeroEquip0();
      GRecord.clearHeroEquip1();
    });
  }

  /** Asks before an action that changes gear, then saves and shows its result, also on the map. */
  private confirm(titleKey: string, tipsKey: string, action: () => void): void {
    ask((view) => {
      view.title = DictManager.getString(titleKey);
      view.tips = DictManager.getString(tipsKey);
      view.confirmFunc = () => {
        if (!this.isValid) return;
        action();
        MainHeroManager.calcAllHeroProp(true);
        GRecord.saveGameRecord();
        if (isBattleRunning()) game.refreshWeapon();
        this.refresh();
      };
    });
  }

  onClickEnter(): void {
    if (this.members.length === 0) {
      GViewTop.showDictToast('toast_hero_select_zero');
      return;
    }
    this.enter?.();
    this.node.destroy();
  }

  protected override onDestroy(): void {
    const { opened, team, preset } = this;
    if (opened.size === 0) return;
    const [firstPreset] = opened.keys();
    const isEdited = [...opened].some(([shown, members]) => {
      const now = GRecord.getSelectedHero(team, shown);
      return now.length !== members.length || now.some((id) => !members.includes(id));
    });
    if (!isEdited && preset === firstPreset) {
      MainHeroManager.calcTeamPower(true);
      return;
    }
    GConfig.emitEvent(GD.OnMessage.ChangeHero);
    GRecord.saveGameRecord();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSelectHero: ViewSelectHero;
  }
}
