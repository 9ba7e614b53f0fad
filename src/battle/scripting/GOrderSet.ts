/** The ids of the game's own script orders. */
export const OrderSet = {
  sys_complete: 101,
  sys_skipBegin: 102,
  sys_skipEnd: 103,
  sys_ctrl: 104,
  sys_suspend: 105,
  sys_randomWait: 106,
  save_game: 110,
  sys_randomInt: 140,
  sys_music_bgm: 150,
  sys_music_sound: 151,
  show_toast: 200,
  show_dialog: 201,
  show_touch_area: 202,
  show_touch_arrow: 203,
  close_script_view: 205,
  show_view: 210,
  show_view_unlock: 211,
  show_view_unlock_ch: 212,
  show_functions: 213,
  send_script_message: 250,
  teach_end: 260,
  teach_tempHero: 261,
  hero_setAction: 300,
  hero_attack: 301,
  hero_attackOver: 302,
  hero_addEffect: 303,
  hero_setStatic: 304,
  hero_rush: 305,
  hero_shadow: 306,
  hero_attackForce: 308,
  hero_hide: 309,
  emy_setAction: 400,
  emy_attack: 401,
  emy_attackOver: 402,
  emy_destroy: 403,
  emy_showAreaCircle: 404,
  emy_showAreaRect: 405,
  emy_addEffect: 406,
  emy_rush: 407,
  emy_rushToAim: 408,
  emy_hide: 410,
  emy_showAreaRectH: 411,
  ia_setAction: 500,
  ia_interactOver: 501,
  ia_cameraFocus: 502,
  ia_addEffect: 503,
  rank_waveStart: 600,
  rank_createEnemy: 601,
  rank_clear: 602,
  camera_move: 610,
  obstacle_show: 611,
  stage_effect: 612,
} as const;
export type GameOrderName = keyof typeof OrderSet;

/**
 * The parameters of each order, one letter each: string, integer, float, boolean, list item. The content build and the
 * binding both go by this table, so they cannot disagree.
 */
export const ORDER_PARAMETERS = {
  sys_complete: 'i',
  sys_skipBegin: '',
  sys_skipEnd: '',
  sys_ctrl: 'b',
  sys_suspend: 's',
  sys_randomWait: 'ii',
  save_game: '',
  sys_randomInt: 'ii',
  sys_music_bgm: 's',
  sys_music_sound: 's',
  show_toast: 'sl',
  show_dialog: 'siiib',
  show_touch_area: 'ss',
  show_touch_arrow: 's',
  close_script_view: 's',
  show_view: 's',
  show_view_unlock: 'sssl',
  show_view_unlock_ch: 'iss',
  show_functions: '',
  send_script_message: 's',
  teach_end: 'i',
  teach_tempHero: 'ii',
  hero_setAction: 'sb',
  hero_attack: '',
  hero_attackOver: '',
  hero_addEffect: 'sii',
  hero_setStatic: 'b',
  hero_rush: 'fi',
  hero_shadow: 'f',
  hero_attackForce: 'b',
  hero_hide: 'f',
  emy_setAction: 'sb',
  emy_attack: '',
  emy_attackOver: '',
  emy_destroy: '',
  emy_showAreaCircle: 'fiib',
  emy_showAreaRect: 'fiifb',
  emy_addEffect: 'sii',
  emy_rush: 'fi',
  emy_rushToAim: 'f',
  emy_hide: 'f',
  emy_showAreaRectH: 'fii',
  ia_setAction: 'sb',
  ia_interactOver: '',
  ia_cameraFocus: 'b',
  ia_addEffect: 'sii',
  rank_waveStart: 'i',
  rank_createEnemy: 'iii',
  rank_clear: '',
  camera_move: 'fiib',
  obstacle_show: 'sb',
  stage_effect: 'sii',
} as const satisfies Record<GameOrderName, string>;

interface ValueOfKind {
  s: string;
  i: number;
  f: number;
  b: boolean;
  /** The id of the list item. */
  l: number;
}
type ParameterKind = keyof ValueOfKind;

/** The values for a row of kinds: "sib" gives `[string, number, boolean]`. */
export type ValuesOf<Kinds extends string> = Kinds extends `${infer First extends ParameterKind}${infer Rest}`
  ? [ValueOfKind[First], ...ValuesOf<Rest>]
  : [];
