import { DefIntAryKey, DefIntKey, DefStringKey } from './GScriptDefine.ts';

const INT_KEYS = new Map<string, DefIntKey>([
  ['choice', DefIntKey.Choice],
  ['random', DefIntKey.Random],
  ['curView', DefIntKey.CurView],
  ['curScene', DefIntKey.CurScene],
  ['heroSkillIdx', DefIntKey.HeroSkillIdx],
  ['enemySkillIdx', DefIntKey.EnemySkillIdx],
  ['topTalentCount', DefIntKey.TopTal],
  ['bomTalentCount', DefIntKey.BomTal],
  ['hasGift', DefIntKey.HasGift],
  ['playerLv', DefIntKey.PlayerLv],
  ['isIap', DefIntKey.IsIap],
  ['hidePayInfo', DefIntKey.HidePayInfo],
  ['isTown', DefIntKey.IsTown],
  ['curMap', DefIntKey.CurMap],
  ['isWalking', DefIntKey.IsWalking],
  ['isAlone', DefIntKey.IsAlone],
  ['leafSlot', DefIntKey.LeafSlot],
]);
const STRING_KEYS = new Map<string, DefStringKey>([['userName', DefStringKey.UserName]]);
const ARRAY_KEYS = new Map<string, DefIntAryKey>([
  ['event', DefIntAryKey.Event],
  ['fun', DefIntAryKey.Fun],
  ['newWeapon', DefIntAryKey.NewWeapon],
  ['isOpen', DefIntAryKey.Open],
]);

/** The keys of the variables that scripts can name. An unknown name gives Null. */
export const GScriptVar = {
  getDefIntKey: (name: string): DefIntKey => INT_KEYS.get(name) ?? DefIntKey.Null,
  getDefStringKey: (name: string): DefStringKey => STRING_KEYS.get(name) ?? DefStringKey.Null,
  getDefIntArrayKey: (name: string): DefIntAryKey => ARRAY_KEYS.get(name) ?? DefIntAryKey.Null,
};
