import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { EngineEvent, engine, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { noteSwitch } from '../../record/saving/players.ts';
import type { ViewConfirm } from '../confirm/ViewConfirm.ts';
import { ViewLayers } from './ViewLayers.ts';

/** In front of everything else in its layer. */
const IN_FRONT = 13;

/** How long an exit waits for an answer of the server, in milliseconds. */
const LONGEST_WAIT = 3000;

/** Milliseconds after which a small request has ended in any case. On a slow line, it waits behind the upload of a save. */
export const LONGEST_QUESTION = 15_000;

/** Opens a confirm dialog, by default in the game layer. */
export function ask(question: (view: ViewConfirm) => void, parent?: Node | null): void {
  ViewLayers.loadView(AD.CptName.ViewConfirm, parent, question);
}

/** Shows a dialog whose button exits the game. */
export function showExitDialog(title: string, text: string, more?: (view: ViewConfirm) => void): void {
  ask((view) => {
    view.node.zIndex = IN_FRONT;
    view.title = DictManager.getString(title);
    view.tips = text;
    view.confirmString = DictManager.getString('btn_ok');
    view.showCancel = false;
    view.canClickBlank = false;
    view.confirmFunc = exitGame;
    more?.(view);
  }, ViewLayers.instance?.topGameUI);
}

function exitGame(): void {
  // Saves what a fight has brought since the last save, as when the player closes the game himself.
  engine.events.emit(EngineEvent.Hidden);
  ChannelConfig.exitGame();
}

/** The account is banned. The player can switch to the other save slot for the next start. */
export function onBanPermission(): void {
  const text = `${DictManager.getString('lb_ban_permission_tips')}\nuid: ${ServerTool.uid}`;
  showExitDialog('lb_title_tip', text, (view) => {
    view.showCancel = true;
    view.cancelString = DictManager.getString('btn_switch_account');
    view.cancelFunc = () => switchSaveSlot(exitGame);
  });
}

/** Blocks input until the server has answered a request, and goes on with the answer: false if it took too long. */
export function waitForServer(
  send: (answered: (succeeded: boolean) => void) => void,
  goOn: (succeeded: boolean) => void,
  longestWait = LONGEST_WAIT,
): void {
  const release = ViewLayers.holdInputAndWait();
  let isWaiting = true;
  const end = (succeeded: boolean) => {
    if (!isWaiting) return;
    isWaiting = false;
    release();
    goOn(succeeded);
  };
  engine.platform.setTimer(() => end(false), longestWait);
  send(end);
}

/** The save slot that is not being played. */
export const otherSaveSlot = (): number => (ServerTool.saveId === 1 ? 2 : 1);

/** Chooses the other save slot for the next start. */
export function switchSaveSlot(done: () => void): void {
  const slot = otherSaveSlot();
  const goOn = (isSent: boolean) => {
    if (!isSent) noteSwitch(slot);
    done();
  };
  waitForServer((answered) => ServerTool.changeSaveid(slot, answered), goOn);
}

/** The device's clock runs faster than the server's. */
export function onCheatTip(): void {
  showExitDialog('title_cheat', DictManager.getString('lb_cheat_desc'));
}

/** The session is no longer valid, for instance because the player has logged in elsewhere. */
export function onLoginErrorExit(): void {
  showExitDialog('lb_title_tip', DictManager.getString('lb_login_error_exit_tips'));
}
