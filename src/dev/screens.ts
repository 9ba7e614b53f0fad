import { DictManager } from '../base/data/DictManager.ts';
import type { AD } from '../base/define/AD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import type { Component } from '../engine/index.ts';
import type { ViewConfirm } from '../screens/confirm/ViewConfirm.ts';
import { GViewTop } from '../screens/GViewTop.ts';
import { showButtons, showThings } from './kit.tsx';
import { adSamples } from './samples/ads.tsx';
import { listSamples } from './samples/list.tsx';
import { noticeSamples } from './samples/notice.ts';
import { resourceSamples } from './samples/resources.tsx';
import { revealSamples } from './samples/reveal.ts';
import { scriptSamples } from './samples/script.ts';

/** Opens a screen; `setUp` gives it its data, as whoever opens it in the game does. */
const open =
  <T extends Component>(name: AD.CptName, setUp?: (view: T) => void) =>
  () =>
    GViewTop.loadView<T>(name, null, setUp);

/** Repeats what vanishes by itself, so that it can be looked at. */
const again = (show: () => void) => () => GViewTop.instance?.schedule(show, 0.6, 8, 0);

const LONG = 'You keep what you found, but this run is lost. <color=#2dcc94>2 of 3 tries left today.</c> ';
const TITLE = 'Leave the burrow before the last lamp is lit?';

const { Item, Equip, ExWeapon } = GD.ResType;
const GAINS = [
  [Item, GD.ItemId.Wood, 25],
  [Equip, 1003, 1],
  [ExWeapon, 130, 2],
];

/** What the developer's list and `npm run shot -- NAME` open, with sample data: one line for each. */
export const screens: Readonly<Record<string, () => unknown>> = {
  'kit-things': showThings,
  'kit-buttons': showButtons,
  ViewConfirm: () => GViewTop.showBindTip(),
  'ViewConfirm-long': open<ViewConfirm>('ViewConfirm', (v) =>
    Object.assign(v, { title: TITLE, tips: LONG.repeat(20) }),
  ),
  'ViewConfirm-ad': open<ViewConfirm>('ViewConfirm', (v) =>
    Object.assign(v, { tips: LONG, ad: true, showCancel: false }),
  ),
  ViewLanguage: open('ViewLanguage'),
  ...adSamples,
  ...revealSamples,
  ...listSamples,
  ...noticeSamples,
  ...scriptSamples,
  ...resourceSamples,
  'dialog-ban': () => GConfig.emitEvent(GD.OnMessage.BanPermission),
  'dialog-cheat': () => GConfig.emitEvent(GD.OnMessage.CheatTip),
  'dialog-login': () => GConfig.emitEvent(GD.OnMessage.LoginErrorExit),
  'dialog-save': () => GViewTop.forceCheckCheat(() => GViewTop.showDictToast('btn_ok')),
  toasts: again(() => GViewTop.showDictToast('toast_hero_exp_not_enough')),
  'toast-long': () => GViewTop.showToast(DictManager.getString('lb_bind_tip').repeat(2), GD.ToastTime.MoreLong),
  'toast-first': again(() => GViewTop.showPreToast(DictManager.getString('toast_request_fail'))),
  gains: again(() => {
    for (const resource of GAINS) GConfig.emitEvent(GD.OnMessage.ShowGetResToast, ...resource);
  }),
  drops: again(() => GViewTop.playDropAnimByIcon('diamond', 10, undefined, { x: 60, y: 1200 })),
  waiting: () => GViewTop.instance?.scheduleOnce(GViewTop.holdAndWait(), 5),
};
