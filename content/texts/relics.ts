import { RELICS } from '../tables/kit/relics.ts';
import type { Texts, Words } from './kit/texts.ts';
import { WORLDS } from './kit/worlds.ts';

/** How many of the team the skill of a relic reaches. */
const reach = (relic: number) => RELICS[relic].skill.bltNum;

/** What forges make differs by build, but bosses carry parts in all of them. */
const droppedIn = ([english, simplified, traditional]: Words): Words => [
  `The boss of ${english} drops its parts`,
  `${simplified}的首领会掉落它的配件`,
  `${traditional}的首領會掉落它的配件`,
];
const SOLD: Words = ['The Pearl Exchange sells its parts', '珍珠兑换处出售它的配件', '珍珠兌換處出售它的配件'];
/** Where the parts of each relic are found. */
const SOURCES = [...WORLDS.slice(1, 10).map(droppedIn), SOLD, SOLD];

export default {
  fr_desc_0: ['Cracked Compass parts', '裂纹罗盘的配件', '裂紋羅盤的配件'],
  fr_desc_1: ['Singing Shell parts', '歌唱贝壳的配件', '歌唱貝殼的配件'],
  fr_desc_2: ['Kiln Heart parts', '窑心的配件', '窯心的配件'],
  fr_desc_3: ['Snow Globe parts', '雪花球的配件', '雪花球的配件'],
  fr_desc_4: ['Lucky Sandal parts', '幸运凉鞋的配件', '幸運涼鞋的配件'],
  fr_desc_5: ['Pocket Mirror parts', '随身小镜的配件', '隨身小鏡的配件'],
  fr_desc_6: ['Stopped Watch parts', '停摆怀表的配件', '停擺懷錶的配件'],
  fr_desc_7: ['Bottomless Cup parts', '无底杯的配件', '無底杯的配件'],
  fr_desc_8: ['Pressed Rose parts', '压花玫瑰的配件', '壓花玫瑰的配件'],

  relic_name_0: ['Cracked Compass', '裂纹罗盘', '裂紋羅盤'],
  relic_name_1: ['Singing Shell', '歌唱贝壳', '歌唱貝殼'],
  relic_name_2: ['Kiln Heart', '窑心', '窯心'],
  relic_name_3: ['Snow Globe', '雪花球', '雪花球'],
  relic_name_4: ['Lucky Sandal', '幸运凉鞋', '幸運涼鞋'],
  relic_name_5: ['Pocket Mirror', '随身小镜', '隨身小鏡'],
  relic_name_6: ['Stopped Watch', '停摆怀表', '停擺懷錶'],
  relic_name_7: ['Bottomless Cup', '无底杯', '無底杯'],
  relic_name_8: ['Pressed Rose', '压花玫瑰', '壓花玫瑰'],
  relic_name_9: ['Cloud in a Jar', '罐装云', '罐裝雲'],
  relic_name_10: ['First Match', '第一根火柴', '第一根火柴'],

  relic_skill_0: ['Wrong Turn', '走错路', '走錯路'],
  relic_skill_desc_0: [
    'Lights that lose their way and find foes.',
    '光点迷了路，却总能找到敌人。',
    '光點迷了路，卻總能找到敵人。',
  ],
  relic_skill_1: ['Old Song', '老歌', '老歌'],
  relic_skill_desc_1: [
    'Heals those who are hurt most.',
    '唱给伤得最重的伙伴，恢复生命。',
    '唱給傷得最重的夥伴，恢復生命。',
  ],
  relic_skill_2: ['Hot Heart', '热心肠', '熱心腸'],
  relic_skill_desc_2: [
    'Bursts at the target and burns a group.',
    '在目标处迸开，烧着一群敌人。',
    '在目標處迸開，燒著一群敵人。',
  ],
  relic_skill_3: ['Little Winter', '小冬天', '小冬天'],
  relic_skill_desc_3: [
    'Chills everybody near it. Enough of it freezes.',
    '让附近的敌人发冷，冷够了就冻住。',
    '讓附近的敵人發冷，冷夠了就凍住。',
  ],
  relic_skill_4: ['Comes Back', '总会回来', '總會回來'],
  relic_skill_desc_4: [
    'Flies out and back and hits on both ways.',
    '飞出去又飞回来，来回都能打中。',
    '飛出去又飛回來，來回都能打中。',
  ],
  relic_skill_5: ['Other Side', '另一面', '另一面'],
  relic_skill_desc_5: [
    `Gives up to ${reach(5)} heroes shields.`,
    `给最多${reach(5)}位伙伴加上护盾。`,
    `給最多${reach(5)}位夥伴加上護盾。`,
  ],
  relic_skill_6: ['Five to Never', '永远差五分', '永遠差五分'],
  relic_skill_desc_6: ['Time stops for several foes.', '让好几个敌人的时间停一下。', '讓好幾個敵人的時間停一下。'],
  relic_skill_7: ['One More Sip', '再来一口', '再來一口'],
  relic_skill_desc_7: ['Heals many at once.', '一次治疗许多伙伴。', '一次治療許多夥伴。'],
  relic_skill_8: ['Late Thorns', '迟来的刺', '遲來的刺'],
  relic_skill_desc_8: [
    'Thorns circle it and prick whoever comes near.',
    '小刺绕着它飞，谁靠近就扎谁。',
    '小刺繞著它飛，誰靠近就扎誰。',
  ],
  relic_skill_9: ['Soft Weather', '软天气', '軟天氣'],
  relic_skill_desc_9: [
    `Wraps up to ${reach(9)} heroes in shields.`,
    `给最多${reach(9)}位伙伴裹上一层护盾。`,
    `給最多${reach(9)}位夥伴裹上一層護盾。`,
  ],
  relic_skill_10: ['Let There Be', '先点一根', '先點一根'],
  relic_skill_desc_10: [
    'Flames fly out to all sides and burn.',
    '火苗飞向四面八方，点燃敌人。',
    '火苗飛向四面八方，點燃敵人。',
  ],

  ...Object.fromEntries(SOURCES.map((words, relic) => [`toast_unlock_remains_${relic}`, words])),

  // Four parts wake a relic up.
  relic_part_0_0: ['Lost Needle', '丢失的针', '丟失的針'],
  relic_part_0_1: ['Scratched Lens', '刮花镜片', '刮花鏡片'],
  relic_part_0_2: ['Brass Lid', '黄铜盖', '黃銅蓋'],
  relic_part_0_3: ['Short Chain', '短链子', '短鏈子'],
  relic_part_1_0: ['Shy Oyster', '害羞牡蛎', '害羞牡蠣'],
  relic_part_1_1: ['Coral Comb', '珊瑚梳', '珊瑚梳'],
  relic_part_1_2: ['Tide Ring', '潮水圈', '潮水圈'],
  relic_part_1_3: ['Fog Horn', '雾号', '霧號'],
  relic_part_2_0: ['Warm Brick', '暖砖', '暖磚'],
  relic_part_2_1: ['Sleepy Coal', '犯困的煤', '想睡的煤'],
  relic_part_2_2: ['Last Ember', '最后的余火', '最後的餘火'],
  relic_part_2_3: ['Long Tongs', '长火钳', '長火鉗'],
  relic_part_3_0: ['Clear Globe', '透明球', '透明球'],
  relic_part_3_1: ['Single Flake', '一片雪花', '一片雪花'],
  relic_part_3_2: ['Tiny Fir', '迷你冷杉', '迷你冷杉'],
  relic_part_3_3: ['Tiny Hut', '迷你小屋', '迷你小屋'],
  relic_part_4_0: ['Worn Sole', '磨平的鞋底', '磨平的鞋底'],
  relic_part_4_1: ['Odd Strap', '不成对的带子', '不成對的帶子'],
  relic_part_4_2: ['Toe Ring', '趾环', '趾環'],
  relic_part_4_3: ['Ankle Bell', '脚铃', '腳鈴'],
  relic_part_5_0: ['Gilded Frame', '镀金镜框', '鍍金鏡框'],
  relic_part_5_1: ['Spare Face', '备用的脸', '備用的臉'],
  relic_part_5_2: ['Small Key', '小钥匙', '小鑰匙'],
  relic_part_5_3: ['Soft Brush', '软刷子', '軟刷子'],
  relic_part_6_0: ['Tired Gear', '累坏的齿轮', '累壞的齒輪'],
  relic_part_6_1: ['Lost Hour', '丢掉的钟头', '丟掉的鐘頭'],
  relic_part_6_2: ['Winding Crown', '上弦表冠', '上弦錶冠'],
  relic_part_6_3: ['Leather Strap', '皮表带', '皮錶帶'],
  relic_part_7_0: ['Flying Saucer', '会飞的茶碟', '會飛的茶碟'],
  relic_part_7_1: ['Loose Handle', '松掉的把手', '鬆掉的把手'],
  relic_part_7_2: ['Busy Spoon', '忙碌的勺', '忙碌的勺'],
  relic_part_7_3: ['Missing Bottom', '不见的杯底', '不見的杯底'],
  relic_part_8_0: ['Pale Petal', '淡色花瓣', '淡色花瓣'],
  relic_part_8_1: ['Kind Thorn', '温柔的刺', '溫柔的刺'],
  relic_part_8_2: ['Dry Leaf', '干叶子', '乾葉子'],
  relic_part_8_3: ['Page Ninety', '夹花的书页', '夾花的書頁'],
  relic_part_9_0: ['Jam Jar', '果酱罐', '果醬罐'],
  relic_part_9_1: ['Tight Cork', '塞紧的软木', '塞緊的軟木'],
  relic_part_9_2: ['Blank Label', '空白标签', '空白標籤'],
  relic_part_9_3: ['Spare Rain', '备用的雨', '備用的雨'],
  relic_part_10_0: ['Red Tip', '红火柴头', '紅火柴頭'],
  relic_part_10_1: ['Straight Stick', '直直的棍', '直直的棍'],
  relic_part_10_2: ['Empty Box', '空火柴盒', '空火柴盒'],
  relic_part_10_3: ['Dry Spark', '干燥的火花', '乾燥的火花'],

  // What a part adds to the skill, from white to orange.
  relic_stronger_0: ['Skill a little stronger', '技能稍强', '技能稍強'],
  relic_stronger_1: ['Skill stronger', '技能更强', '技能更強'],
  relic_stronger_2: ['Skill much stronger', '技能强很多', '技能強很多'],
  relic_stronger_3: ['Skill hugely stronger', '技能强极了', '技能強極了'],
  relic_sooner_0: ['Skill ready a little sooner', '技能冷却稍快', '技能冷卻稍快'],
  relic_sooner_1: ['Skill ready sooner', '技能冷却更快', '技能冷卻更快'],
  relic_sooner_2: ['Skill ready much sooner', '技能冷却快很多', '技能冷卻快很多'],
  relic_sooner_3: ['Skill ready in no time', '技能冷却极快', '技能冷卻極快'],
} satisfies Texts;
