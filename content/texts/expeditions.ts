import type { Texts } from './kit/texts.ts';

/** The screen that sends heroes on an expedition. */
export default {
  title_expedite: ['To %s', '远征%s', '遠征%s'],
  lb_expedite_wait: ['Empty', '空位', '空位'],
  lb_expedite_cost: ['Provisions', '干粮', '乾糧'],
  lb_expedite_get: ['Expected', '预计获得', '預計獲得'],
  lb_total_get: ['Found so far', '已经找到', '已經找到'],
  lb_get_num_max: ['x%s (max)', 'x%s（已达上限）', 'x%s（已達上限）'],
  lb_expedite_time: ['Back in %s', '%s后归来', '%s後歸來'],
  lb_expedite_over: ['They are back!', '远征队回来啦！', '遠征隊回來囉！'],
  lb_expedite_nobody: ['Everybody is on the road.', '大家都出门了。', '大家都出門了。'],
  lb_expedite_fail: ['The expedition has already left', '远征队已经出发了', '遠征隊已經出發了'],
  btn_expedite: ['Set out', '出发', '出發'],
  btn_auto_select: ['Pick best', '一键选择', '一鍵選擇'],
  toast_no_hero_exped: ['Pick a hero first', '请先选择英雄', '請先選擇英雄'],
  toast_no_relic: ['They have not found anything yet', '他们还没找到东西', '他們還沒找到東西'],
  title_expedite_confirm: ['Set Out?', '确认出发', '確認出發'],
  lb_expedite_confirm: [
    'Pack the provisions and send these heroes off?',
    '带上干粮，派这些英雄去远征吗？',
    '帶上乾糧，派這些英雄去遠征嗎？',
  ],
  lb_no_expedite_confirm: [
    'They are still on their way. Call them home with what they have found so far?',
    '远征还没结束。要让他们带着现有的收获提前回来吗？',
    '遠征還沒結束。要讓他們帶著現有的收穫提前回來嗎？',
  ],
  lb_expedite_max: [
    'Room left today: %s. The rest is lost. Collect anyway?',
    '今日还能获得：%s个，超出的部分会丢失。仍要领取吗？',
    '今日還能獲得：%s個，超出的部分會遺失。仍要領取嗎？',
  ],
  title_expedite_tip: ['Expeditions', '远征说明', '遠征說明'],
  lb_expedite_tip: [
    "Heroes on an expedition gather this world's Glow, and can still fight for you.\nRarer heroes and higher levels find more. What they bring counts towards the daily limit.\nDreams on the Story Oak open more places.",
    '远征的英雄会收集这个世界的微光，期间仍可出战。\n稀有度和等级越高，收获越多。收获计入每日上限。\n故事橡树的“梦之树”可以解锁更多位置。',
    '遠征的英雄會收集這個世界的微光，期間仍可出戰。\n稀有度和等級越高，收穫越多。收穫計入每日上限。\n故事橡樹的「夢之樹」可以解鎖更多位置。',
  ],
  tk_exped_0: [
    'Pack them some berries. They bring light home.',
    '给他们带点浆果，他们会把光带回家。',
    '給他們帶點漿果，他們會把光帶回家。',
  ],
} satisfies Texts;
