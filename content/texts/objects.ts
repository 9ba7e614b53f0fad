import { PLACES } from './kit/places.ts';
import type { Texts, Words } from './kit/texts.ts';

/** The portals of Hearthwold that main tasks ask for, and the maps behind them. */
const WAYS: Readonly<Record<number, number>> = { 0: 1, 1: 2, 2: 3, 3: 4, 4: 11, 5: 12, 6: 13, 7: 14, 12: 10 };
const openTheWay = ([english, simplified, traditional]: Words): Words => [
  `Open the portal to ${english}`,
  `打开通往${simplified}的光门`,
  `打開通往${traditional}的光門`,
];

/** What stands on the maps, and what tasks ask to do with it. */
export default {
  ia_name_0: ['Portal', '光门', '光門'],
  ia_name_home: ['Home Gate', '回家门', '回家門'],
  ia_name_worlds: ['World Portal', '世界光门', '世界光門'],
  ia_name_post: ['Expedition Post', '远征驿站', '遠征驛站'],
  ia_name_burrow: ['Burrow', '地洞', '地洞'],
  ia_name_chest: ['Chest', '宝箱', '寶箱'],
  ia_name_gate: ['Pocket Gate', '回城门', '回城門'],
  ia_name_jar: ['Jam Jar', '果酱罐', '果醬罐'],
  ia_name_lantern: ['Old Lantern', '旧灯笼', '舊燈籠'],
  lb_ia_level: ['Level %d', '%d级', '%d級'],
  lb_ia_tasks: ['Main tasks left: %d', '还差%d个主线任务', '還差%d個主線任務'],
  btn_ia_put: ['Give', '投入', '投入'],
  btn_ia_enter: ['Enter', '进入', '進入'],
  btn_ia_open: ['Open', '打开', '打開'],
  btn_ia_visit: ['Visit', '去看看', '去看看'],

  ia_name_2400: ['Sky Gate', '天空门', '天空門'],
  ia_name_2401: ['Story Oak', '故事橡树', '故事橡樹'],
  ia_name_2402: ['Taproom', '酒馆', '酒館'],
  ia_name_2403: ['Task Board', '任务板', '任務板'],
  ia_name_2404: ['Burrow Door', '地洞门', '地洞門'],
  ia_name_2405: ['Pantry', '储藏室', '儲藏室'],
  ia_name_2406: ['Forge', '锻造屋', '鍛造屋'],
  ia_name_2407: ['Challenge Hall', '挑战大厅', '挑戰大廳'],
  ia_name_2408: ['Leaf Tree', '叶子树', '葉子樹'],
  ia_name_2409: ['Magic Workshop', '魔法工坊', '魔法工坊'],
  ia_name_2410: ['Notice Tree', '告示树', '告示樹'],
  ia_name_2411: ['Woodcutter', '伐木屋', '伐木屋'],
  ia_name_2412: ['Crystal Cave', '水晶洞', '水晶洞'],
  ia_name_2413: ['Mint', '铸币坊', '鑄幣坊'],
  ia_name_2415: ['Training Pond', '训练池', '訓練池'],
  ia_name_2416: ['Balloon Dock', '气球码头', '氣球碼頭'],

  ...Object.fromEntries(Object.entries(WAYS).map(([id, place]) => [`ia_task_desc_${id}`, openTheWay(PLACES[place])])),
  ia_task_desc_2303: ['Open the Home Gate', '打开回家门', '打開回家門'],
  ia_task_desc_2400: ['Open the Sky Gate', '打开天空门', '打開天空門'],
  ia_task_desc_2401: ['Light the Story Oak', '点亮故事橡树', '點亮故事橡樹'],
  ia_task_desc_2402: ['Light the Taproom', '点亮酒馆', '點亮酒館'],
  ia_task_desc_2403: ['Put up the Task Board', '立起任务板', '立起任務板'],
  ia_task_desc_2404: ['Open the Burrow Door', '打开地洞门', '打開地洞門'],
  ia_task_desc_2405: ['Light the Pantry', '点亮储藏室', '點亮儲藏室'],
  ia_task_desc_2406: ['Light the Forge', '点亮锻造屋', '點亮鍛造屋'],
  ia_task_desc_2407: ['Open the Challenge Hall', '打开挑战大厅', '打開挑戰大廳'],
  ia_task_desc_2408: ['Water the Leaf Tree', '给叶子树浇水', '給葉子樹澆水'],
  ia_task_desc_2409: ['Light the Magic Workshop', '点亮魔法工坊', '點亮魔法工坊'],
  ia_task_desc_2411: ['Hire the Woodcutter', '请来伐木工', '請來伐木工'],
  ia_task_desc_2412: ['Light the Crystal Cave', '点亮水晶洞', '點亮水晶洞'],
  ia_task_desc_2415: ['Fill the Training Pond', '给训练池放水', '給訓練池放水'],
  ia_action_build: ['Build the {#ia_name}', '建好{#ia_name}', '建好{#ia_name}'],
} satisfies Texts;
