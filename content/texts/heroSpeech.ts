import type { Texts } from './kit/texts.ts';

/** What heroes say on the map. It is read at a glance in the middle of a fight: a few words, and anybody may say them. */
export default {
  lb_balloon_home_1: ['Home, warm home.', '还是家里暖和。', '還是家裡暖和。'],
  lb_balloon_home_2: ['Who left the lights on? Thanks!', '谁给我们留的灯？谢啦！', '誰給我們留的燈？謝啦！'],
  lb_balloon_home_3: ['I smell soup.', '我闻到汤的香味了。', '我聞到湯的香味了。'],
  lb_balloon_home_4: ['Wipe your jelly, everyone.', '进门先擦擦果冻。', '進門先擦擦果凍。'],
  lb_balloon_home_5: ['Just a little nap…', '就眯一小会儿……', '就瞇一下下……'],

  lb_balloon_outside_1: ['Stay close and glow!', '跟紧点，亮起来！', '跟緊點，亮起來！'],
  lb_balloon_outside_2: ['Did that bush just move?', '那丛草是不是动了？', '那叢草是不是動了？'],
  lb_balloon_outside_3: ['Hats on. Off we go!', '帽子戴好，出发！', '帽子戴好，出發！'],
  lb_balloon_outside_4: ['This place needs more light.', '这里该多点几盏灯。', '這裡該多點幾盞燈。'],
  lb_balloon_outside_5: ['Who packed the snacks?', '点心是谁带的？', '點心是誰帶的？'],

  lb_balloon_boss_1: ['Look out!', '小心！', '小心！'],
  lb_balloon_boss_2: ['Heads up!', '大家当心！', '大家當心！'],
  lb_balloon_boss_3: ['Here it comes!', '要来了！', '要來了！'],
  lb_balloon_boss_4: ['Hop, hop, hop!', '快跳开！', '快跳開！'],
  lb_balloon_boss_5: ['Hold on to your hats!', '抓紧帽子！', '抓緊帽子！'],

  lb_balloon_res_1: ['No room for more wood!', '木头装不下啦！', '木頭裝不下啦！'],
  lb_balloon_res_2: ['No room for more berries!', '浆果装不下啦！', '漿果裝不下啦！'],
  lb_balloon_res_3: ['No room for more crystals!', '水晶装不下啦！', '水晶裝不下啦！'],

  hero_death_0: ['Splat.', '啪叽。', '啪嘰。'],
  hero_death_1: ['Back in a bit…', '马上回来……', '馬上回來……'],
  hero_death_2: ['Mind my hat!', '看好我的帽子！', '看好我的帽子！'],
  hero_death_3: ["I'm a puddle.", '我化成一摊了。', '我化成一灘了。'],
  hero_death_4: ['Go on without me!', '别管我，快走！', '別管我，快走！'],
  hero_death_5: ['Just resting.', '只是歇一会儿。', '只是休息一下。'],
  hero_death_6: ['Ouch.', '哎哟。', '哎喲。'],
  hero_death_7: ['Lights out…', '熄灯了……', '熄燈了……'],
  hero_death_8: ['Fetch a mop.', '快拿拖把来。', '快拿拖把來。'],
  hero_death_9: ['I meant to do that.', '我是故意的。', '我是故意的。'],
} satisfies Texts;
