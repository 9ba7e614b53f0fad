import { GLOOBS } from '../art/rigs.ts';
import heroSkills from './heroSkills.ts';
import { join, withEnd } from './kit/compose.ts';
import type { Texts, Words } from './kit/texts.ts';

/** Every thing comes back in a better state. */
const STATES: readonly Words[] = [
  ['Old', '旧', '舊'],
  ['Trusty', '可靠', '可靠'],
  ['Moonlit', '月光', '月光'],
];

/** Weapons and charms of each class, in the order in which they come. */
const THINGS: readonly (readonly (readonly Words[])[])[] = [
  [
    [
      ['Ladle', '汤勺', '湯勺'],
      ['Log', '木盾', '木盾'],
      ['Mitts', '拳套', '拳套'],
      ['Wrench', '扳手', '扳手'],
    ],
    [
      ['Scarf', '围巾', '圍巾'],
      ['Boots', '靴子', '靴子'],
      ['Gloves', '手套', '手套'],
      ['Helmet', '头盔', '頭盔'],
    ],
  ],
  [
    [
      ['Sling', '弹弓', '彈弓'],
      ['Pan', '爆米花锅', '爆米花鍋'],
      ['Pipe', '芦笛', '蘆笛'],
      ['Rocket', '烟花筒', '煙火筒'],
    ],
    [
      ['Ring', '戒指', '戒指'],
      ['Socks', '袜子', '襪子'],
      ['Goggles', '护目镜', '護目鏡'],
      ['Backpack', '背包', '背包'],
    ],
  ],
  [
    [
      ['Wool Rod', '毛线杖', '毛線杖'],
      ['Kettle', '水壶', '水壺'],
      ['Needles', '织针', '織針'],
      ['Twig', '树枝', '樹枝'],
    ],
    [
      ['Beads', '串珠', '串珠'],
      ['Chime', '铃铛', '鈴鐺'],
      ['Top Hat', '礼帽', '禮帽'],
      ['Crown', '王冠', '王冠'],
    ],
  ],
];

const names = THINGS.flatMap((slots, job) =>
  slots.flatMap((things, slot) =>
    things.flatMap((thing, index) =>
      STATES.map((state, time): [string, Words] => [`eqp_name_${job}_${slot}_${index}_${time}`, join(state, thing)]),
    ),
  ),
);

/** The names of skills. A new hero may still lack them; the check of the tables then asks for them. */
const skills: Partial<Texts> = heroSkills;

/** A fruit adds a star to the second skill of its hero. */
const fruits = Object.entries(GLOOBS).flatMap(([model, { id }]): [string, Words][] => {
  const skill = skills[`sk_name_${model}_2`];
  return skill ? [[`pro_desc_17_${id}_1`, withEnd(skill, ' +1★')]] : [];
});

export default {
  ...Object.fromEntries([...names, ...fruits]),
  eqp_name_own: ['Thing from Home', '家里带的', '家裡帶的'],

  tree_name_0: ['Mint Leaf', '薄荷叶', '薄荷葉'],
  tree_name_1: ['Wind Leaf', '随风叶', '隨風葉'],
  tree_name_2: ['Maple Leaf', '红枫叶', '紅楓葉'],
  tree_name_3: ['Clover Leaf', '三叶草', '三葉草'],
  tree_name_4: ['First Leaf', '嫩芽叶', '嫩芽葉'],
  tree_name_5: ['Window Leaf', '窗台叶', '窗台葉'],
  tree_name_6: ['Blossom Leaf', '花叶', '花葉'],

  fruit_name_marrow: ['Melon', '甜瓜', '甜瓜'],
  fruit_name_pip: ['Cherries', '樱桃', '櫻桃'],
  fruit_name_burdock: ['Chestnut', '栗子', '栗子'],
  fruit_name_mossy: ['Avocado', '牛油果', '酪梨'],
  fruit_name_tinker: ['Lemon', '柠檬', '檸檬'],
  fruit_name_boltbun: ['Grapes', '葡萄', '葡萄'],
  fruit_name_captain_cork: ['Coconut', '椰子', '椰子'],
  fruit_name_tilly: ['Pear', '梨子', '梨子'],
  fruit_name_wick: ['Hot Pepper', '辣椒', '辣椒'],
  fruit_name_old_bell: ['Bell Pepper', '灯笼椒', '甜椒'],
  fruit_name_fen: ['Pea Pod', '豌豆荚', '豌豆莢'],
  fruit_name_plover: ['Olive', '橄榄', '橄欖'],
  fruit_name_heron: ['Lime', '青柠', '萊姆'],
  fruit_name_sir_crumb: ['Tomato', '番茄', '番茄'],
  fruit_name_popper: ['Corn', '玉米', '玉米'],
  fruit_name_fuse: ['Strawberry', '草莓', '草莓'],
  fruit_name_pockets: ['Peanuts', '花生', '花生'],
  fruit_name_dewey: ['Green Apple', '青苹果', '青蘋果'],
  fruit_name_nan_ember: ['Red Apple', '红苹果', '紅蘋果'],
  fruit_name_lullaby: ['Banana', '香蕉', '香蕉'],
  fruit_name_sprout: ['Carrot', '胡萝卜', '胡蘿蔔'],
  fruit_name_tansy: ['Mango', '芒果', '芒果'],
  fruit_name_mirelle: ['Watermelon', '西瓜', '西瓜'],
  fruit_name_thistle_rex: ['Pineapple', '菠萝', '鳳梨'],
  fruit_name_static: ['Kiwi', '毛毛果', '毛毛果'],
  fruit_name_prism: ['Tangerine', '橘子', '橘子'],
  fruit_name_professor_hum: ['Eggplant', '茄子', '茄子'],
  fruit_name_aurora: ['Peach', '桃子', '桃子'],

  // Exclusive weapons: what each hero brought along.
  ex_name_rolling_pin: ['Rolling Pin', '擀面杖', '擀麵棍'],
  ex_name_spring_boots: ['Spring Boots', '弹簧靴', '彈簧靴'],
  ex_name_cork_sabre: ['Cork Sabre', '软木弯刀', '軟木彎刀'],
  ex_name_butter_lance: ['Butter Lance', '黄油长枪', '奶油長槍'],
  ex_name_thistle_mace: ['Thistle Mace', '蓟花锤', '薊花錘'],
  ex_name_taper_bow: ['Taper Bow', '细烛弓', '細燭弓'],
  ex_name_bell_cannon: ['Bell Cannon', '铃铛炮', '鈴鐺砲'],
  ex_name_skipping_stones: ['Skipping Stones', '水漂石', '水漂石'],
  ex_name_long_bow: ['Long Bow', '长长弓', '長長弓'],
  ex_name_seeker_box: ['Seeker Box', '寻路盒', '尋路盒'],
  ex_name_night_cap_wand: ['Nightcap Wand', '睡帽杖', '睡帽杖'],
  ex_name_honey_dipper: ['Honey Dipper', '蜂蜜棒', '蜂蜜棒'],
  ex_name_mirror_shard: ['Mirror Shard', '镜子碎片', '鏡子碎片'],
  ex_name_glass_top: ['Glass Top', '玻璃陀螺', '玻璃陀螺'],
  ex_name_tuning_fork: ['Tuning Fork', '音叉', '音叉'],
  ex_name_dawn_ribbon: ['Dawn Ribbon', '晨光丝带', '晨光絲帶'],

  ex_prop_0: ['Sharp Edge', '磨利', '磨利'],
  ex_prop_1: ['Good Grip', '握稳', '握穩'],
  ex_prop_2: ['Keen Eye', '眼尖', '眼尖'],
  ex_prop_3: ['Heavy Hand', '手重', '手重'],
  ex_prop_4: ['Light Touch', '手快', '手快'],
  ex_prop_5: ['Big Nerve', '胆大', '膽大'],
  ex_prop_6: ['Thick Skin', '皮厚', '皮厚'],
  ex_prop_7: ['Small Sips', '小口喝', '小口喝'],

  ex_skill_attack: ['Fresh Polish', '擦得发亮', '擦得發亮'],
  ex_skill_hp: ['Soft Padding', '软软衬垫', '軟軟襯墊'],
  ex_skill_plain: ['Second Nature', '得心应手', '得心應手'],
  ex_desc_1: ['This skill hits harder.', '这个技能伤害更高。', '這個技能傷害更高。'],
  ex_desc_2: ['This skill is ready sooner.', '这个技能冷却更快。', '這個技能冷卻更快。'],
  ex_desc_0_hit: ['Plain attacks hit harder.', '普通攻击伤害更高。', '普通攻擊傷害更高。'],
  ex_desc_0_more: ['Plain attacks fire one shot more.', '普通攻击多射一发。', '普通攻擊多射一發。'],
  ex_desc_0_twice: ['Plain attacks strike twice.', '普通攻击会连打两下。', '普通攻擊會連打兩下。'],
} satisfies Texts;
