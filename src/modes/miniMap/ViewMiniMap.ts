import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { BountyTaskData } from '../../base/tables/tasks.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../battle/running.ts';
import type { Label, Node, ProgressBar, RichText } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { bountyGoal } from '../common/bountyGoal.ts';
import { difficultyName, worldName } from '../common/worldNames.ts';
import type { CptMiniMap } from './CptMiniMap.ts';
import type { TravelOffer } from './travelOffer.ts';

const { TransTicket } = GD.ItemId;

/** With too much gear the player may only go home; otherwise a dialog leads to the bag. */
const mayTravelTo = (mapId: number): boolean => mapId === MAIN_MAP_ID || !GViewTop.checkEqpLimit(true);

/** The map of the current world. A tap on an island travels there. */
export class ViewMiniMap extends GameScreen {
  protected override readonly view = GD.View.ViewMiniMap;

  chart!: CptMiniMap;
  title!: Label;
  difficulty!: Label;
  tip!: Label;
  bountyBox!: Node;
  bountyGoal!: RichText;
  bountyBar!: ProgressBar;
  bountyCount!: Label;
  ticketPanel!: Node;
  ticketTitle!: Label;
  ticketCost!: CptCost;

  /** The map that the ticket panel asks about, or -1. */
  private ticketMap = -1;

  protected override get resBar(): readonly number[] {
    return [];
  }

  /** `marks` are the maps of the main task; the chart opens on the first of them. */
  initView(marks: readonly number[] = []): void {
    const world = GRecord.getWorld();
    this.title.text = worldName(world);
    this.difficulty.text = difficultyName(GRecord.getDifficulty());
    const bounty = DBManager.getBountyTaskData(GRecord.getBountyTask(GRecord.getBountyCur()));
    if (bounty) this.showBounty(bounty);

    const isSafe = !heroMgr.checkEnemy();
    let hasFreeTravel = false;
    this.chart.showWorld(world, marks[0] ?? game.mapId, (island, map) => {
      const offer = island.show(map, {
        isSafe,
        hasTask: marks.includes(map.id),
        hasBounty: bounty?.stage.includes(map.id) ?? false,
      });
      island.onTap = () => this.accept(offer, map.id);
      hasFreeTravel ||= offer === 'portal' || offer === 'gate';
    });
    const safeTip = hasFreeTravel ? 'lb_trans_tip' : 'lb_trans_tip3';
    this.tip.text = DictManager.getString(isSafe ? safeTip : 'lb_trans_tip2');
  }

  protected override onDestroy(): void {
    GConfig.viewOnClose(this.ticketPanel);
  }

  private showBounty(bounty: BountyTaskData): void {
    const { count } = bounty;
    const progress = GRecord.getBountyProgress();
    this.bountyBox.active = true;
    this.bountyGoal.text = bountyGoal(bounty);
    this.bountyBar.progress = progress / count;
    this.bountyCount.text = `${progress} / ${count}`;
  }

  private accept(offer: TravelOffer, mapId: number): void {
    if (!this.isValid) return;
    if (offer === 'portal') this.onClickTile(mapId);
    else if (offer === 'gate') this.onClickGate();
    else if (offer === 'ticket') this.onClickTrans(mapId);
  }

  onClickTile(mapId: number): void {
    if (!mayTravelTo(mapId)) return;
    this.setOff();
    game.changeMap(mapId);
  }

  onClickGate(): void {
    if (GViewTop.checkEqpLimit(true)) return;
    this.setOff();
    game.useGate();
  }

  onClickTrans(mapId: number): void {
    if (this.ticketMap >= 0 || !mayTravelTo(mapId)) return;
    this.ticketMap = mapId;
    GConfig.viewOnStart(this.ticketPanel, this.view, [TransTicket]);
    this.ticketPanel.active = true;
    this.ticketTitle.text = DictManager.getString(DBManager.getRankData(mapId)?.name ?? '');
    this.ticketCost.cost = [{ type: GD.ResType.Item, id: TransTicket, count: 1 }];
  }

  onClickTransOk(): void {
    const mapId = this.ticketMap;
    if (mapId < 0) return;
    if (!GRecord.checkResItem(TransTicket, 1)) {
      GViewTop.itemNotEnough(TransTicket);
      return;
    }
    this.closeTicketPanel();
    this.setOff();
    const leave = () => GRecord.savingOnce(() => GRecord.reduceResItem(TransTicket, 1));
    game.changeMap(mapId, 0, { leave });
  }

  onClickTransCancel(): void {
    GMusic.playSE(GD.SoundName.Close);
    this.closeTicketPanel();
  }

  private setOff(): void {
    GMusic.playSE(GD.SoundName.Portal);
    this.node.destroy();
  }

  private closeTicketPanel(): void {
    this.ticketMap = -1;
    this.ticketPanel.active = false;
    GConfig.viewOnClose(this.ticketPanel);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMiniMap: ViewMiniMap;
  }
}
