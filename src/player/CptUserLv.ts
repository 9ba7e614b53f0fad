import { DBManager } from '../base/data/DBManager.ts';
import { DictManager } from '../base/data/DictManager.ts';
import { GD } from '../base/define/GD.ts';
import { GameComponent } from '../base/events/GameComponent.ts';
import type { Node, NumberLabel, Sprite } from '../engine/index.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { GRecord } from '../record/GRecord.ts';
import { MainHeroManager } from '../record/heroes/MainHeroManager.ts';
import { showPhoto } from '../screens/ranking/showPhoto.ts';

const { OnMessage } = GD;

/** The player's level with the way to the next one, and the power of the team, at the head of the bars on top. */
export class CptUserLv extends GameComponent {
  m_lbLv!: NumberLabel;
  m_lbPower!: NumberLabel;
  /** A ring that is full at the last level. */
  m_spExp!: Sprite;
  /** Holds the player's picture, behind the level. */
  photo!: Node;

  private m_bRefreshExp = true;
  private m_bRefreshPower = true;
  private shownAvatar: string | null = null;

  protected override onLoad(): void {
    this.subscribe(OnMessage.RefreshItem, this.onRefreshItem);
    this.subscribe(OnMessage.RefreshTeamPower, this.onRefreshTeamPower);
    this.subscribe(OnMessage.ShowResBar, this.onShowResBar);
  }

  protected override update(): void {
    if (this.m_bRefreshExp) this.refreshExp();
    if (this.m_bRefreshPower) this.refreshPower();
    if (ServerTool.avatar !== this.shownAvatar) this.refreshAvatar();
  }

  private refreshExp(): void {
    this.m_bRefreshExp = false;
    const level = GRecord.getUserLv();
    const needed = DBManager.getLevelData(level)?.exp ?? 0;
    this.m_lbLv.text = String(level);
    // Clockwise from the top.
    this.m_spExp.fillRange = needed > 0 ? -GRecord.getResItemCount(GD.ItemId.Exp) / needed : -1;
  }

  private refreshPower(): void {
    this.m_bRefreshPower = false;
    this.m_lbPower.text = DictManager.getNumStr(MainHeroManager.getTeamPower());
  }

  private refreshAvatar(): void {
    this.shownAvatar = ServerTool.avatar;
    showPhoto(this.photo, this.shownAvatar);
  }

  private onRefreshItem(item: number): void {
    if (item === GD.ItemId.Exp) this.m_bRefreshExp = true;
  }

  private onRefreshTeamPower(): void {
    this.m_bRefreshPower = true;
  }

  private onShowResBar(items: readonly number[]): void {
    this.node.active = items.includes(GD.ItemId.Exp);
  }
}

declare module '../base/assets/Components.ts' {
  interface Components {
    CptUserLv: CptUserLv;
  }
}
