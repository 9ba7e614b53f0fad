/** Events of the global event bus. A comment tells what an event carries; the others carry nothing. */
export const OnMessage = {
  /** The view opened, the view or scene on top before. */
  OpenView: 'onMsgOpenView',
  /** The view or scene now on top, the view closed. */
  ChangeView: 'onMsgChangeView',
  /** On or off. */
  ShowBlock: 'onMsgShowBlock',
  /** On or off. */
  ShowWaitBlock: 'onMsgShowWaitBlock',
  /** The text. */
  ShowToast: 'onMsgShowToast',
  /** Resource kind, id, count. */
  ShowGetResToast: 'onMsgShowGetResToast',
  ShowPaySelect: 'onMsgShowPaySelect',
  ServerAreaFull: 'onMsgServerAreaFull',
  StartRestore: 'onMsgStartRestore',
  /** Item id. */
  RefreshItem: 'onMsgRefreshItem',
  /** Item id. */
  AddLeftItemAnim: 'onMsgRefreshLeftItemAnim',
  /** Item id, count, world position. */
  AddTopItemAnim: 'onMsgAddTopItemAnim',
  /** Item id, change of count. */
  ChangeItem: 'onMsgChangeItem',
  /** The kind of gear (`ResType`), uuid. */
  RefreshEquipLock: 'onMsgRefreshEquipLock',
  RefreshEquip: 'onMsgRefreshEquip',
  RefreshEquipList: 'RefreshEquipList',
  RefreshTeamPower: 'onMsgRefreshTeamPower',
  RefreshView: 'onMsgRefreshView',
  /** World points above and below the source node, then the three values given to `showViewInfo`. */
  ShowResInfo: 'onMsgShowResInfo',
  /** The item ids to show. */
  ShowResBar: 'onMsgShowResBar',
  /** The message. */
  SendScriptMessage: 'onMsgSendScriptMessage',
  UpdateTagAdShow: 'onMsgUpdateTagAdShow',
  RefreshViewChest: 'onMsgRefreshViewChest',
  ShowGM: 'onMsgShowGM',
  /** Opacity, 0 or 255. */
  GMOpactiy: 'onGMOpacity',
  WatchRewardAdSuccess: 'onMsgWatchRewardAdSuccess',
  LoginErrorExit: 'onMsgLoginErrorExit',
  BanPermission: 'onMsgBanPermission',
  CheatTip: 'onMsgCheatTip',
  RefreshCptShow: 'onMsgRefreshCptShow',
  DayChange: 'onMsgDayChange',
  /** Hero id. */
  RefreshHero: 'onMsgRefreshHero',
  RefreshMail: 'onMsgRefreshMail',
  RefreshChargeRed: 'onMsgRefreshChargeRed',
  /** Opacity, 0 or 255. */
  MainUIOpacity: 'onMainUIOpacity',
  /** Team power before and now. */
  PowerChange: 'onMsgPowerChange',
  RefreshPub: 'onMsgRefreshPub',
  PubToFundRecruit: 'PubToFundRecruit',
  RefreshMainTask: 'onMsgRefreshMainTask',
  RefreshDailyTask: 'onMsgRefreshDailyTask',
  RefreshWeeklyTask: 'onMsgRefreshWeeklyTask',
  RefreshBountyTask: 'onMsgRefreshBountyTask',
  CompleteDailyTask: 'onMsgCompleteDailyTask',
  CompleteWeeklyTask: 'onMsgCompleteWeeklyTask',
  /** World, difficulty, main task id. */
  CompleteMainTask: 'onMsgCompleteMainTask',
  CompleteGiftDaily: 'CompleteGiftDaily',
  CompleteGiftWeekly: 'CompleteGiftWeekly',
  RefreshTaskGift: 'RefreshTaskGift',
  /** Function id. */
  UnlockFunc: 'onMsgUnlockFunc',
  RefreshFunc: 'onMsgRefreshFunc',
  /** Running or not. */
  UserRun: 'user_run',
  /** Joystick angle. */
  UserAngle: 'user_angle',
  /** The value or "miss", world position, then a colour and a flag that may be missing. */
  HitNum: 'hit_num',
  GamePause: 'game_pause',
  GameResume: 'game_resume',
  /** Effect name, position, further options. */
  AddGameEffect: 'add_effect',
  ChangeHero: 'onMsgChangeHero',
  /** The name. */
  ShowMapName: 'onMsgShowMapName',
  /** The new level. */
  TeamLevelUp: 'onMsgTeamLevelUp',
  CampStart: 'onCampStart',
  CampEnd: 'onCampEnd',
  EfficientCampStart: 'onEfficientCampStart',
  EfficientCampEnd: 'onEfficientCampEnd',
  /** Map id. */
  MapChange: 'onMapChange',
  TestMap: 'onTestMap',
  /** Maze id. */
  EnterMaze: 'onEnterMaze',
  ExitMaze: 'onExitMaze',
  HeroAliveChange: 'onHeroAliveChange',
  AbyssAbilityChange: 'onAbyssAbilityChange',
  WorldClear: 'onWorldClear',
  /** Node, kind of flag, shown or not. */
  ChestFlag: 'onChestFlag',
  RefreshOfflineAfk: 'RefreshOfflineAfk',
  RefreshExpedite: 'RefreshExpedite',
  RefreshBattlePass: 'RefreshBattlePass',
  CheckBattlePass: 'onMsgCheckBattlePass',
  /** The damage dealt to the boss so far. */
  BossDmgChange: 'BossDmgChange',
  /** Hero id. */
  GetNewHero: 'GetNewHero',
  /** Hero id. */
  RefreshWeaponSkin: 'RefreshWeaponSkin',
  RefreshFirstCharge: 'RefreshFirstCharge',
  RefreshFirstDiscount: 'RefreshFirstDiscount',
  RefreshFirstDisExtra: 'RefreshFirstDisExtra',
  RefreshFirstPay: 'RefreshFirstPay',
  LanguageChange: 'LanguageChange',
  ShopBuy: 'ShopBuy',
  /** Interactive object id. */
  OpenIa: 'onMsgOpenIa',
  RefreshActRedTag: 'onMsgRefreshActRedTag',
  RefreshBenifitRed: 'onMsgRefreshBenifitRed',
  RefreshShopTgRed: 'onMsgRefreshShopTgRed',
  RefreshShopCard: 'onMsgRefreshShopCard',
  RefreshBtnLimitPack: 'onMsgRefreshBtnLimitPack',
  RefreshBtnVIPShop: 'onMsgRefreshBtnVIPShop',
  RefreshNewServerBounty: 'RefreshNewServerBounty',
  RefreshNewServerSignInBtn: 'RefreshNewServerSignInBtn',
  RefreshNewServerPaybackBtn: 'RefreshNewServerPaybackBtn',
  RefreshNewServerBountyBtn: 'RefreshNewServerBountyBtn',
  RefreshNewServerPayback: 'RefreshNewServerPayback',
  CloseNewServerPayback: 'CloseNewServerPayback',
  RefreshRankRedTag: 'onMsgRefreshRankRedTag',
  RefreshBtnGroupRedTag: 'onMsgRefreshBtnGroupRedTag',
  RefreshInvite: 'RefreshInvite',
  RefreshSignInMonRedTag: 'onMsgRefreshSignInMonRedTag',
  RefreshGiftRedTag: 'onMsgRefreshGiftRedTag',
  RefreshFundGrowRedTag: 'onMsgRefreshFundGrowRedTag',
  RefreshFundRecruitRedTag: 'onMsgRefreshFundRecruitRedTag',
  /** The world card chosen. */
  SelectWorld: 'onMsgSelectWorld',
  RefreshSelectWorldRedTag: 'onMsgRefreshSelectWorldRedTag',
  RefreshExploration: 'RefreshExploration',
  JumpToCard: 'onMsgJumpToCard',
  ClosePack: 'onClosePack',
} as const;
export type OnMessage = (typeof OnMessage)[keyof typeof OnMessage];

export const EventName = {
  ResUIChange: 'res_ui_change',
} as const;
export type EventName = (typeof EventName)[keyof typeof EventName];
