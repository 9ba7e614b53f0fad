import type { Words } from './texts.ts';

/** Places on the map, by their number. */
export const PLACES: Readonly<Record<number, Words>> = {
  1000: ['Wickhaven', '灯芯镇', '燈芯鎮'],
  990: ['Dewdrop Dell', '露珠谷', '露珠谷'],
  991: ['Wicket Lane', '小门巷', '小門巷'],
  899: ['Chalk Floor', '粉笔地板', '粉筆地板'],
  // Hearthwold
  0: ['Lampfoot Meadow', '灯脚草甸', '燈腳草甸'],
  1: ['Puddle Lane', '水洼小巷', '水窪小巷'],
  2: ['Mushroom Steps', '蘑菇台阶', '蘑菇台階'],
  3: ['Old Orchard', '老果园', '老果園'],
  4: ['Stump Hollow', '树桩洼地', '樹樁窪地'],
  10: ['Candlewood', '蜡烛林', '蠟燭林'],
  11: ['Beetle Bridge', '甲虫桥', '甲蟲橋'],
  12: ['Quiet Quarry', '悄悄采石场', '悄悄採石場'],
  13: ['Thorn Garden', '荆棘花园', '荊棘花園'],
  14: ['Moss Throne', '苔藓王座', '苔蘚王座'],
  // Saltwhistle
  210: ['Driftwood Landing', '浮木渡口', '浮木渡口'],
  211: ['Whistling Arches', '吹哨石拱', '吹哨石拱'],
  212: ['Tidepool Maze', '潮池迷宫', '潮池迷宮'],
  213: ["Barnabarge's Wreck", '老驳船残骸', '老駁船殘骸'],
  // Emberden
  220: ['Warm Doorstep', '暖暖门阶', '暖暖門階'],
  221: ["Potters' Row", '陶匠街', '陶匠街'],
  222: ['Cinder Stairs', '煤渣楼梯', '煤渣樓梯'],
  223: ['The Big Kiln', '大窑炉', '大窯爐'],
  // Frostplum
  230: ['Frost Gate', '结霜门', '結霜門'],
  231: ['Plum Terraces', '梅子梯田', '梅子梯田'],
  232: ['Skating Mirror', '溜冰镜面', '溜冰鏡面'],
  233: ['Spoon Hall', '勺子大厅', '勺子大廳'],
  // Tumblesand
  240: ['Sandal Gate', '凉鞋门', '涼鞋門'],
  241: ['Humming Dunes', '哼歌沙丘', '哼歌沙丘'],
  242: ['Cactus Stalls', '仙人掌集市', '仙人掌集市'],
  243: ['Napping Basin', '打盹沙盆', '打盹沙盆'],
  // Mirrormere
  250: ['Ripple Landing', '涟漪渡口', '漣漪渡口'],
  251: ['Echo Shallows', '回声浅滩', '回聲淺灘'],
  252: ['Lily Ladder', '睡莲梯子', '睡蓮梯子'],
  253: ["Undertow's Parlour", '暗流客厅', '暗流客廳'],
  // Cogwick
  260: ['Ticket Gate', '检票口', '驗票口'],
  261: ['Ticking Alley', '滴答小巷', '滴答小巷'],
  262: ['Spring Attic', '弹簧阁楼', '彈簧閣樓'],
  263: ["Grandfather's Case", '钟爷的柜子', '鐘爺的櫃子'],
  // Fizzbog
  270: ['Cork Landing', '瓶塞渡口', '瓶塞渡口'],
  271: ['Bubble Row', '泡泡街', '泡泡街'],
  272: ['Straw Maze', '吸管迷宫', '吸管迷宮'],
  273: ["Fizzabel's Glass", '女王的杯子', '女王的杯子'],
  // Nightpetal
  280: ['Dusk Gate', '黄昏门', '黃昏門'],
  281: ['Moth Walk', '夜蛾小路', '夜蛾小路'],
  282: ['Poppy Terraces', '虞美人花田', '虞美人花田'],
  283: ['The Unmade Bed', '没铺的床', '沒鋪的床'],
  // Stormloft
  290: ['Feather Landing', '羽毛渡口', '羽毛渡口'],
  291: ['Kite Lane', '风筝小巷', '風箏小巷'],
  292: ['Hail Attic', '冰雹阁楼', '冰雹閣樓'],
  293: ["Sir Nimbus's Seat", '乌云沙发', '烏雲沙發'],
  // Hollow Star
  300: ['Splinter Gate', '碎片门', '碎片門'],
  301: ['Glimmer Row', '闪闪街', '閃閃街'],
  302: ['Lamp Shelf', '旧灯架子', '舊燈架子'],
  303: ['The Quiet Middle', '静悄悄中心', '靜悄悄中心'],
};
