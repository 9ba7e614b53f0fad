export const SoundName = {
  Click: 'se_click',
  Click2: 'se_click2',
  Close: 'se_close',
  Buy: 'se_buy',
  LvUp: 'se_lvup',
  BuildUp: 'se_build_up',
  EmyDeath: 'se_emy_death',
  EliteDeath: 'se_elite_death',
  BossDeath: 'se_boss_death',
  GetRes: 'se_get_res',
  Hero: 'se_hero',
  HeroG: 'se_hero_g',
  Win: 'se_win',
  Lose: 'se_lose',
  Tree: 'se_tree',
  Mine: 'se_mine',
  Portal: 'se_portal',
  PutRes: 'se_put_res',
  ResG: 'se_res_g',
  SelectMaze: 'se_select_maze',
  Slots: 'se_slots',
  Talk: 'se_talk',
  SkXiuli: 'sk_xiuli',
} as const;
export type SoundName = (typeof SoundName)[keyof typeof SoundName];

export const BgmName = {
  Town: 'bgm_0',
  Maze: 'bgm_1',
  Stage: 'bgm_2',
} as const;
export type BgmName = (typeof BgmName)[keyof typeof BgmName];
