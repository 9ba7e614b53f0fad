import { GD } from '../../src/base/define/GD.ts';
import { numbers } from '../tables/DbConstNumber.ts';
import { HIGH_TIER } from '../tables/kit/gearIds.ts';
import { join } from './kit/compose.ts';
import type { Texts, Words } from './kit/texts.ts';
import { WORLDS } from './kit/worlds.ts';

const { ItemId } = GD;
/** The team level from which star guests come to the Taproom. */
const STAR_LEVEL = numbers.PUB_UP_LV;
type Item = readonly [name: Words, desc: Words];

const ITEMS: Readonly<Record<number, Item>> = {
  0: [
    ['Coins', '铜币', '銅幣'],
    [
      'Everybody takes them. Nobody asks where they have been.',
      '人人都收，没人问它去过哪里。',
      '人人都收，沒人問它去過哪裡。',
    ],
  ],
  1: [
    ['Diamonds', '露钻', '露鑽'],
    ['Morning dew that forgot to dry.', '忘了晒干的清晨露水。', '忘了曬乾的清晨露水。'],
  ],
  2: [
    ['Experience', '经验', '經驗'],
    ['Makes the whole team wiser. Cannot be lost.', '让整支队伍更懂事，丢也丢不掉。', '讓整支隊伍更懂事，丟也丟不掉。'],
  ],
  3: [
    ['Taproom Ticket', '酒馆券', '酒館券'],
    ['Brings new faces into the Taproom.', '给酒馆换一批新面孔。', '給酒館換一批新面孔。'],
  ],
  4: [
    ['Rosedrops', '玫瑰露', '玫瑰露'],
    [
      'Sweet and rare. Teaches the team new tricks.',
      '又甜又少见，能让队伍学会新本领。',
      '又甜又少見，能讓隊伍學會新本領。',
    ],
  ],
  5: [
    ['Pass Star', '季票星', '季票星'],
    ['Enough of them raise the Season Pass a level.', '攒够了，季票就升一级。', '存夠了，季票就升一級。'],
  ],
  6: [
    ['Notice Pin', '告示图钉', '告示圖釘'],
    ['Pins new bounties to the Notice Tree.', '在告示树上钉一批新悬赏。', '在告示樹上釘一批新懸賞。'],
  ],
  7: [
    ['Gloo Coin', '圆圆币', '圓圓幣'],
    ['Round, even for a coin.', '就算在钱币里，它也算圆的。', '就算在錢幣裡，它也算圓的。'],
  ],
  9: [
    ['Old Token', '旧代币', '舊代幣'],
    [
      'It opened something once. Nobody remembers what.',
      '以前能打开什么，没人记得了。',
      '以前能打開什麼，沒人記得了。',
    ],
  ],

  10: [
    ['Berries', '浆果', '漿果'],
    ['Heroes grow on them. So do stains.', '吃了会长大，也会弄脏衣服。', '吃了會長大，也會弄髒衣服。'],
  ],
  11: [
    ['Wood', '木头', '木頭'],
    ['For portals, houses and warm feet.', '开光门、盖房子、暖脚都用得上。', '開光門、蓋房子、暖腳都用得上。'],
  ],
  12: [
    ['Crystals', '水晶', '水晶'],
    [
      'They hum when you hold them. Good for talents and houses.',
      '握着会哼歌，学天赋和盖房都要它。',
      '握著會哼歌，學天賦和蓋房都要它。',
    ],
  ],
  13: [
    ['Ember Stone', '余烬石', '餘燼石'],
    ["Warms melee heroes' own weapons.", '能让近战英雄的专属武器更强。', '能讓近戰英雄的專屬武器更強。'],
  ],
  14: [
    ['Feather Stone', '羽毛石', '羽毛石'],
    ["Lightens ranged heroes' own weapons.", '能让远程英雄的专属武器更强。', '能讓遠程英雄的專屬武器更強。'],
  ],
  15: [
    ['Dream Stone', '梦石', '夢石'],
    ["Wakes up mages' own weapons.", '能让法师的专属武器更强。', '能讓法師的專屬武器更強。'],
  ],
  16: [
    ['Lucky Clover', '幸运草', '幸運草'],
    ["Helps when a hero's own weapon is upgraded.", '升级专属武器时更容易成功。', '升級專屬武器時更容易成功。'],
  ],
  17: [
    ["Smith's Seal", '铁匠印章', '鐵匠印章'],
    [
      "Pays for heroes' own weapons in the Weapon Cellar.",
      '在武器地窖里抽英雄的专属武器。',
      '在武器地窖裡抽英雄的專屬武器。',
    ],
  ],

  20: [
    ['Scrap', '零件', '零件'],
    ['The Forge can make almost anything from it.', '锻造屋几乎什么都能用它做。', '鍛造屋幾乎什麼都能用它做。'],
  ],
  21: [
    ['Thread', '棉线', '棉線'],
    [
      'Holds good gear together. Goes into the Forge.',
      '好装备全靠它连着，锻造时要用。',
      '好裝備全靠它連著，鍛造時要用。',
    ],
  ],
  22: [
    ['Star Metal', '星铁', '星鐵'],
    [
      'Landed politely from the sky. The Forge makes fine gear of it.',
      '从天上轻轻落下来，用来锻造好装备。',
      '從天上輕輕落下來，用來鍛造好裝備。',
    ],
  ],
  30: [
    ['Moon Dust', '月尘', '月塵'],
    ['For leaves and magic. Do not sneeze.', '用在叶片和魔法上，别打喷嚏。', '用在葉片和魔法上，別打噴嚏。'],
  ],
  31: [
    ['Amber', '琥珀', '琥珀'],
    [
      'Old sunshine in a lump. For leaves and magic.',
      '一块老阳光，用在叶片和魔法上。',
      '一塊老陽光，用在葉片和魔法上。',
    ],
  ],
  32: [
    ['Old Rune', '旧符石', '舊符石'],
    [
      'Nobody can read it. For fine leaves and magic.',
      '没人看得懂，用在好叶片和魔法上。',
      '沒人看得懂，用在好葉片和魔法上。',
    ],
  ],
  40: [
    ['Thunder Jar', '雷声罐', '雷聲罐'],
    ['Open it in a fight and cover your ears.', '战斗中打开它，记得捂住耳朵。', '戰鬥中打開它，記得摀住耳朵。'],
  ],
  41: [
    ['Wind Kite', '顺风筝', '順風箏'],
    ['Pulls the whole team along for a while.', '拉着整支队伍快跑一阵。', '拉著整支隊伍快跑一陣。'],
  ],
  42: [
    ['Soup Pot', '汤锅', '湯鍋'],
    [
      'Enough for everybody. Heals the team in a fight.',
      '人人有份，战斗中给全队恢复生命。',
      '人人有份，戰鬥中給全隊恢復生命。',
    ],
  ],

  50: [
    ['Vault Key', '宝库钥匙', '寶庫鑰匙'],
    ['Opens the Vault. New ones come every day.', '能进一次宝库，每天都有新的。', '能進一次寶庫，每天都有新的。'],
  ],
  51: [
    ['Watch Whistle', '守夜哨', '守夜哨'],
    ['Calls one Night Watch. New ones come every day.', '吹响一次守夜，每天都有新的。', '吹響一次守夜，每天都有新的。'],
  ],
  52: [
    ['Deep Lamp', '深洞灯', '深洞燈'],
    ['One more rich trip into the Deep.', '照亮深洞，多带一趟好东西回来。', '照亮深洞，多帶一趟好東西回來。'],
  ],
  53: [
    ['Boss Horn', '首领号角', '首領號角'],
    ['Tells the Boss of the Day that you are coming.', '告诉今日首领：你要来了。', '告訴今日首領：你要來了。'],
  ],
  55: [
    ['Echo', '回声', '回聲'],
    [
      'Left behind in the Deep. Turns into abilities there.',
      '留在深洞里的声音，可以换能力。',
      '留在深洞裡的聲音，可以換能力。',
    ],
  ],
  56: [
    ['Deep Pearl', '深洞珍珠', '深洞珍珠'],
    ['Buys rare things at the Pearl Exchange.', '在珍珠兑换处换稀罕东西。', '在珍珠兌換處換稀有的東西。'],
  ],
  57: [
    ['Echo Ticket', '回声券', '回聲券'],
    ['Draws an ability for a floor that you know.', '为走过的楼层再抽一个能力。', '為走過的樓層再抽一個能力。'],
  ],

  62: [
    ['Lantern Light', '灯笼光', '燈籠光'],
    ['Enough of it raises the Lantern Pass a level.', '攒够了，灯笼证就升一级。', '存夠了，燈籠證就升一級。'],
  ],
  63: [
    ['Season Pass', '季票', '季票'],
    ['The rewards of the Season Pass are yours.', '季票的奖励都归你了。', '季票的獎勵都歸你了。'],
  ],
  68: [
    ['Lantern Pass Plus', '进阶灯笼证', '進階燈籠證'],
    ['The Plus track of this month is yours.', '本月的进阶奖励归你了。', '本月的進階獎勵歸你了。'],
  ],
  69: [
    ['Lantern Pass Grand', '豪华灯笼证', '豪華燈籠證'],
    ['The Grand track of this month is yours.', '本月的豪华奖励归你了。', '本月的豪華獎勵歸你了。'],
  ],

  90: [
    ['Polish', '擦亮膏', '擦亮膏'],
    [
      `Rubs new lines into orange and red gear from level ${HIGH_TIER} on.`,
      `擦一擦，${HIGH_TIER}级起的橙色和红色装备会换个新属性。`,
      `擦一擦，${HIGH_TIER}級起的橙色和紅色裝備會換個新屬性。`,
    ],
  ],
  91: [
    ['Fine Polish', '高级擦亮膏', '高級擦亮膏'],
    [
      `Rubs better lines into orange and red gear from level ${HIGH_TIER} on.`,
      `更香，${HIGH_TIER}级起的橙色和红色装备会擦出更好的属性。`,
      `更香，${HIGH_TIER}級起的橙色和紅色裝備會擦出更好的屬性。`,
    ],
  ],
  92: [
    ['Safety Pin', '别针', '別針'],
    [
      'Keeps one line where it is while you polish.',
      '擦的时候，把一条属性别住不动。',
      '擦的時候，把一條屬性別住不動。',
    ],
  ],
  93: [
    ['Blessing', '祝福', '祝福'],
    [
      'Said softly over gear. The best lines listen.',
      '对着装备轻声念，最好的属性会听见。',
      '對著裝備輕聲唸，最好的屬性會聽見。',
    ],
  ],
  95: [
    ['Boss Trophy', '首领战利品', '首領戰利品'],
    [
      'The Boss of the Day pays for noise in these. Spend them at the Trophy Stall.',
      '今日首领付的吵闹费，可以拿去战利品小摊换东西。',
      '今日首領付的吵鬧費，可以拿去戰利品小攤換東西。',
    ],
  ],
  96: [
    ['Silver Bell', '银铃', '銀鈴'],
    [
      `Ring it for star guests in the Taproom, from team level ${STAR_LEVEL} on.`,
      `队伍${STAR_LEVEL}级起，在酒馆摇一摇，明星厅的朋友会抬头。`,
      `隊伍${STAR_LEVEL}級起，在酒館搖一搖，明星廳的朋友會抬頭。`,
    ],
  ],
  97: [
    ['Cheers', '干杯', '乾杯'],
    [
      'Every recruit earns some. Trade them for pieces.',
      '每次招募都会攒下，可以换碎光。',
      '每次招募都能存一些，可以換碎光。',
    ],
  ],
  98: [
    ['Balloon Ticket', '气球票', '氣球票'],
    [
      'Flies you anywhere on the map, even without a portal.',
      '没有光门，也能飞到地图上任何地方。',
      '沒有光門，也能飛到地圖上任何地方。',
    ],
  ],

  140: [
    ['Growth Fund Plus', '进阶成长基金', '進階成長基金'],
    ['The Plus track of the Growth Fund is yours.', '成长基金的进阶奖励归你了。', '成長基金的進階獎勵歸你了。'],
  ],
  141: [
    ['Growth Fund Grand', '豪华成长基金', '豪華成長基金'],
    ['The Grand track of the Growth Fund is yours.', '成长基金的豪华奖励归你了。', '成長基金的豪華獎勵歸你了。'],
  ],
  142: [
    ['Fund III', '基金三', '基金三'],
    ['A fund for later.', '以后再用的基金。', '以後再用的基金。'],
  ],
  143: [
    ['Fund IV', '基金四', '基金四'],
    ['A fund for even later.', '更久以后再用的基金。', '更久以後再用的基金。'],
  ],
  150: [
    ['Firecracker', '爆竹', '爆竹'],
    [
      'Foes carry them during the festival. Turns cards.',
      '节日里敌人会带着，用来翻牌。',
      '節日裡敵人會帶著，用來翻牌。',
    ],
  ],
  151: [
    ['Blossom', '花瓣', '花瓣'],
    [
      'Foes wear them during the festival. Turns cards.',
      '节日里敌人会戴着，用来翻牌。',
      '節日裡敵人會戴著，用來翻牌。',
    ],
  ],
  152: [
    ['Party Balloon', '派对气球', '派對氣球'],
    [
      'Foes hold them during the festival. Turns cards.',
      '节日里敌人会牵着，用来翻牌。',
      '節日裡敵人會牽著，用來翻牌。',
    ],
  ],
  153: [
    ['Rice Cake', '粽子', '粽子'],
    [
      'Foes hide them during the festival. Turns cards.',
      '节日里敌人会藏着，用来翻牌。',
      '節日裡敵人會藏著，用來翻牌。',
    ],
  ],
  170: [
    ['Taproom Fund Plus', '进阶酒馆基金', '進階酒館基金'],
    ['The Plus track of the Taproom Fund is yours.', '酒馆基金的进阶奖励归你了。', '酒館基金的進階獎勵歸你了。'],
  ],
  171: [
    ['Taproom Fund Grand', '豪华酒馆基金', '豪華酒館基金'],
    ['The Grand track of the Taproom Fund is yours.', '酒馆基金的豪华奖励归你了。', '酒館基金的豪華獎勵歸你了。'],
  ],

  180: [
    ['Gear', '装备', '裝備'],
    ['Something to hold and something to wear.', '一件拿在手里，一件戴在身上。', '一件拿在手裡，一件戴在身上。'],
  ],
  181: [
    ['Leaf', '叶片', '葉片'],
    [
      'Grows on the Leaf Tree and warms the whole team.',
      '长在叶子树上，让全队都暖和。',
      '長在葉子樹上，讓全隊都暖和。',
    ],
  ],
  182: [
    ['Blossom Leaf', '花叶', '花葉'],
    ['Blooms on the Leaf Tree once in a while.', '叶子树偶尔才开一次。', '葉子樹偶爾才開一次。'],
  ],
  183: [
    ['Fruit', '果实', '果實'],
    ['Teaches one hero to be better at one thing.', '让一位英雄把一件事做得更好。', '讓一位英雄把一件事做得更好。'],
  ],
  184: [
    ['Relic Part', '遗物配件', '遺物配件'],
    ['Wakes up a relic once all its parts are there.', '配件凑齐了，遗物就会醒来。', '配件湊齊了，遺物就會醒來。'],
  ],
  185: [
    ['Burrow Map', '地洞地图', '地洞地圖'],
    [
      'Shows the way into a burrow and, with luck, out.',
      '告诉你怎么进地洞，顺利的话也能出来。',
      '告訴你怎麼進地洞，順利的話也能出來。',
    ],
  ],

  200: [
    ['Coin Sack', '钱袋', '錢袋'],
    ['Somebody counted them once and fell asleep.', '有人数过一次，数着数着睡着了。', '有人數過一次，數著數著睡著了。'],
  ],
  201: [
    ['Berry Basket', '浆果篮', '漿果籃'],
    ['Nearly full. Do not ask the carrier.', '差不多是满的，别问送来的人。', '差不多是滿的，別問送來的人。'],
  ],
  202: [
    ["Tinker's Box", '扳手工具箱', '扳手工具箱'],
    ['Scrap, sorted by how interesting it is.', '里面的零件按有趣程度排好了。', '裡面的零件按有趣程度排好了。'],
  ],
  210: [
    ['Friend Box I', '朋友盒一', '朋友盒一'],
    ['Choose a blue hero and get pieces.', '选一位蓝色英雄，获得碎光。', '選一位藍色英雄，獲得碎光。'],
  ],
  211: [
    ['Friend Box II', '朋友盒二', '朋友盒二'],
    ['Choose a purple hero and get pieces.', '选一位紫色英雄，获得碎光。', '選一位紫色英雄，獲得碎光。'],
  ],
  212: [
    ['Friend Box III', '朋友盒三', '朋友盒三'],
    ['Choose an orange hero and get pieces.', '选一位橙色英雄，获得碎光。', '選一位橙色英雄，獲得碎光。'],
  ],
  220: [
    ['Picnic Basket', '野餐篮', '野餐籃'],
    ['Take one thing from each layer. One basket a day.', '每层拿一样，一天只开一篮。', '每層拿一樣，一天只開一籃。'],
  ],

  1010: [
    ['Coin Map', '铜币图', '銅幣圖'],
    [
      'Use it at the Burrow Door. Leads to coins and berries.',
      '在地洞门使用，通往装满铜币和浆果的地洞。',
      '在地洞門使用，通往裝滿銅幣和漿果的地洞。',
    ],
  ],
  1011: [
    ['Gear Map', '装备图', '裝備圖'],
    [
      'Use it at the Burrow Door. Leads to where gear gets lost.',
      '在地洞门使用，通往装备常常走丢的地洞。',
      '在地洞門使用，通往裝備常常走丟的地洞。',
    ],
  ],
  1012: [
    ['Glitter Map', '闪光图', '閃光圖'],
    [
      'Use it at the Burrow Door. Leads to leaves and bits of magic.',
      '在地洞门使用，通往藏着叶片和魔法材料的地洞。',
      '在地洞門使用，通往藏著葉片和魔法材料的地洞。',
    ],
  ],
  1013: [
    ['Friend Map', '朋友图', '朋友圖'],
    [
      'Use it at the Burrow Door. Leads to where somebody waits.',
      '在地洞门使用，通往有人在等你的地洞。',
      '在地洞門使用，通往有人在等你的地洞。',
    ],
  ],
};

/** The same burrows, further down. */
const deepMaps = Object.fromEntries(
  [0, 1, 2, 3].map((kind): [number, Item] => {
    const [name] = ITEMS[ItemId.RandomMaze0 + kind];
    const desc: Words = [
      'The same way, only further down. Braver foes, better finds.',
      '同一条路，只是更深：敌人更凶，东西更好。',
      '同一條路，只是更深：敵人更兇，東西更好。',
    ];
    return [ItemId.RandomRankMaze0 + kind, [join(['Deep', '深层', '深層'], name), desc]];
  }),
);

/** What each world beyond Hearthwold leaves behind. */
const fromWorlds = Object.fromEntries(
  WORLDS.slice(1).flatMap((world, index): [number, Item][] => [
    [
      ItemId.RelicRes + index,
      [
        join(world, ['Shard', '焰片', '焰片']),
        [
          'A splinter of its lost flame. For relic parts.',
          '丢失火焰的碎片，用来做遗物配件。',
          '丟失火焰的碎片，用來做遺物配件。',
        ],
      ],
    ],
    [
      ItemId.RelicUpRes + index,
      [
        join(world, ['Glow', '微光', '微光']),
        [
          'A little evening light from there. Raises a relic.',
          '从那里带回的一点晚霞，能升级遗物。',
          '從那裡帶回的一點晚霞，能升級遺物。',
        ],
      ],
    ],
  ]),
);

const all: typeof ITEMS = { ...ITEMS, ...deepMaps, ...fromWorlds };

export default {
  ...Object.fromEntries(
    Object.entries(all).flatMap(([id, [name, desc]]) => [
      [`item_name_${id}`, name],
      [`item_desc_${id}`, desc],
    ]),
  ),

  time_name_0: ['Quiet Time', '清静时光', '清靜時光'],
  time_desc_0: ['All ad rewards, without the ads.', '不看广告，奖励照样拿。', '不看廣告，獎勵照樣拿。'],
} satisfies Texts;
