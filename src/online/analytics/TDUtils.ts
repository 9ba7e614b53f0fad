import { CD } from '../../base/define/CD.ts';
import type { GD } from '../../base/define/GD.ts';
import { ChannelConfig } from '../channel/ChannelConfig.ts';
import { type AnalyticsKit, type Properties, withAnalytics } from './AnalyticsKit.ts';
import { analyticsPorts } from './ports.ts';

/** A list of `ResInfo`, or of anything else that describes a reward. */
type Rewards = readonly unknown[];

const REWARDED_VIDEO = { ad_type: '激励视频' };
const CHANGE_TYPES = ['获得', '消耗'];

/** Only the Bramor and Pelvar builds report. Calls made before the channel is known wait for it. */
function send(use: (kit: AnalyticsKit) => void): void {
  ChannelConfig.whenReady(() => {
    const { platform } = ChannelConfig;
    if (platform === CD.PlatformType.Bramor || platform === CD.PlatformType.Pelvar) withAnalytics(use);
  });
}

/** The properties are only worked out on builds that report. */
function trackLazily(eventName: string, describe: () => Properties): void {
  send((kit) => {
    const state = analyticsPorts.PlayerReport.state();
    if (state) kit.setSuperProperties(state);
    kit.track({ eventName, properties: describe() });
  });
}

function track(eventName: string, properties: Properties = {}): void {
  trackLazily(eventName, () => properties);
}

/** Adds the team and leaves out what has no value. */
function withTeam(properties: Properties): Properties {
  const given = Object.entries(properties).filter(([, value]) => value !== undefined);
  return { ...Object.fromEntries(given), ...analyticsPorts.PlayerReport.team() };
}

function trackBattle(eventName: string, properties: Properties): void {
  trackLazily(eventName, () => withTeam(properties));
}

const rank = (name: string) => (mapId: number, bossId?: number) =>
  trackLazily(name, () =>
    withTeam({ rank_id: mapId, task_id: analyticsPorts.PlayerReport.mainTask(), boss_id: bossId }),
  );
const maze = (name: string) => (mazeId: number, reward?: Rewards) => trackBattle(name, { maze_id: mazeId, reward });
const tower = (name: string) => (type: number, floor: number) =>
  trackBattle(name, { tower_type: type, tower_floor: floor });
const gold = (name: string) => (level: number) => trackBattle(name, { gold_lv: level });
const tree = (name: string) => (level: number) => trackBattle(name, { tree_lv: level });
const abyss = (name: string) => (level: number, reward?: Rewards) => trackBattle(name, { abyss_lv: level, reward });
const shop = (name: string) => (goodsId: number, count: number) =>
  track(name, { goods_id: goodsId, goods_count: count });
const payment =
  (name: string) => (orderId: string | number, currency: string, amount: number, goodsName: string, goodsId: string) =>
    track(name, {
      order_id: orderId,
      currency_type: currency,
      pay_amount: amount,
      payment_name: goodsName,
      payment_id: goodsId,
    });

/** The game's named analytics events. */
export const TDUtils = {
  login: (accountId: string) => send((kit) => kit.login(accountId)),
  setSuperProperties: (properties: Properties) => send((kit) => kit.setSuperProperties(properties)),
  userSet: (properties: Properties) => send((kit) => kit.userSet({ properties })),
  userSetOnce: (properties: Properties) => send((kit) => kit.userSetOnce({ properties })),
  track,

  funnelStart: (step: number) => track('funnel_start', { funnel_step: step }),
  userLogin: (uid: string | number) => track('user_login', { uid }),
  roleLogin: (roleId: string, loginDays: number) => track('role_login', { role_id: roleId, add_day: loginDays }),
  cheatCheck: (type: GD.CheatType) => track('cheat_check', { cheat_type: type }),

  /** `type` is 0 for a gain and 1 for a spend. */
  resChange: (path: GD.GainPath, itemId: number, type: 0 | 1, count: number, countAfter: number) =>
    track('res_change', {
      path,
      res_id: itemId,
      change_type: CHANGE_TYPES[type],
      change_num: count,
      change_after: countAfter,
    }),
  /** `pool` is 0 for the normal pool and 1 for the up pool. */
  gacha: (pool: 0 | 1, scale: number, heroes: readonly number[], heroId: number) =>
    track('gacha', { pool_type: pool, pool_scale: scale, heros: heroes, hero_id: heroId }),
  /** `type` is 0 for the upper track, 1 for the lower track and 2 for the advanced tree. */
  talent: (type: number, id: number) => track('talent', { tal_type: type, tal_id: id }),
  mainTask: (taskId: number) => track('main_task', { task_id: taskId }),
  heroUpgrade: (heroId: number, level: number) => track('hero_upgrade', { hero_id: heroId, hero_lv: level }),
  mail: (title: string, content: string, reward: Rewards) =>
    track('mail', { mail_title: title, mail_content: content, reward }),
  cdkey: (code: string, reward: Rewards) => track('cdkey', { code, reward }),

  adTrigger: () => track('ad_trigger', REWARDED_VIDEO),
  adShow: () => track('ad_response', REWARDED_VIDEO),
  adResponse: () => track('ad_response', REWARDED_VIDEO),
  adClick: () => track('ad_click', REWARDED_VIDEO),
  adClose: (complete: boolean) => track('ad_close', { is_complete_play: complete, ...REWARDED_VIDEO }),

  payTrigger: payment('pay_trigger'),
  paySuccess: payment('pay_succee_cl'),
  payFail: payment('pay_fail'),

  shopBuy: shop('shop_buy'),
  shopPubBuy: shop('shop_pub_buy'),
  shopAbyssBuy: shop('shop_abyss_buy'),
  shopBossBuy: shop('shop_ch_buy'),

  rankEnter: rank('rank_enter'),
  rankRevive: rank('rank_relive'),
  rankFail: rank('rank_fail'),
  rankWin: rank('rank_win'),
  mazeEnter: maze('maze_enter'),
  mazeBreak: maze('maze_break'),
  mazeFail: maze('maze_fail'),
  mazeWin: maze('maze_win'),
  chTowerEnter: tower('ch_tower_enter'),
  chTowerBreak: tower('ch_tower_break'),
  chTowerFail: tower('ch_tower_fail'),
  chTowerWin: tower('ch_tower_win'),
  chGoldEnter: gold('ch_gold_enter'),
  chGoldBreak: gold('ch_gold_break'),
  chGoldFail: gold('ch_gold_fail'),
  chGoldWin: gold('ch_gold_win'),
  chTreeEnter: tree('ch_tree_enter'),
  chTreeBreak: tree('ch_tree_break'),
  chTreeFail: tree('ch_tree_fail'),
  chTreeWin: tree('ch_tree_win'),
  chAbyssEnter: abyss('ch_abyss_enter'),
  chAbyssBreak: abyss('ch_abyss_break'),
  chAbyssFail: abyss('ch_abyss_fail'),
  chAbyssWin: abyss('ch_abyss_win'),
  chBossEnter: (id: number) => trackBattle('ch_boss_enter', { ch_id: id }),
  chBossResult: (id: number, damage: number, reward: Rewards) =>
    trackBattle('ch_boss_result', { ch_id: id, damage, reward }),
};
