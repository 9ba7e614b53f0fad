import type { Texts } from './kit/texts.ts';

/** What is said on the tutorial's maps. */
export default {
  tk_990_0: ['Pip! The Great Wick went out last night!', '小灯！大灯芯昨晚灭了！', '小燈！大燈芯昨晚滅了！'],
  tk_990_1: ['I have to light it? Me? Alone?', '要我去点亮它？就我？一个人？', '要我去點亮它？就我？一個人？'],
  tk_990_2: [
    "Drag anywhere to walk. I'm right behind you.",
    '按住任意位置拖动就能走。我就在你身后。',
    '按住任意位置拖曳就能走。我就在你身後。',
  ],
  tk_990_3: [
    'Lanterns need wood. Stand by a sapling and Pip will chop.',
    '点灯要用木头。站到小树旁，小灯就会去砍。',
    '點燈要用木頭。站到小樹旁，小燈就會去砍。',
  ],
  tk_990_4: ['Somebody is stuck in a jam jar.', '有人卡在果酱罐里了。', '有人卡在果醬罐裡了。'],
  tk_990_5: ['Hold on! Do you like berries?', '撑住！你爱吃浆果吗？', '撐住！你愛吃漿果嗎？'],
  tk_100_0: ['Who dares to be loud in MY quiet?', '谁敢来吵我的清静？', '誰敢來吵我的清靜？'],
  tk_100_1: ['We only need the light back. Please?', '我们只想要回灯火。拜托了？', '我們只想要回燈火。拜託了？'],
  tk_100_2: ['Then stay awake until I am bored.', '那就撑着别睡，撑到我腻了为止。', '那就撐著別睡，撐到我膩了為止。'],
  tk_991_0: [
    'He got bored and sulked off with the flame.',
    '他腻了，气鼓鼓地带着火苗走了。',
    '他膩了，氣鼓鼓地帶著火苗走了。',
  ],
  tk_991_1: ['Feed the gate and come home.', '喂饱那扇门，然后回家吧。', '餵飽那扇門，然後回家吧。'],
  tk_991_2: [
    'Hold on! Wood from a sapling will pry it open.',
    '撑住！砍棵小树，我就能撬开盖子。',
    '撐住！砍棵小樹，我就能撬開蓋子。',
  ],
  tk_1000_0: [
    'Welcome to Wickhaven. Candles must do until the flame is back.',
    '欢迎来到灯芯镇。火苗回来之前，先用蜡烛顶着。',
    '歡迎來到燈芯鎮。火苗回來之前，先用蠟燭頂著。',
  ],
  tk_g_1: [
    'You again. Sit. Everybody sits in the dark.',
    '又是你。坐吧。天黑了，大家都得坐着。',
    '又是你。坐吧。天黑了，大家都得坐著。',
  ],
} satisfies Texts;
