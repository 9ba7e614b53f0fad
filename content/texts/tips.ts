import type { Texts, Words } from './kit/texts.ts';

/** Things worth knowing. */
const TIPS: readonly Words[] = [
  [
    'Watch the red ground. Whoever leaves it in time is not hit at all.',
    '注意地上的红圈，及时走开就完全打不到你。',
    '注意地上的紅圈，及時走開就完全打不到你。',
  ],
  [
    'Heroes fight on their own. You only choose where they stand.',
    '英雄会自己战斗，你只要决定站在哪里。',
    '英雄會自己戰鬥，你只要決定站在哪裡。',
  ],
  [
    'Stand by a tree or by ore, and somebody will take care of it.',
    '站在树或矿石旁边，总会有人动手。',
    '站在樹或礦石旁邊，總會有人動手。',
  ],
  [
    'Mix melee, ranged and mage heroes. The first one leads.',
    '近战、远程和法师搭配着带，第一位是队长。',
    '近戰、遠程和法師搭配著帶，第一位是隊長。',
  ],
  [
    'Every open portal is a free step on the map.',
    '每打开一道光门，地图上就多一个能直接去的地方。',
    '每打開一道光門，地圖上就多一個能直接去的地方。',
  ],
  [
    'The town works while you are away. Come by and collect.',
    '你不在的时候小镇也在干活，记得回来收东西。',
    '你不在的時候小鎮也在工作，記得回來收東西。',
  ],
  [
    'Some milestones of a hero help the whole roster. Collecting pays.',
    '有些英雄升级后会帮到所有伙伴，多交朋友不吃亏。',
    '有些英雄升級後會幫到所有夥伴，多交朋友不吃虧。',
  ],
  ['Spare gear turns into scrap in the bag.', '多余的装备可以在背包里拆成零件。', '多餘的裝備可以在背包裡拆成零件。'],
  [
    'Vault Keys and Watch Whistles are only used up when you win.',
    '宝库钥匙和守夜哨，赢了才会用掉。',
    '寶庫鑰匙和守夜哨，贏了才會用掉。',
  ],
  [
    'Sit by the camp fire, and your heroes practise while you rest.',
    '坐在营火边休息，英雄们会继续练习。',
    '坐在營火邊休息，英雄們會繼續練習。',
  ],
  [
    'On a keyboard, you can walk with WASD or the arrow keys.',
    '用键盘的话，WASD和方向键也能走路。',
    '用鍵盤的話，WASD和方向鍵也能走路。',
  ],
  [
    'Bosses shrug off most stuns. Poison and fire are less polite.',
    '首领不怎么怕眩晕，中毒和灼烧更管用。',
    '首領不怎麼怕暈眩，中毒和灼燒更管用。',
  ],
  [
    'A higher difficulty means braver foes and better finds.',
    '难度越高，敌人越凶，掉的东西也越好。',
    '難度越高，敵人越兇，掉的東西也越好。',
  ],
  [
    'A full Pantry takes nothing more. Add a shelf before the harvest.',
    '储藏室满了就装不下了，采集前先加个架子。',
    '儲藏室滿了就裝不下了，採集前先加個架子。',
  ],
  ['The last room of a burrow has the good stuff.', '地洞最里面的房间，东西最好。', '地洞最裡面的房間，東西最好。'],
  [
    'One leaf on the Leaf Tree warms the whole team.',
    '叶子树上的一枚叶片，能温暖整支队伍。',
    '葉子樹上的一枚葉片，能溫暖整支隊伍。',
  ],
  [
    'Relics wake up once all four of their parts are there.',
    '四个配件都凑齐，遗物才会醒来。',
    '四個配件都湊齊，遺物才會醒來。',
  ],
  [
    'Elites hit slowly. That is the nice thing about them.',
    '精英出手很慢，这是它们最大的优点。',
    '精英出手很慢，這是牠們最大的優點。',
  ],
  [
    'Heroes in the Training Pond find pieces of themselves.',
    '在训练池里游泳的英雄，会捞到自己的碎光。',
    '在訓練池裡游泳的英雄，會撈到自己的碎光。',
  ],
  ['Shake the jars before shouting.', '先摇一摇罐子，再大声喊。', '先搖一搖罐子，再大聲喊。'],
];

/** What the bosses write to each other, and to Gloomcap above all. */
const LETTERS: readonly Words[] = [
  [
    'Dear Gloomcap, the children have been here again. They said thank you. I am shaken. — Stumpjaw',
    '亲爱的阴沉菇王：孩子们又来了，还说了谢谢。我很慌。——大嘴树桩',
    '親愛的陰沉菇王：孩子們又來了，還說了謝謝。我很慌。——大嘴樹樁',
  ],
  [
    'Cousin, the sea says hello. It never stops saying it. — Old Barnabarge',
    '表弟：大海向你问好，它一直问，停不下来。——老驳船爷',
    '表弟：大海向你問好，它一直問，停不下來。——老駁船爺',
  ],
  [
    'Darling, do come for tea. Bring a bucket of water, to be safe. — Madame Crucible',
    '亲爱的：来喝茶吧，带桶水，以防万一。——坩埚夫人',
    '親愛的：來喝茶吧，帶桶水，以防萬一。——坩堝夫人',
  ],
  [
    'I am not cold. I am reserved. — The Cold Spoon',
    '我不是冷，我只是不爱说话。——冷冰勺',
    '我不是冷，我只是不愛說話。——冷冰勺',
  ],
  ['Zzz. Zzz. P.S. Zzz. — The Napping Dune', '呼……呼……另：呼……——打盹沙丘', '呼……呼……另：呼……——打盹沙丘'],
  [
    'Who is the fairest? I asked the lake. It needs time to think. — Lady Undertow',
    '谁最好看？我问了湖水，它说要想想。——暗流夫人',
    '誰最好看？我問了湖水，它說要想想。——暗流夫人',
  ],
  [
    'Happy birthday! I hope this reaches you in time. Which year is it? — Grandfather Late',
    '生日快乐！希望来得及。今年是哪一年？——迟到钟爷',
    '生日快樂！希望來得及。今年是哪一年？——遲到鐘爺',
  ],
  [
    'Hic. I regret nothing. Hic. — Queen Fizzabel',
    '嗝。我一点也不后悔。嗝。——气泡女王',
    '嗝。我一點也不後悔。嗝。——氣泡女王',
  ],
  [
    'I would write more, but my eyes are closing, and so is the flower. — The Yawning Rose',
    '还想多写几句，可我困了，花也困了。——哈欠玫瑰',
    '還想多寫幾句，可我睏了，花也睏了。——哈欠玫瑰',
  ],
  [
    'It rained on my parade. I was the rain. — Sir Nimbus',
    '游行那天下雨了。那场雨就是我。——乌云爵士',
    '遊行那天下雨了。那場雨就是我。——烏雲爵士',
  ],
  [
    'Gloomcap, you still have my hat. I know it suits you. Keep it. — Stumpjaw',
    '阴沉菇王：我的帽子还在你那儿。知道你戴着好看，留着吧。——大嘴树桩',
    '陰沉菇王：我的帽子還在你那裡。知道你戴著好看，留著吧。——大嘴樹樁',
  ],
  [
    'To whom it may concern: I was NOT crying. It was the moss. — Gloomcap',
    '敬启者：我没有哭，是苔藓太潮了。——阴沉菇王',
    '敬啟者：我沒有哭，是苔蘚太潮了。——陰沉菇王',
  ],
  [
    'Somebody left a cake at my door. Thirty candles and no name. Is it yours? — Sir Nimbus',
    '有人在我门口放了蛋糕，蜡烛很多，没写名字。是你的吗？——乌云爵士',
    '有人在我門口放了蛋糕，蠟燭很多，沒寫名字。是你的嗎？——烏雲爵士',
  ],
  [
    'The Wick did not go out by itself, cousin. Somebody blew. — Old Barnabarge',
    '表弟：大灯芯不是自己灭的，有人吹了一口气。——老驳船爷',
    '表弟：大燈芯不是自己滅的，有人吹了一口氣。——老駁船爺',
  ],
  [
    'It was not me. I only breathe in. — Queen Fizzabel',
    '不是我吹的，我只会吸气。——气泡女王',
    '不是我吹的，我只會吸氣。——氣泡女王',
  ],
  [
    'I saw small footprints by the Wick, and frosting. — Grandfather Late',
    '大灯芯旁边有小脚印，还有奶油。——迟到钟爷',
    '大燈芯旁邊有小腳印，還有奶油。——遲到鐘爺',
  ],
  [
    'Children blow out candles for a reason. Ask what she wished for. — The Yawning Rose',
    '小孩吹蜡烛总是有原因的，问问她许了什么愿。——哈欠玫瑰',
    '小孩吹蠟燭總是有原因的，問問她許了什麼願。——哈欠玫瑰',
  ],
  [
    'She wished for company, I hear. Well. Look around. — Lady Undertow',
    '听说她许的愿是有人陪。你看看周围，不是很热闹吗？——暗流夫人',
    '聽說她許的願是有人陪。你看看周圍，不是很熱鬧嗎？——暗流夫人',
  ],
  [
    'The moss throne has room for two, if anybody asks. Nobody has to ask. — Gloomcap',
    '要是有人问起：苔藓王座坐得下两个。不问也行。——阴沉菇王',
    '要是有人問起：苔蘚王座坐得下兩個。不問也行。——陰沉菇王',
  ],
  ['Shh. — The Hush', '嘘。——静悄悄', '噓。——靜悄悄'],
];

/** Shown while a map loads: something useful and a letter in turn. */
export default Object.fromEntries(
  TIPS.flatMap((tip, index) => [tip, LETTERS[index]]).map((words, index) => [`game_tips_${index}`, words]),
) satisfies Texts;
