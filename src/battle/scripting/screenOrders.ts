import type { ComponentOf } from '../../base/assets/Components.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error, log } from '../../base/utils/log.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { findVisible } from '../../screens/script/findVisible.ts';
import { ViewDialog } from '../../screens/script/ViewDialog.ts';
import { ViewTouchArea } from '../../screens/script/ViewTouchArea.ts';
import type { VeskEvent } from '../../scripts/VeskEvent.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { SuspendTag } from './GScriptDefine.ts';
import type { OrderHandlers } from './orderHandlers.ts';

const { CptName } = AD;

const SCRIPT_VIEWS = [CptName.ViewDialog, CptName.ViewTouchArea];

/** Orders that talk to the player or open screens. */
export const screenOrders = {
  show_toast(_, key, time) {
    GViewTop.showDictToast(
      key,
      Object.values(GD.ToastTime).find((known) => known === time),
    );
  },
  show_dialog({ event }, key, x, y, speaker, waits) {
    log('show_dialog');
    if (waits) VeskScript.startSuspend(event, SuspendTag.ViewDialog);
    ViewDialog.showDialog(DictManager.getString(key), x, y, waits, speaker, key);
  },
  show_touch_area({ event }, path, key) {
    log('show_touch_area');
    const waits = !JSTools.isNullStr(key);
    if (waits) VeskScript.startSuspend(event, key);
    ViewTouchArea.showTouch(path, undefined, waits ? () => giveUp(key, `point at "${path}"`) : undefined);
  },
  show_touch_arrow(_, path) {
    log('show_touch_arrow');
    const target = findVisible(path);
    if (target) VeskAssetManager.getAndCreateCpt(CptName.CptFinger, target);
  },
  close_script_view(_, name) {
    for (const view of name === 'null' ? SCRIPT_VIEWS : [name]) {
      if (view === CptName.ViewDialog) closeDialogue();
      else GViewTop.removeScriptUI(view);
    }
  },
  show_view({ event }, name) {
    const screen = Object.values(CptName).find((known) => known === name);
    if (name === 'Warehouse') {
      openAndWait(event, name, CptName.ViewBuildLevelUp, (view) => view.initViewBuildLevelUp(GD.View.Warehouse));
    } else if (screen === CptName.ViewPub) openAndWait(event, name, screen, (view) => view.initView(false));
    else if (screen) openAndWait(event, name, screen);
    else error(`A script could not open "${name}": there is no such screen`);
  },
  show_view_unlock({ event }, nameKey, textKey, icon, func) {
    openAndWait(event, nameKey, CptName.ViewUnlockFunc, (view) =>
      view.initViewUnlockFunc(func, DictManager.getString(nameKey), DictManager.getString(textKey), icon),
    );
  },
  show_view_unlock_ch({ event }, challenge, nameKey, textKey) {
    openAndWait(event, nameKey, CptName.ViewUnlockFunc, (view) =>
      view.initViewUnlockFuncCh(challenge, DictManager.getString(nameKey), DictManager.getString(textKey)),
    );
  },
  show_functions: () => GConfig.emitEvent(GD.OnMessage.RefreshFunc),
} satisfies Partial<OrderHandlers>;

/** Closes the dialogue, unless another event has taken it over and waits for its tap. */
export function closeDialogue(): void {
  if (!VeskScript.isAwaited(SuspendTag.ViewDialog)) GViewTop.removeScriptUI(CptName.ViewDialog);
}

/** Suspends the event under the key until the screen has loaded, or has failed to. */
function openAndWait<Name extends AD.CptName>(
  event: VeskEvent,
  key: string,
  screen: Name,
  prepare?: (view: ComponentOf<Name>) => void,
): void {
  VeskScript.startSuspend(event, key);
  const loaded = (view: ComponentOf<Name>) => {
    VeskScript.endSuspend(key);
    prepare?.(view);
  };
  GViewTop.loadView(screen, null, loaded, () => {
    giveUp(key, `open "${screen}"`);
    // The button of a new function waits for its announcement, which does not come then.
    GConfig.emitEvent(GD.OnMessage.RefreshFunc);
  });
}

/** Lets an event go on that would otherwise wait forever. */
function giveUp(key: string, task: string): void {
  error(`A script could not ${task}`);
  VeskScript.endSuspend(key);
}
