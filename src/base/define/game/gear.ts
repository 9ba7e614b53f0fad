export const Rare = {
  White: 0,
  Blue: 1,
  Purple: 2,
  Orange: 3,
  Red: 4,
  Max: 5,
  Rainbow: 10,
} as const;
export type Rare = (typeof Rare)[keyof typeof Rare];

/** Places in an entry of gear. The kind of the gear decides how place 2 reads. */
export const EqpIdx = {
  UUid: 0,
  Id: 1,
  /** Hero and tree gear: the first sub-property. */
  Prop: 2,
  /** Relic gear: the index of its skill. */
  RemainsSkiKey: 2,
  /** Relic gear: the first sub-property. */
  RemainsSubProp: 3,
} as const;
export type EqpIdx = (typeof EqpIdx)[keyof typeof EqpIdx];

/** Places in an entry of an exclusive weapon. */
export const ExWeaponInfo = {
  /** The id of its hero. */
  Id: 0,
  Chip: 1,
  Lv: 2,
  Skin: 3,
  Prop0Lv: 4,
  Prop1Lv: 5,
  Prop2Lv: 6,
  Prop3Lv: 7,
  Prop4Lv: 8,
} as const;
export type ExWeaponInfo = (typeof ExWeaponInfo)[keyof typeof ExWeaponInfo];

/** Flags that tell the gear list what to show and what the player can do there. */
export const ViewEquipType = {
  Null: 0,
  Hero: 1,
  Tree: 2,
  Remain: 4,
  /** Shows a single piece. */
  Show: 1024,
  /** Puts on and takes off for a slot. */
  UD: 1048576,
  ShowHero: 1025,
  ShowTree: 1026,
  ShowRemains: 1028,
  ShowHeroUD: 1049601,
  ShowTreeUD: 1049602,
  ShowRemainsUD: 1049604,
} as const;
export type ViewEquipType = (typeof ViewEquipType)[keyof typeof ViewEquipType];
