import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHeroBox } from '../../screens/heroes/CptHeroBox.ts';
import { createPart, type Part } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import { screenFlags } from '../../screens/screenFlags.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import { tell } from '../../screens/top/tell.ts';
import { type CptOfflineAfk, CptOfflineAfkState } from './CptOfflineAfk.ts';

/** The least time between "open all" and the list of its rewards, in seconds. */
const REVEAL_DELAY = 0.5;

function endGathering(): void {
  screenFlags.isAutoGathering = false;
}

/** The balloon dock: sends heroes on trips of eight hours, from which they bring a chest. */
export class ViewOfflineAfk extends GameScreen {
  protected override readonly view = GD.View.ViewOfflineAfk;

  /** Its children mark the places of the slots. */
  posParent!: Node;
  slotPart!: Part<CptOfflineAfk>;
  heroes!: List<CptHeroBox>;
  nobodyHome!: Node;
  gatherButton!: Node;

  private slots: CptOfflineAfk[] = [];

  protected override get resBar(): readonly number[] {
    return [];
  }

  protected override onLoad(): void {
    this.showGather();
    this.subscribe(GD.OnMessage.UpdateTagAdShow, this.showGather);
    this.slots = this.posParent.children.map((place) => createPart(this.slotPart, place));
    GRecord.checkOfflineAfk();
    this.subscribe(GD.OnMessage.RefreshOfflineAfk, this.refresh);
    if (GRecord.offlineAfkNeedReset()) this.announceReset();
  }

  protected override onDestroy(): void {
    endGathering();
  }

  initView(): void {
    this.refresh();
  }

  private refresh(): void {
    for (const [index, slot] of this.slots.entries()) {
      const row = DBManager.getOfflineAfkData(index + 1);
      slot.node.active = row !== null;
      if (row) slot.setCpt(index, row);
    }
    const out = GRecord.getOfflineAfkIdArray();
    const atHome = GRecord.getAllOwnHero().filter(({ id }) => !out.includes(id));
    this.nobodyHome.active = atHome.length === 0;
    this.heroes.show(atHome, (box, hero) => {
      box.initCptHeroBox(hero, GD.HeroBoxType.Power);
      box.onClickCb = () => this.send([hero]);
    });
  }

  private showGather(): void {
    this.gatherButton.active = GRecord.checkAdFree();
  }

  private send(heroes: readonly { id: number }[]): void {
    for (const { id } of heroes) GRecord.tryHeroOfflineAfk(id);
    GRecord.saveGameRecord();
    this.refresh();
  }

  /** Slots that were bought at the old prices are taken back. */
  private announceReset(): void {
    ask((dialog) => {
      dialog.title = DictManager.getString('title_offline_reset');
      dialog.tips = DictManager.getString('lb_offline_reset');
      dialog.showCancel = false;
      dialog.canClickBlank = false;
      dialog.setConfirmFunc(() => {
        GRecord.checkOfflineAfkReset();
        this.refresh();
      });
    });
  }

  onAutoDispatchClicked(): void {
    this.send(GRecord.getAllOwnHero());
  }

  /** While `isAutoGathering` is set, each chest takes its best reward by itself and adds it to `showRes`. */
  onAutoGatherClicked(): void {
    const finished = this.slots.filter((slot) => slot.getState === CptOfflineAfkState.worked);
    if (finished.length === 0 || screenFlags.isAutoGathering) return;
    screenFlags.isAutoGathering = true;
    screenFlags.showRes = [];

    // The chests, and the delay.
    let pending = 2;
    const report = () => {
      if (--pending === 0 && this.isValid) this.showGathered();
    };
    // One after the other, since what a chest holds depends on those that were taken before.
    const openNext = () => {
      const slot = this.isValid && GRecord.checkAdFree() ? finished.shift() : undefined;
      if (slot) slot.openChest(openNext, report);
      else report();
    };
    openNext();
    const release = this.holdInput();
    this.scheduleOnce(() => {
      release();
      report();
    }, REVEAL_DELAY);
  }

  private showGathered(): void {
    const gains = screenFlags.showRes;
    if (gains.length === 0) endGathering();
    else GViewTop.loadView(AD.CptName.ViewGetRes, null, (view) => view.initViewGetRes(gains), endGathering);
  }

  onTipBtnClicked(): void {
    tell('title_offline_tip', DictManager.getString('lb_offline_tip'));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewOfflineAfk: ViewOfflineAfk;
  }
}
