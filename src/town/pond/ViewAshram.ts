import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { AshramManager } from '../../record/town/AshramManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHeroBox } from '../../screens/heroes/CptHeroBox.ts';
import { createPart, type Part } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptAshram } from './CptAshram.ts';

/** Sent after every change of a slot. This screen and the red dot of the building follow it. */
const CHANGED = GD.OnMessage.RefreshOfflineAfk;

/** The training pond: heroes who are placed in it earn pieces of themselves over time. */
export class ViewAshram extends GameScreen {
  protected override readonly view = GD.View.ViewAshram;

  /** Its children mark the places of the slots. */
  m_ndCptAshram!: Node;
  slotPart!: Part<CptAshram>;
  heroes!: List<CptHeroBox>;

  private slots: CptAshram[] = [];

  protected override get resBar(): readonly number[] {
    return [];
  }

  protected override start(): void {
    GRecord.checkAllAshramHero();
    const places = this.m_ndCptAshram.children.slice(0, DbHelper.getConstArray('ASHRAM_UNLOCK_LV').length);
    this.slots = places.map((place) => createPart(this.slotPart, place));
    for (const [index, slot] of this.slots.entries()) slot.initCptAshram(index);
    this.subscribe(CHANGED, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    for (const slot of this.slots) slot.refresh();
    const trainable = GRecord.getAllOwnHero().filter(({ rare }) => rare < GD.Rare.Red);
    this.heroes.show(trainable, (box, hero) => {
      box.initCptHeroBox(hero, GD.HeroBoxType.Power);
      box.selected = GRecord.heroIndexOfAshram(hero.id) >= 0;
      box.onClickCb = () => this.onClickHero(hero.id);
    });
  }

  private onClickHero(hero: number): void {
    const slot = GRecord.heroIndexOfAshram(hero);
    if (slot >= 0) this.slots[slot].dismissHero();
    else if (AshramManager.autoSetAshramHero(hero) >= 0) GConfig.emitEvent(CHANGED);
    else GViewTop.showDictToast('toast_no_slot');
  }

  onClickGetAllReward(): void {
    const gains: ResInfo[] = [];
    GRecord.savingOnce(() => {
      for (const index of this.slots.keys()) AshramManager.getAshramReward(index, true, gains);
    });
    if (gains.length === 0) {
      GViewTop.showDictToast('toast_ashram_no_reward');
      return;
    }
    GConfig.emitEvent(CHANGED);
    showGains(gains);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewAshram: ViewAshram;
  }
}
