import type { Texts } from './kit/texts.ts';

export default {
  ch_name0: ['Towers', '高塔', '高塔'],
  ch_name1: ['Vault', '宝库', '寶庫'],
  ch_name2: ['Night Watch', '守夜', '守夜'],
  ch_name3: ['The Deep', '深洞', '深洞'],
  ch_name4: ['Boss of the Day', '今日首领', '今日首領'],
  ch_name5: ['The Unlit Street', '没点灯的街', '沒點燈的街'],

  tower_name_0: ['Candle Tower', '蜡烛塔', '蠟燭塔'],
  tower_name_1: ['Hearth Tower', '炉火塔', '爐火塔'],
  tower_name_2: ['Wild Tower', '野地塔', '野地塔'],
  tower_name_3: ['Spark Tower', '火花塔', '火花塔'],
  tower_days_0: ['Every day', '每天开放', '每天開放'],
  tower_days_1: ['Mon, Thu, Sun', '周一、周四、周日', '週一、週四、週日'],
  tower_days_2: ['Tue, Fri, Sun', '周二、周五、周日', '週二、週五、週日'],
  tower_days_3: ['Wed, Sat, Sun', '周三、周六、周日', '週三、週六、週日'],

  // One effect works fully on each; most others are weaker or end sooner.
  boss_ch_info_0: [
    'The old barge came ashore to complain about the weather. His planks are very dry: burns work fully on him, little else does.',
    '老驳船爷上岸抱怨天气。他的木板很干：只怕灼烧，别的效果大多会打折扣。',
    '老駁船爺上岸抱怨天氣。他的木板很乾：只怕灼燒，別的效果大多會打折扣。',
  ],
  boss_ch_info_1: [
    'Madame Crucible is on holiday and dislikes it. She eats whatever she is given: poison works fully on her, little else does.',
    '坩埚夫人正在度假，很不开心。她什么都往嘴里倒：只怕中毒，别的效果大多会打折扣。',
    '坩堝夫人正在度假，很不開心。她什麼都往嘴裡倒：只怕中毒，別的效果大多會打折扣。',
  ],
  boss_ch_info_2: [
    'The Cold Spoon boasts that nothing is colder. Prove it wrong: freezing works fully on it, little else does.',
    '冷冰勺吹牛说没有谁比它更冷。证明给它看：它只怕冰冻，别的效果大多会打折扣。',
    '冷冰勺吹牛說沒有誰比它更冷。證明給它看：它只怕冰凍，別的效果大多會打折扣。',
  ],
  boss_ch_info_3: [
    'The Napping Dune must not be woken. It has thin skin: stings work fully on it, little else does.',
    '打盹沙丘不许别人吵醒它。它的皮很薄：只怕刺痛，别的效果大多会打折扣。',
    '打盹沙丘不許別人吵醒它。它的皮很薄：只怕刺痛，別的效果大多會打折扣。',
  ],
  boss_ch_info_4: [
    'Lady Undertow cannot stop looking at herself. A good stun works fully on her, little else does.',
    '暗流夫人一直盯着自己的倒影。她只怕眩晕，别的效果大多会打折扣。',
    '暗流夫人一直盯著自己的倒影。她只怕暈眩，別的效果大多會打折扣。',
  ],
  boss_ch_info_5: [
    'Grandfather Late missed yesterday and brought his old oil can: burns work fully on him, little else does.',
    '迟到钟爷错过了昨天，还带着他的旧油壶：只怕灼烧，别的效果大多会打折扣。',
    '遲到鐘爺錯過了昨天，還帶著他的舊油壺：只怕灼燒，別的效果大多會打折扣。',
  ],
  boss_ch_info_6: [
    'Queen Fizzabel drinks from every glass, even from yours: poison works fully on her, little else does.',
    '气泡女王谁的杯子都要喝一口，包括你的：只怕中毒，别的效果大多会打折扣。',
    '氣泡女王誰的杯子都要喝一口，包括你的：只怕中毒，別的效果大多會打折扣。',
  ],

  daily_field_0: ['Something to grow on', '成长材料', '成長材料'],
  daily_field_1: ['Something to build', '建筑材料', '建築材料'],
  daily_field_2: ['Something to use', '实用道具', '實用道具'],
} satisfies Texts;
