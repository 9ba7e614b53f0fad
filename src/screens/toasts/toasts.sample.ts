import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { GViewTop } from '../GViewTop.ts';
import { repeating, type Samples } from '../samples.ts';

const { Item, Equip, ExWeapon } = GD.ResType;

function showGains(): void {
  GConfig.emitEvent(GD.OnMessage.ShowGetResToast, Item, GD.ItemId.Wood, 25);
  GConfig.emitEvent(GD.OnMessage.ShowGetResToast, Equip, 1003, 1);
  GConfig.emitEvent(GD.OnMessage.ShowGetResToast, ExWeapon, 130, 2);
}

export default {
  toasts: repeating(() => GViewTop.showDictToast('toast_hero_exp_not_enough')),
  'toast-long': () => GViewTop.showToast(DictManager.getString('lb_bind_tip').repeat(2), GD.ToastTime.MoreLong),
  'toast-first': repeating(() => GViewTop.showPreToast(DictManager.getString('toast_request_fail'))),
  gains: repeating(showGains),
  drops: repeating(() => GViewTop.playDropAnimByIcon('diamond', 10, undefined, { x: 60, y: 1200 })),
  waiting: () => GViewTop.instance?.scheduleOnce(GViewTop.holdInputAndWait(), 5),
} satisfies Samples;
