/** Functions that the player unlocks; the record keeps the unlocked ones, scripts read them. */
export const FuncId = {
  Map: 0,
  Tp: 1,
  HeroList: 2,
  Shop: 3,
  SelectHero: 4,
  Task: 5,
  BattlePass: 6,
  Camp: 7,
  Magic: 8,
  BountyTask: 9,
  MainTask: 10,
  World2: 11,
  QuickAccess: 12,
  World3: 13,
  World4: 14,
  World5: 15,
  World6: 16,
  Gift: 17,
  Expedite: 18,
  ChargeShop: 19,
  World7: 20,
  World8: 21,
  World9: 22,
  World10: 23,
  World11: 24,
  Benifit: 25,
  DiscountGift: 26,
  Activity: 27,
  Mail: 28,
  LimitPack: 29,
  Ranking: 30,
  BtnMore: 31,
  NewServer: 32,
} as const;
export type FuncId = (typeof FuncId)[keyof typeof FuncId];

export const UnlockFunc = {
  Talent: 10,
  Equip: 30,
} as const;
export type UnlockFunc = (typeof UnlockFunc)[keyof typeof UnlockFunc];
