import { LEVELS } from '../tables/kit/heroSkillRows.ts';
import { HERO_SKILLS } from '../tables/kit/heroSkills.ts';
import type { Texts, Words } from './kit/texts.ts';

/** What the second or the third star of a skill brings, compared with the first. */
function starTexts(star: number): [key: string, words: Words][] {
  const gain = `${Math.round(100 * (LEVELS[star - 1] - 1))}%`;
  return [
    [`sk_up_hit_${star}`, [`Deals ${gain} more damage.`, `伤害提高${gain}。`, `傷害提高${gain}。`]],
    [`sk_up_heal_${star}`, [`Heals ${gain} more.`, `治疗提高${gain}。`, `治療提高${gain}。`]],
    [`sk_up_soon_${star}`, [`Recharges ${gain} faster.`, `冷却速度提高${gain}。`, `冷卻速度提高${gain}。`]],
  ];
}

/** How many of the team the second skill of a hero reaches. */
const reach = (hero: keyof typeof HERO_SKILLS) => HERO_SKILLS[hero][1].bltNum;

export default {
  sk_name_marrow_1: ['Dough Roll', '滚面团', '滾麵糰'],
  sk_desc_marrow_1: [
    'A ball of dough rolls through foes and stuns them.',
    '面团一路滚过去，压晕沿途的敌人。',
    '麵糰一路滾過去，壓暈沿途的敵人。',
  ],
  sk_name_marrow_2: ['Group Hug', '大抱抱', '大抱抱'],
  sk_desc_marrow_2: [
    `Hugs up to ${reach('marrow')} heroes. The hug is a shield.`,
    `抱抱最多${reach('marrow')}位伙伴，这个拥抱就是护盾。`,
    `抱抱最多${reach('marrow')}位夥伴，這個擁抱就是護盾。`,
  ],

  sk_name_pip_1: ['Ladle Spin', '抡汤勺', '揮湯勺'],
  sk_desc_pip_1: ['Swings the ladle at everybody around.', '抡起汤勺，打中身边的敌人。', '揮起湯勺，打中身邊的敵人。'],
  sk_name_pip_2: ['Warm Soup', '热汤', '熱湯'],
  sk_desc_pip_2: [
    'Heals those who are hurt most.',
    '先给伤得最重的伙伴盛汤，恢复生命。',
    '先給傷得最重的夥伴盛湯，恢復生命。',
  ],

  sk_name_burdock_1: ['Burr Jab', '苍耳拳', '蒼耳拳'],
  sk_desc_burdock_1: [
    'Quick jabs that leave poisonous burrs.',
    '一连串快拳，留下带毒的刺果。',
    '一連串快拳，留下帶毒的刺果。',
  ],
  sk_name_burdock_2: ['Bramble Coat', '荆棘外套', '荊棘外套'],
  sk_desc_burdock_2: [
    'Burrs circle him and hit whoever comes near.',
    '刺果绕着身体飞，谁靠近就扎谁。',
    '刺果繞著身體飛，誰靠近就扎誰。',
  ],

  sk_name_mossy_1: ['Log Drop', '砸木头', '砸木頭'],
  sk_desc_mossy_1: [
    'Throws a log that stuns foes where it lands.',
    '扔出一根木头，砸晕落点的敌人。',
    '扔出一根木頭，砸暈落點的敵人。',
  ],
  sk_name_mossy_2: ['Moss Nap', '苔藓盹', '苔蘚盹'],
  sk_desc_mossy_2: [
    `A short nap: up to ${reach('mossy')} heroes mend, and Mossy gets sturdier.`,
    `打个盹，最多${reach('mossy')}位伙伴慢慢恢复，自己更结实。`,
    `打個盹，最多${reach('mossy')}位夥伴慢慢恢復，自己更結實。`,
  ],

  sk_name_tinker_1: ['Loose Bolt', '松螺栓', '鬆螺栓'],
  sk_desc_tinker_1: [
    'A bolt flies out and back and hits on both ways.',
    '螺栓飞出去又飞回来，来回都能打中。',
    '螺栓飛出去又飛回來，來回都能打中。',
  ],
  sk_name_tinker_2: ['Tin Guard', '铁皮卫兵', '鐵皮衛兵'],
  sk_desc_tinker_2: [
    'Builds a tin turret that helps for a while.',
    '搭一座铁皮炮台，帮忙守一会儿。',
    '搭一座鐵皮砲台，幫忙守一會兒。',
  ],

  sk_name_boltbun_1: ['Spring Kick', '弹簧踢', '彈簧踢'],
  sk_desc_boltbun_1: [
    'Leaps at foes and kicks them into the air. Each hit winds the spring.',
    '跃上去把敌人踢飞，每踢中一个，发条就更紧。',
    '躍上去把敵人踢飛，每踢中一個，發條就更緊。',
  ],
  sk_name_boltbun_2: ['Overwind', '上紧发条', '上緊發條'],
  sk_desc_boltbun_2: [
    'Spins into everybody around, then is bigger and faster for a while.',
    '转着圈撞开敌人，之后一阵子变大变快。',
    '轉著圈撞開敵人，之後一陣子變大變快。',
  ],

  sk_name_captain_cork_1: ['Cork Volley', '软木齐射', '軟木齊射'],
  sk_desc_captain_cork_1: [
    'A fan of corks that pass through foes.',
    '一排软木塞散开射出，能穿过敌人。',
    '一排軟木塞散開射出，能穿過敵人。',
  ],
  sk_name_captain_cork_2: ['Broadside', '侧舷开炮', '側舷開砲'],
  sk_desc_captain_cork_2: [
    'A cannonball for each foe. Whoever is hit flies.',
    '一人一发炮弹，打中就飞起来。',
    '一人一發砲彈，打中就飛起來。',
  ],

  sk_name_sir_crumb_1: ['Toast Charge', '吐司冲锋', '吐司衝鋒'],
  sk_desc_sir_crumb_1: [
    'Charges with flying crumbs. Foes crack and take more damage.',
    '带着碎屑冲过去，敌人外壳开裂，更易受伤。',
    '帶著碎屑衝過去，敵人外殼開裂，更易受傷。',
  ],
  sk_name_sir_crumb_2: ['Crust Oath', '脆皮誓言', '脆皮誓言'],
  sk_desc_sir_crumb_2: [
    `Swears to protect: up to ${reach('sir_crumb')} heroes get shields and grow sturdier.`,
    `发誓守护，最多${reach('sir_crumb')}位伙伴获得护盾，也更结实。`,
    `發誓守護，最多${reach('sir_crumb')}位夥伴獲得護盾，也更結實。`,
  ],

  sk_name_thistle_rex_1: ['Weed Whirl', '杂草旋风', '雜草旋風'],
  sk_desc_thistle_rex_1: [
    'His plain attack from now on: whirls through everybody around.',
    '从此代替普通攻击，转着圈打中身边的敌人。',
    '從此代替普通攻擊，轉著圈打中身邊的敵人。',
  ],
  sk_name_thistle_rex_2: ['Coronation', '加冕', '加冕'],
  sk_desc_thistle_rex_2: [
    'Lands on a crowd and stuns it. The team cheers and hits harder.',
    '重重落下，震晕一群；全队欢呼，攻击提升。',
    '重重落下，震暈一群；全隊歡呼，攻擊提升。',
  ],

  sk_name_tilly_1: ['Express Mail', '特快专递', '限時專送'],
  sk_desc_tilly_1: ['Letters that find their readers.', '信件会自己找到敌人。', '信件會自己找到敵人。'],
  sk_name_tilly_2: ['Heavy Parcel', '大包裹', '大包裹'],
  sk_desc_tilly_2: ['Drops a parcel on a group. Sign here.', '大包裹砸向敌群，请签收。', '大包裹砸向敵群，請簽收。'],

  sk_name_wick_1: ['Fire Arrow', '火焰箭', '火焰箭'],
  sk_desc_wick_1: [
    'An arrow that passes through foes and burns them.',
    '一支燃烧的箭，穿过敌人并点燃它们。',
    '一支燃燒的箭，穿過敵人並點燃牠們。',
  ],
  sk_name_wick_2: ['Wax Rain', '蜡雨', '蠟雨'],
  sk_desc_wick_2: [
    'Hot wax rains on the target and burns.',
    '滚烫的蜡像雨一样落下，持续灼烧。',
    '滾燙的蠟像雨一樣落下，持續灼燒。',
  ],

  sk_name_old_bell_1: ['Ding', '叮', '叮'],
  sk_desc_old_bell_1: [
    'Rings that follow foes and crack them. They take more damage.',
    '钟声追着敌人，震裂外壳，更易受伤。',
    '鐘聲追著敵人，震裂外殼，更易受傷。',
  ],
  sk_name_old_bell_2: ['Dong', '咚', '咚'],
  sk_desc_old_bell_2: [
    'A single stroke. Everybody near it is stunned.',
    '只敲一下，附近的敌人全晕了。',
    '只敲一下，附近的敵人全暈了。',
  ],

  sk_name_fen_1: ['Triple Reed', '三连芦苇', '三連蘆葦'],
  sk_desc_fen_1: ['Blows a fan of reeds.', '吹出一排散开的芦苇。', '吹出一排散開的蘆葦。'],
  sk_name_fen_2: ['Marsh Dart', '沼泽毒镖', '沼澤毒鏢'],
  sk_desc_fen_2: ['A poisoned dart that passes through foes.', '一支穿过敌人的毒镖。', '一支穿過敵人的毒鏢。'],

  sk_name_plover_1: ['Skipping Stone', '打水漂', '打水漂'],
  sk_desc_plover_1: [
    'A stone that skips and hits several times.',
    '石子蹦蹦跳跳，能打中好几下。',
    '石子蹦蹦跳跳，能打中好幾下。',
  ],
  sk_name_plover_2: ['Tide Count', '数潮水', '數潮水'],
  sk_desc_plover_2: [
    'Waves wash over several foes. Counting them sharpens the eye.',
    '浪花打中好几个敌人，数着数着眼就更准。',
    '浪花打中好幾個敵人，數著數著眼就更準。',
  ],

  sk_name_heron_1: ['Long Look', '远望', '遠望'],
  sk_desc_heron_1: [
    'A long shot through everybody in line.',
    '一箭射到底，穿过整排敌人。',
    '一箭射到底，穿過整排敵人。',
  ],
  sk_name_heron_2: ['Still Water', '静水', '靜水'],
  sk_desc_heron_2: ['Freezes the water under several foes.', '冻住好几个敌人脚下的水。', '凍住好幾個敵人腳下的水。'],

  sk_name_popper_1: ['Pop-pop-pop', '噗噗噗', '噗噗噗'],
  sk_desc_popper_1: ['Fires popcorn as fast as it pops.', '爆得多快，就打得多快。', '爆得多快，就打得多快。'],
  sk_name_popper_2: ['Butter Bomb', '黄油弹', '奶油彈'],
  sk_desc_popper_2: ['A big lump of butter lands on a group.', '一大块黄油砸进敌群。', '一大塊奶油砸進敵群。'],

  sk_name_fuse_1: ['Sparkler', '仙女棒', '仙女棒'],
  sk_desc_fuse_1: [
    'Flies out and back and burns on both ways.',
    '飞出去又飞回来，一路都在烧。',
    '飛出去又飛回來，一路都在燒。',
  ],
  sk_name_fuse_2: ['Three, One!', '三，一！', '三，一！'],
  sk_desc_fuse_2: [
    'Rockets land and burn before anybody is ready.',
    '还没准备好，烟花就落下来烧成一片。',
    '還沒準備好，煙火就落下來燒成一片。',
  ],

  sk_name_pockets_1: ['Seeker Bees', '寻路蜂', '尋路蜂'],
  sk_desc_pockets_1: [
    'Clockwork bees that find foes by themselves.',
    '发条小蜜蜂，自己会找敌人。',
    '發條小蜜蜂，自己會找敵人。',
  ],
  sk_name_pockets_2: ['Bell Post', '铃铛柱', '鈴鐺柱'],
  sk_desc_pockets_2: [
    'Sets up a post that rings at everybody near it.',
    '立起一根铃铛柱，附近的敌人听到就受伤。',
    '立起一根鈴鐺柱，附近的敵人聽到就受傷。',
  ],

  sk_name_dewey_1: ['Kettle Cloud', '水壶云', '水壺雲'],
  sk_desc_dewey_1: ['Puffs of hot steam at the target.', '朝目标喷出几团热气。', '朝目標噴出幾團熱氣。'],
  sk_name_dewey_2: ['Warm Front', '暖风', '暖風'],
  sk_desc_dewey_2: [
    'Warm air heals those who are hurt most.',
    '暖暖的风，治好伤得最重的伙伴。',
    '暖暖的風，治好傷得最重的夥伴。',
  ],

  sk_name_nan_ember_1: ['Tea Round', '请喝茶', '請喝茶'],
  sk_desc_nan_ember_1: [
    'Tea for those who are hurt most.',
    '先给伤得最重的倒茶，恢复生命。',
    '先給傷得最重的倒茶，恢復生命。',
  ],
  sk_name_nan_ember_2: ['Up You Get', '起来啦', '起來啦'],
  sk_desc_nan_ember_2: [
    'Wakes a fallen friend. No arguing.',
    '叫醒一个倒下的伙伴，不许顶嘴。',
    '叫醒一個倒下的夥伴，不許頂嘴。',
  ],

  sk_name_lullaby_1: ['Hush-a-bye', '乖乖睡', '乖乖睡'],
  sk_desc_lullaby_1: [
    'Hums several foes to sleep for a moment.',
    '把好几个敌人哼睡一会儿。',
    '把好幾個敵人哼睡一會兒。',
  ],
  sk_name_lullaby_2: ['Big Blanket', '大被子', '大被子'],
  sk_desc_lullaby_2: [
    `Tucks in up to ${reach('lullaby')} heroes. A good blanket is a shield.`,
    `给最多${reach('lullaby')}位伙伴盖好被子，好被子就是护盾。`,
    `給最多${reach('lullaby')}位夥伴蓋好被子，好被子就是護盾。`,
  ],

  sk_name_sprout_1: ['Root Tickle', '树根挠痒', '樹根搔癢'],
  sk_desc_sprout_1: [
    'Roots tickle a group. It itches like poison.',
    '树根挠一群敌人，痒得像中了毒。',
    '樹根搔得一群敵人發癢，像中了毒。',
  ],
  sk_name_sprout_2: ['Green Gulp', '青菜汁', '青菜汁'],
  sk_desc_sprout_2: [
    `Up to ${reach('sprout')} heroes drink up and mend for a while.`,
    `最多${reach('sprout')}位伙伴喝一口，慢慢恢复生命。`,
    `最多${reach('sprout')}位夥伴喝一口，慢慢恢復生命。`,
  ],

  sk_name_tansy_1: ['Bee Line', '蜜蜂圈', '蜜蜂圈'],
  sk_desc_tansy_1: [
    'Bees circle her and sting whoever is rude.',
    '蜜蜂绕着她飞，谁没礼貌就扎谁。',
    '蜜蜂繞著她飛，誰沒禮貌就扎誰。',
  ],
  sk_name_tansy_2: ['Polite Swarm', '礼貌蜂群', '禮貌蜂群'],
  sk_desc_tansy_2: [
    'Bees find foes, say sorry and sting them with poison.',
    '蜜蜂找到敌人，说声抱歉，再扎下毒刺。',
    '蜜蜂找到敵人，說聲抱歉，再扎下毒刺。',
  ],

  sk_name_mirelle_1: ['Ripple', '涟漪', '漣漪'],
  sk_desc_mirelle_1: [
    'A ring of cold water. Whoever gets too many freezes.',
    '一圈冰凉的水波，中得多了就会冻住。',
    '一圈冰涼的水波，中得多了就會凍住。',
  ],
  sk_name_mirelle_2: ['Second Me', '另一个我', '另一個我'],
  sk_desc_mirelle_2: [
    'Calls her doubles out of the water for a while.',
    '从水里叫出替身，帮忙打一会儿。',
    '從水裡叫出替身，幫忙打一會兒。',
  ],

  sk_name_static_1: ['Zap', '滋啦', '滋啦'],
  sk_desc_static_1: ['Zaps several foes at once.', '一下电到好几个敌人。', '一下電到好幾個敵人。'],
  sk_name_static_2: ['Carpet Storm', '地毯雷雨', '地毯雷雨'],
  sk_desc_static_2: [
    'Shuffles until lightning strikes the target again and again.',
    '在地毯上蹭啊蹭，闪电一次次劈向目标。',
    '在地毯上蹭啊蹭，閃電一次次劈向目標。',
  ],

  sk_name_prism_1: ['Split Light', '分光', '分光'],
  sk_desc_prism_1: ['Splits the light into a fan of rays.', '把光分成一排散开的光线。', '把光分成一排散開的光線。'],
  sk_name_prism_2: ['Full Spectrum', '全光谱', '全光譜'],
  sk_desc_prism_2: [
    'A ray for each foe. All of them crack and take more damage.',
    '每个敌人一道光，外壳开裂，更易受伤。',
    '每個敵人一道光，外殼開裂，更易受傷。',
  ],

  sk_name_professor_hum_1: ['Resonance', '共鸣', '共鳴'],
  sk_desc_professor_hum_1: ['Tones that follow foes.', '会追着敌人走的声音。', '會追著敵人走的聲音。'],
  sk_name_professor_hum_2: ['Grand Theory', '大理论', '大理論'],
  sk_desc_professor_hum_2: [
    'A long lecture. Foes grow weak and take more damage.',
    '讲一堂大课，敌人没了力气，还更易受伤。',
    '講一堂大課，敵人沒了力氣，還更易受傷。',
  ],

  sk_name_aurora_1: ['Daybreak', '破晓', '破曉'],
  sk_desc_aurora_1: [
    'First light falls on several foes and burns them.',
    '第一道光照向好几个敌人，灼烧它们。',
    '第一道光照向好幾個敵人，灼燒牠們。',
  ],
  sk_name_aurora_2: ['New Morning', '新的早晨', '新的早晨'],
  sk_desc_aurora_2: [
    `Heals up to ${reach('aurora')} heroes, washes harm away and makes them hit harder.`,
    `治疗最多${reach('aurora')}位伙伴，洗掉坏状态，攻击提升。`,
    `治療最多${reach('aurora')}位夥伴，洗掉壞狀態，攻擊提升。`,
  ],

  ...Object.fromEntries([2, 3].flatMap(starTexts)),
} satisfies Texts;
