import { GameScreen } from '../../screens/GameScreen.ts';

/** The rules of invitations. */
export class ViewInviteTip extends GameScreen {}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewInviteTip: ViewInviteTip;
  }
}
