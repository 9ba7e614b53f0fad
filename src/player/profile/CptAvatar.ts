import { AD } from '../../base/define/AD.ts';
import { Component } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { Avatar } from '../../screens/ranking/Avatar.ts';

/** The player's own picture. */
export class CptAvatar extends Component {
  picture!: Avatar;

  protected override start(): void {
    this.picture.show({ uid: ServerTool.uid, nickname: '', avatar: ServerTool.avatar });
  }

  onClickNode(): void {
    GViewTop.loadView(AD.CptName.ViewUserInfo);
  }
}
