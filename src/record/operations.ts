// The operations of `GRecord`. Modules that also export internals list their public names.

export * from './calendar/daily.ts';
export * from './calendar/days.ts';
export * from './calendar/onlineTime.ts';
export * from './device/localRecord.ts';
export * from './device/settings.ts';
export * from './gear/autoEquip.ts';
export * from './gear/bag.ts';
export * from './gear/capacity.ts';
export * from './gear/decompose.ts';
export * from './gear/exclusiveWeapons.ts';
export * from './gear/freeUuids.ts';
export * from './gear/improving.ts';
export * from './gear/marks.ts';
export * from './gear/newPiece.ts';
export * from './gear/pieces.ts';
export * from './gear/slots.ts';
export * from './heroes/presets.ts';
export * from './heroes/relics.ts';
export * from './heroes/roster.ts';
export * from './heroes/talents.ts';
export { gameRecord } from './live.ts';
export * from './modes/camp.ts';
export * from './modes/challenges.ts';
export * from './modes/exchangeShops.ts';
export * from './modes/heldTicket.ts';
export * from './progress/difficulty.ts';
export * from './progress/level.ts';
export * from './progress/marks.ts';
export * from './progress/totals.ts';
export * from './pub/growingChances.ts';
export { refreshPub } from './pub/heroOffers.ts';
export * from './pub/prices.ts';
export * from './pub/recruiting.ts';
export * from './pub/state.ts';
export * from './pub/weaponOffers.ts';
export * from './resources/addResItem.ts';
export * from './resources/cards.ts';
export * from './resources/dailyItems.ts';
export * from './resources/drops.ts';
export * from './resources/gains.ts';
export * from './resources/items.ts';
export * from './resources/mapItems.ts';
export * from './resources/timeItems.ts';
export * from './resources/ways.ts';
export * from './saving/digests.ts';
export { _setArray, _setImportantKeyArray } from './saving/elements.ts';
export { checkMD5, checkRecordMD5, updateMD5, updateRecordMD5, uploadCheat } from './saving/guard.ts';
export {
  DownloadResult,
  downloadSavedata,
  loadLocalGameRecord,
  loadOtherRecord,
  loadRecordData,
  loadStartRecord,
} from './saving/load.ts';
export { getGameVersion, versionUpdate } from './saving/migrate.ts';
export {
  _saveGameRecord,
  checkAutoSave,
  checkLocalSave,
  countFights,
  deferringSaves,
  getRecordString,
  saveEvent,
  saveFights,
  saveGameRecord,
  savingOnce,
} from './saving/save.ts';
export * from './saving/start.ts';
export * from './saving/upload.ts';
export * from './season/activity.ts';
export * from './season/battlePass.ts';
export * from './season/funds.ts';
export * from './season/giftPass.ts';
export * from './season/invitation.ts';
export * from './season/newServer.ts';
export { getCurGiftDate } from './season/seasons.ts';
export * from './season/signIn.ts';
export * from './shop/autoPopupPack.ts';
export * from './shop/charges.ts';
export * from './shop/firstPurchases.ts';
export * from './shop/packs.ts';
export * from './shop/supplies.ts';
export * from './tasks/claimedCodes.ts';
export * from './tasks/claimedMails.ts';
export * from './tasks/claiming.ts';
export * from './tasks/counting.ts';
export * from './tasks/functions.ts';
export * from './tasks/mainQuest.ts';
export * from './town/ashram.ts';
export * from './town/bounties.ts';
export * from './town/buildings.ts';
export * from './town/dispatch.ts';
export * from './town/workshop.ts';
export * from './world/chests.ts';
export * from './world/expeditions.ts';
export {
  addExploredEntry,
  addExploredMap,
  checkExploredEntry,
  checkExploredMap,
  getExploredEntry,
  getExploredReward,
  setExploredReward,
} from './world/exploration.ts';
export * from './world/objects.ts';
