/** What the account may do. Anything below `Normal` is banned. */
export const Permission = {
  Normal: 0,
  /** Shows the developer panel. */
  GM: 1,
  /** The game runs in the developer tools of a platform. */
  Test: 2,
} as const;
export type Permission = (typeof Permission)[keyof typeof Permission];

/** What a cheat report to the game server is about. */
export const CheatType = {
  TimeCheat: 0,
  DataCheat: 1,
  GMCheat: 2,
} as const;
export type CheatType = (typeof CheatType)[keyof typeof CheatType];

/** Event scripts that the code starts by name. */
export const ScriptName = {
  Test: 'Test',
  Global: 'Global',
  Teach: 'Teach',
  Rank: 'Rank',
} as const;
export type ScriptName = (typeof ScriptName)[keyof typeof ScriptName];

/** What the names of the tutorial's events start with; a number follows. */
export const ScriptCallTag = {
  OpenView: 'open_view_',
  CloseView: 'close_view_',
  CompleteMainTask: 'main_task_',
  LevelUp: 'level_up_',
} as const;

export const SettingType = {
  Sound: 0,
  Vibrate: 1,
  Se: 2,
} as const;
export type SettingType = (typeof SettingType)[keyof typeof SettingType];

/** Reminders a player can subscribe to: message templates registered with the mini-game host, set per deployment. */
export const SubscribeId = {
  Pub: 'pub-offers-refreshed_0000000000000000000001',
  SignIn: 'sign-in-reward-ready_0000000000000000000002',
} as const;
export type SubscribeId = (typeof SubscribeId)[keyof typeof SubscribeId];

/** Shows the toasts that are marked for developers. */
export const Debug: boolean = false;

export const PassTime = 600;
