import type { Texts } from './kit/texts.ts';

/** Foes: a thing and its temper. */
export default {
  // Hearthwold
  emy_name_1: ['Puffcap', '气鼓菇', '氣鼓菇'],
  emy_name_2: ['Spitnettle', '吐刺荨', '吐刺蕁'],
  emy_name_3: ['Stumpling', '闷树墩', '悶樹墩'],
  emy_name_11: ['Bramble Ram', '荆棘羊', '荊棘羊'],
  emy_name_21: ['Stumpjaw', '大嘴树桩', '大嘴樹樁'],
  emy_name_22: ['Gloomcap', '阴沉菇王', '陰沉菇王'],
  boss_name_0: ['Gloomcap', '阴沉菇王', '陰沉菇王'],
  // Saltwhistle
  emy_name_101: ['Clackshell', '咔嗒贝', '喀嗒貝'],
  emy_name_102: ['Brine Spout', '咸水喷喷', '鹹水噴噴'],
  emy_name_103: ['Gullet', '贪嘴鸥', '貪嘴鷗'],
  emy_name_111: ['Anchor Crab', '船锚蟹', '船錨蟹'],
  emy_name_121: ['Old Barnabarge', '老驳船爷', '老駁船爺'],
  // Emberden
  emy_name_201: ['Kilnling', '小窑怪', '小窯怪'],
  emy_name_202: ['Cinder Moth', '煤灰蛾', '煤灰蛾'],
  emy_name_203: ['Brickback', '砖背龟', '磚背龜'],
  emy_name_211: ['Bellows Ox', '风箱牛', '風箱牛'],
  emy_name_221: ['Madame Crucible', '坩埚夫人', '坩堝夫人'],
  // Frostplum
  emy_name_301: ['Icicling', '冰溜子', '小冰柱'],
  emy_name_302: ['Plum Roller', '滚滚梅', '滾滾梅'],
  emy_name_303: ['Mitten', '单只手套', '單隻手套'],
  emy_name_311: ['Snow Cone Knight', '刨冰骑士', '刨冰騎士'],
  emy_name_321: ['The Cold Spoon', '冷冰勺', '冷冰勺'],
  // Tumblesand
  emy_name_401: ['Sandpurse', '沙钱袋', '沙錢袋'],
  emy_name_402: ['Cactus Choir', '仙人掌团', '仙人掌團'],
  emy_name_403: ['Dustkin', '灰扑扑', '灰撲撲'],
  emy_name_411: ['Hourglass Guard', '沙漏卫士', '沙漏衛士'],
  emy_name_421: ['The Napping Dune', '打盹沙丘', '打盹沙丘'],
  // Mirrormere
  emy_name_501: ['Ripplet', '小波纹', '小波紋'],
  emy_name_502: ['Echo Carp', '回声鲤', '回聲鯉'],
  emy_name_503: ['Twinling', '双双影', '雙雙影'],
  emy_name_511: ['Lily Warden', '睡莲守卫', '睡蓮守衛'],
  emy_name_521: ['Lady Undertow', '暗流夫人', '暗流夫人'],
  // Cogwick
  emy_name_601: ['Ticklet', '滴答虫', '滴答蟲'],
  emy_name_602: ['Spring Mouse', '弹簧鼠', '彈簧鼠'],
  emy_name_603: ['Gear Snail', '齿轮蜗牛', '齒輪蝸牛'],
  emy_name_611: ['Cuckoo Sergeant', '布谷中士', '布穀中士'],
  emy_name_621: ['Grandfather Late', '迟到钟爷', '遲到鐘爺'],
  // Fizzbog
  emy_name_701: ['Bubbler', '咕嘟泡', '咕嘟泡'],
  emy_name_702: ['Slurp', '吸溜怪', '吸溜怪'],
  emy_name_703: ['Corkfly', '瓶塞蝇', '瓶塞蠅'],
  emy_name_711: ['Bottle Baron', '瓶子男爵', '瓶子男爵'],
  emy_name_721: ['Queen Fizzabel', '气泡女王', '氣泡女王'],
  // Nightpetal
  emy_name_801: ['Dozebud', '瞌睡苞', '瞌睡苞'],
  emy_name_802: ['Moth Scout', '夜蛾哨兵', '夜蛾哨兵'],
  emy_name_803: ['Thornkit', '小刺狐', '小刺狐'],
  emy_name_811: ['Poppy Golem', '花田石偶', '花田石偶'],
  emy_name_821: ['The Yawning Rose', '哈欠玫瑰', '哈欠玫瑰'],
  // Stormloft
  emy_name_901: ['Puffling', '云团团', '雲團團'],
  emy_name_902: ['Spark Kite', '电火鸢', '電火鳶'],
  emy_name_903: ['Hailbag', '冰雹袋', '冰雹袋'],
  emy_name_911: ['Thunder Drum', '雷公鼓', '雷公鼓'],
  emy_name_921: ['Sir Nimbus', '乌云爵士', '烏雲爵士'],
  // Hollow Star
  emy_name_1001: ['Glimmer', '碎闪闪', '碎閃閃'],
  emy_name_1002: ['Dark Lamp', '黑灯', '黑燈'],
  emy_name_1003: ['Quiet One', '不吭声', '不吭聲'],
  emy_name_1011: ['Star Porter', '搬星工', '搬星工'],
  emy_name_1021: ['The Hush', '静悄悄', '靜悄悄'],

  // Those who carry what burrows are rich in.
  emy_name_70: ['Coin Porter', '搬币工', '搬幣工'],
  emy_name_71: ['Gear Porter', '搬货工', '搬貨工'],
  emy_name_72: ['Glitter Porter', '搬宝工', '搬寶工'],
  emy_name_73: ['Friend Porter', '带客工', '帶客工'],

  // Gloobs whose light was borrowed.
  emy_name_60: ['Shadow Pip', '影子小灯', '影子小燈'],
  emy_name_61: ['Shadow Fen', '影子芦芦', '影子蘆蘆'],
  emy_name_62: ['Shadow Dewey', '影子阿露', '影子阿露'],
} satisfies Texts;
