import type { Texts } from './kit/texts.ts';

export default {
  hero_name_marrow: ['Marrow', '团团', '團團'],
  hero_desc_marrow_1: ["The baker's son.", '面包师的儿子。', '麵包師的兒子。'],
  hero_desc_marrow_2: ['Hugs first, asks later.', '先抱一抱，再问你是谁。', '先抱一抱，再問你是誰。'],
  hero_desc_marrow_3: [
    'Rolls foes flat and shields friends.',
    '把敌人擀平，给朋友撑起护盾。',
    '把敵人擀平，給朋友撐起護盾。',
  ],

  hero_name_pip: ['Pip', '小灯', '小燈'],
  hero_desc_pip_1: ['The youngest lamplighter in town.', '镇上最小的点灯人。', '鎮上最小的點燈人。'],
  hero_desc_pip_2: ['Afraid of the dark. Goes anyway.', '怕黑，但还是去了。', '怕黑，但還是去了。'],
  hero_desc_pip_3: ['Swings a ladle, then hands out soup.', '抡完汤勺，再给大家盛汤。', '揮完湯勺，再給大家盛湯。'],

  hero_name_burdock: ['Burdock', '苍耳', '蒼耳'],
  hero_desc_burdock_1: ['The boxer of the hedge.', '树篱里的拳手。', '樹籬裡的拳手。'],
  hero_desc_burdock_2: ['Gets attached to people.', '很黏人，真的黏。', '很黏人，真的黏。'],
  hero_desc_burdock_3: ['Quick jabs that go on stinging.', '出拳很快，打完还一直扎。', '出拳很快，打完還一直扎。'],

  hero_name_mossy: ['Mossy', '苔苔', '苔苔'],
  hero_desc_mossy_1: ['A wall with a smile.', '一堵会笑的墙。', '一堵會笑的牆。'],
  hero_desc_mossy_2: ['Sleeps standing up.', '站着就能睡着。', '站著就能睡著。'],
  hero_desc_mossy_3: [
    'Drops logs. Naps until others feel better.',
    '扔完木头打个盹，伙伴也跟着好起来。',
    '扔完木頭打個盹，夥伴也跟著好起來。',
  ],

  hero_name_tinker: ['Tinker', '小扳手', '小扳手'],
  hero_desc_tinker_1: ['Repairs things that were fine.', '专修没坏的东西。', '專修沒壞的東西。'],
  hero_desc_tinker_2: ['They are different now.', '修完就不一样了。', '修完就不一樣了。'],
  hero_desc_tinker_3: ['Throws bolts and builds a tin turret.', '扔螺栓，还会搭铁皮炮台。', '扔螺栓，還會搭鐵皮砲台。'],

  hero_name_boltbun: ['Boltbun', '弹簧包', '彈簧包'],
  hero_desc_boltbun_1: ['Cannot stand still.', '一刻也站不住。', '一刻也站不住。'],
  hero_desc_boltbun_2: ['Not even in the picture.', '连拍照都是糊的。', '連拍照都是糊的。'],
  hero_desc_boltbun_3: [
    'Every kick winds the spring a bit more.',
    '每踢中一次，发条就更紧一点。',
    '每踢中一次，發條就更緊一點。',
  ],

  hero_name_captain_cork: ['Captain Cork', '软木船长', '軟木船長'],
  hero_desc_captain_cork_1: ['The pirate of the bathtub.', '浴缸里的海盗。', '浴缸裡的海盜。'],
  hero_desc_captain_cork_2: ['Has never lost a ship. Has one.', '从没丢过船。他只有一条。', '從沒丟過船。他只有一條。'],
  hero_desc_captain_cork_3: ['Fires corks at everybody at once.', '软木塞一打就是一大片。', '軟木塞一打就是一大片。'],

  hero_name_sir_crumb: ['Sir Crumb', '面包爵士', '麵包爵士'],
  hero_desc_sir_crumb_1: ['A knight of toast.', '一位吐司骑士。', '一位吐司騎士。'],
  hero_desc_sir_crumb_2: ['Polite to a fault.', '礼貌得有点过头。', '禮貌得有點過頭。'],
  hero_desc_sir_crumb_3: [
    'Charges first, then keeps the team safe.',
    '先冲上去，再护住大家。',
    '先衝上去，再護住大家。',
  ],

  hero_name_thistle_rex: ['Thistle Rex', '蓟大王', '薊大王'],
  hero_desc_thistle_rex_1: ['King of the weeds.', '杂草之王。', '雜草之王。'],
  hero_desc_thistle_rex_2: ['Nobody voted.', '没人选过他。', '沒人選過他。'],
  hero_desc_thistle_rex_3: [
    'Whirls through crowds and crowns himself.',
    '转着圈打倒一片，再给自己加冕。',
    '轉著圈打倒一片，再給自己加冕。',
  ],

  hero_name_tilly: ['Tilly', '蒂莉', '蒂莉'],
  hero_desc_tilly_1: ['The postgirl of Wickhaven.', '灯芯镇的小邮差。', '燈芯鎮的小郵差。'],
  hero_desc_tilly_2: ['Has never missed a letterbox.', '投信从没失过手。', '投信從沒失過手。'],
  hero_desc_tilly_3: [
    'Her letters find you. Her parcels land.',
    '信会自己找人，包裹会自己落地。',
    '信會自己找人，包裹會自己落地。',
  ],

  hero_name_wick: ['Wick', '烛芯', '燭芯'],
  hero_desc_wick_1: ['The candle archer.', '蜡烛弓手。', '蠟燭弓手。'],
  hero_desc_wick_2: ['His hair is on fire, thanks for asking.', '头发着火了，谢谢关心。', '頭髮著火了，謝謝關心。'],
  hero_desc_wick_3: ['Sets whole groups alight.', '一箭点着一群。', '一箭點著一群。'],

  hero_name_old_bell: ['Old Bell', '老钟', '老鐘'],
  hero_desc_old_bell_1: ['A retired alarm bell.', '退休的警钟。', '退休的警鐘。'],
  hero_desc_old_bell_2: ['Still loud.', '嗓门还是很大。', '嗓門還是很大。'],
  hero_desc_old_bell_3: ['Cracks shells and stuns whole crowds.', '震裂外壳，震晕一群。', '震裂外殼，震暈一群。'],

  hero_name_fen: ['Fen', '芦芦', '蘆蘆'],
  hero_desc_fen_1: ['A scout from the marsh.', '沼泽来的小侦察兵。', '沼澤來的小偵察兵。'],
  hero_desc_fen_2: ['Found in a jam jar.', '是从果酱罐里捡到的。', '是從果醬罐裡撿到的。'],
  hero_desc_fen_3: ['Blows reeds, and a dart with poison.', '吹出芦苇，还有一支毒镖。', '吹出蘆葦，還有一支毒鏢。'],

  hero_name_plover: ['Plover', '数数鸻', '數數鴴'],
  hero_desc_plover_1: ['Counts everything.', '什么都要数一数。', '什麼都要數一數。'],
  hero_desc_plover_2: ['Worries about the rest.', '数不清的就拿来担心。', '數不清的就拿來擔心。'],
  hero_desc_plover_3: ['Stones that bounce, waves on time.', '石子会弹跳，浪花很准时。', '石子會彈跳，浪花很準時。'],

  hero_name_heron: ['Heron', '独脚鹭', '獨腳鷺'],
  hero_desc_heron_1: ['Stands on one leg.', '单脚站着。', '單腳站著。'],
  hero_desc_heron_2: ['Wins on one leg.', '单脚也能赢。', '單腳也能贏。'],
  hero_desc_heron_3: [
    'Hits from afar and freezes the water.',
    '远远就能射中，还能冻住水面。',
    '遠遠就能射中，還能凍住水面。',
  ],

  hero_name_popper: ['Popper', '米花', '米花'],
  hero_desc_popper_1: ['Brings popcorn to every fight.', '每次打架都带爆米花。', '每次打架都帶爆米花。'],
  hero_desc_popper_2: ['Eats half of the ammunition.', '弹药自己先吃一半。', '彈藥自己先吃一半。'],
  hero_desc_popper_3: [
    'Fast shots, then a lump of butter.',
    '打得飞快，最后来一大块黄油。',
    '打得飛快，最後來一大塊奶油。',
  ],

  hero_name_fuse: ['Fuse', '三二一', '三二一'],
  hero_desc_fuse_1: ['Makes fireworks, mostly on purpose.', '做烟花的，多半是故意的。', '做煙火的，多半是故意的。'],
  hero_desc_fuse_2: ['Counts from three and skips two.', '从三开始数，总是跳过二。', '從三開始數，總是跳過二。'],
  hero_desc_fuse_3: ['Burns foes from the side and from above.', '从旁边烧，再从天上烧。', '從旁邊燒，再從天上燒。'],

  hero_name_pockets: ['Pockets', '口袋多多', '口袋多多'],
  hero_desc_pockets_1: ['Has a pocket for each pocket.', '每个口袋都有自己的口袋。', '每個口袋都有自己的口袋。'],
  hero_desc_pockets_2: ['Never finds the keys.', '就是找不到钥匙。', '就是找不到鑰匙。'],
  hero_desc_pockets_3: [
    'Sends out bees and sets up a bell post.',
    '放出寻路蜂，再立一根铃铛柱。',
    '放出尋路蜂，再立一根鈴鐺柱。',
  ],

  hero_name_dewey: ['Dewey', '阿露', '阿露'],
  hero_desc_dewey_1: ['Reads the manual aloud.', '总是大声念说明书。', '總是大聲唸說明書。'],
  hero_desc_dewey_2: ['Likes page one best.', '最喜欢第一页。', '最喜歡第一頁。'],
  hero_desc_dewey_3: [
    'Hot steam for foes, warm air for friends.',
    '热气送敌人，暖风留给朋友。',
    '熱氣送敵人，暖風留給朋友。',
  ],

  hero_name_nan_ember: ['Nan Ember', '火柴奶奶', '火柴奶奶'],
  hero_desc_nan_ember_1: ["Everybody's grandmother.", '大家的奶奶。', '大家的奶奶。'],
  hero_desc_nan_ember_2: [
    'Keeps the matches. You may not have one.',
    '火柴都归她管，不许乱拿。',
    '火柴都歸她管，不許亂拿。',
  ],
  hero_desc_nan_ember_3: [
    'Pours tea and gets the fallen back up.',
    '给大家倒茶，把倒下的叫起来。',
    '給大家倒茶，把倒下的叫起來。',
  ],

  hero_name_lullaby: ['Lullaby', '哼哼', '哼哼'],
  hero_desc_lullaby_1: ['Hums until things lie down.', '一直哼到谁都躺下。', '一直哼到誰都躺下。'],
  hero_desc_lullaby_2: ['Has never heard the end of a song.', '自己从没听到过结尾。', '自己從沒聽到過結尾。'],
  hero_desc_lullaby_3: ['Stuns foes and tucks friends in.', '哼晕敌人，给队友盖好被子。', '哼暈敵人，給隊友蓋好被子。'],

  hero_name_sprout: ['Sprout', '冒芽', '冒芽'],
  hero_desc_sprout_1: ['Grew overnight.', '一夜之间长出来的。', '一夜之間長出來的。'],
  hero_desc_sprout_2: ['Is still surprised.', '到现在还很惊讶。', '到現在還很驚訝。'],
  hero_desc_sprout_3: ['Roots that itch, greens that heal.', '树根挠痒，青菜养人。', '樹根搔癢，青菜補身。'],

  hero_name_tansy: ['Tansy', '蜂铃', '蜂鈴'],
  hero_desc_tansy_1: ['Herds bees with good manners.', '养了一群有礼貌的蜜蜂。', '養了一群有禮貌的蜜蜂。'],
  hero_desc_tansy_2: ['They knock before they sting.', '它们扎人前会先敲门。', '牠們扎人前會先敲門。'],
  hero_desc_tansy_3: ['Bees around her, then bees around you.', '蜜蜂先绕着她，再绕着你。', '蜜蜂先繞著她，再繞著你。'],

  hero_name_mirelle: ['Mirelle', '镜池婆', '鏡池婆'],
  hero_desc_mirelle_1: ['The witch of the pond.', '池塘里的女巫。', '池塘裡的女巫。'],
  hero_desc_mirelle_2: [
    'Argues with her reflection. It is winning.',
    '总和倒影吵架，快吵输了。',
    '總和倒影吵架，快吵輸了。',
  ],
  hero_desc_mirelle_3: [
    'Chills the crowd and calls her doubles.',
    '让一群敌人发冷，再叫来替身。',
    '讓一群敵人發冷，再叫來替身。',
  ],

  hero_name_static: ['Static', '毛毛电', '毛毛電'],
  hero_desc_static_1: ['Rubs wool for a living.', '靠搓羊毛过日子。', '靠搓羊毛過日子。'],
  hero_desc_static_2: [
    "Everybody's hair stands up for him.",
    '大家见了他，头发都竖起来。',
    '大家見了他，頭髮都豎起來。',
  ],
  hero_desc_static_3: ['Small storms on demand.', '小型雷雨，随叫随到。', '小型雷雨，隨叫隨到。'],

  hero_name_prism: ['Prism', '棱棱', '稜稜'],
  hero_desc_prism_1: ['Takes portraits with rainbows.', '用彩虹给人拍照。', '用彩虹給人拍照。'],
  hero_desc_prism_2: ['You blinked.', '你刚才眨眼了。', '你剛才眨眼了。'],
  hero_desc_prism_3: ['Enough light for the whole queue.', '排队的个个都有光。', '排隊的個個都有光。'],

  hero_name_professor_hum: ['Professor Hum', '嗡教授', '嗡教授'],
  hero_desc_professor_hum_1: ['Invented silence.', '安静是他发明的。', '安靜是他發明的。'],
  hero_desc_professor_hum_2: ['Regrets it.', '他很后悔。', '他很後悔。'],
  hero_desc_professor_hum_3: [
    'Sounds that find you and wear you down.',
    '声音会找上门，震得敌人没力气。',
    '聲音會找上門，震得敵人沒力氣。',
  ],

  hero_name_aurora: ['Aurora', '第一缕光', '第一縷光'],
  hero_desc_aurora_1: ['The first light that ever fell.', '最早落下来的那缕光。', '最早落下來的那縷光。'],
  hero_desc_aurora_2: ['A child again each morning.', '每天早上又变回小孩。', '每天早上又變回小孩。'],
  hero_desc_aurora_3: [
    'Burns the dark and starts the team anew.',
    '照亮黑暗，让全队重新开始。',
    '照亮黑暗，讓全隊重新開始。',
  ],

  hero_name_drip: ['Drip', '小水影', '小水影'],
  hero_desc_drip_1: ["Mirelle's double, made of water.", '镜池婆的替身，用水做的。', '鏡池婆的替身，用水做的。'],
  hero_desc_drip_2: ['Agrees with everything.', '说什么都点头。', '說什麼都點頭。'],
  hero_desc_drip_3: ['Leaves before it dries.', '赶在晒干之前离开。', '趕在曬乾之前離開。'],

  // The first says how, the second what.
  hero_tag_kind: ['Kind', '贴心', '貼心'],
  hero_tag_sturdy: ['Sturdy', '结实', '結實'],
  hero_tag_thorny: ['Thorny', '带刺', '帶刺'],
  hero_tag_sweeping: ['Sweeping', '横扫', '橫掃'],
  hero_tag_handy: ['Handy', '手巧', '手巧'],
  hero_tag_swift: ['Swift', '利落', '俐落'],
  hero_tag_fiery: ['Fiery', '火热', '火熱'],
  hero_tag_dazing: ['Dazing', '晕人', '暈人'],
  hero_tag_frosty: ['Frosty', '冰凉', '冰涼'],
  hero_tag_guard: ['guard', '护卫', '護衛'],
  hero_tag_fighter: ['fighter', '斗士', '鬥士'],
  hero_tag_builder: ['builder', '工匠', '工匠'],
  hero_tag_shooter: ['shooter', '射手', '射手'],
  hero_tag_healer: ['healer', '医师', '醫師'],
  hero_tag_caster: ['caster', '术士', '術士'],

  hero_lv_skill_1: ['%s gets %d star', '%s升到%d星', '%s升到%d星'],
  hero_lv_skill_2: ['%s rises to %d stars', '%s升到%d星', '%s升到%d星'],
  hero_lv_skill_3: ['%s rises to %d stars', '%s升到%d星', '%s升到%d星'],
} satisfies Texts;
