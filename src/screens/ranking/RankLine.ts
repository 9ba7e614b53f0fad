import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import type { RankedPlayer } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { visibleName } from '../../online/server/visibleName.ts';
import { writeOneLine } from '../kit/oneLine.ts';
import type { Avatar } from './Avatar.ts';

const MEDALS = 3;

/** The nickname, or else the id. An offline player has neither. */
export function playerName({ nickname, uid }: { nickname: string | null; uid: number }): string {
  const name = visibleName(String(nickname ?? ''));
  if (name && name !== 'null') return name;
  return uid < 0 ? DictManager.getString('lb_no_name') : String(uid);
}

/** What the rows of all rankings share: the place or its medal, the player's picture and the name. */
export class RankLine extends Component {
  background!: Sprite;
  medal!: Sprite;
  place!: Label;
  avatar!: Avatar;
  playerName!: Label;
  /** Shows while the row is empty. */
  dash!: Node;

  /** A negative place is beyond the listed ones. */
  show(place: number, player: RankedPlayer): void {
    const hasMedal = place >= 1 && place <= MEDALS;
    this.showMedal(hasMedal ? place : 0);
    if (!hasMedal) this.place.text = place < 0 ? '100+' : String(place);
    writeOneLine(this.playerName, playerName(player));
    this.avatar.show(player);
    this.dash.active = false;
  }

  /** Shows the player without a place, which the server has not told yet. Offline nobody is ranked. */
  clear(): void {
    this.showMedal(0);
    writeOneLine(this.playerName, ServerTool.offline ? DictManager.getString('lb_not_ranked') : playerName(ServerTool));
    this.avatar.show({ uid: ServerTool.uid, nickname: '', avatar: null });
    this.dash.active = true;
  }

  private showMedal(medal: number): void {
    this.place.text = '';
    this.medal.node.active = medal > 0;
    if (medal > 0) VeskAssetManager.setSpriteFrame(this.medal, `texture/ui/ranking/medal${medal}`);
    VeskAssetManager.setSpriteFrame(this.background, `texture/ui/ranking/row${medal}`);
  }
}
