import { GMusic } from '../../base/audio/GMusic.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { ScriptStatus } from '../../scripts/VeskScriptDefine.ts';
import { holdBattleFor, holdInputFor } from '../director/holds.ts';
import { isBattleRunning } from '../running.ts';
import { writeEventTag } from './eventTags.ts';
import type { OrderHandlers } from './orderHandlers.ts';

/** Orders about the event itself, input, sound, saving and reports. */
export const systemOrders = {
  sys_complete({ event }, tag) {
    if (event.m_iId >= 0) writeEventTag(event.m_iId, tag);
    event.setStatus(ScriptStatus.End);
    if (tag !== 0) GRecord.saveGameRecord();
  },
  sys_skipBegin() {},
  sys_skipEnd() {},
  sys_ctrl({ event }, on) {
    const runner = event.getScript();
    // The player could not steer the fight.
    const hold = isBattleRunning() ? holdBattleFor : holdInputFor;
    if (!on) runner.keepInputBlock(event, hold(runner.node));
    else if (!runner.releaseInputBlock(event)) GViewTop.showBlock(false);
  },
  sys_suspend: ({ event }, key) => VeskScript.startSuspend(event, key),
  sys_randomWait({ order }, fewestTenths, mostTenths) {
    order.m_pParent.m_fWaitTime = JSTools.randomInt(fewestTenths, mostTenths) / 10;
  },
  save_game: () => GRecord.saveEvent(),
  sys_randomInt({ variables }, lowest, highest) {
    variables.m_iRandomValue = JSTools.randomInt(lowest, highest);
  },
  sys_music_bgm: (_, name) => GMusic.playBGM(name),
  sys_music_sound: (_, name) => GMusic.playSE(name),
  send_script_message: (_, message) => GConfig.emitEvent(GD.OnMessage.SendScriptMessage, message),
  teach_end: (_, step) => ChannelConfig.sendEvent('Novice', { stepname: DbHelper.getStatistStr('BINoviceId', step) }),
} satisfies Partial<OrderHandlers>;

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.SendScriptMessage]: [message: string];
  }
}
