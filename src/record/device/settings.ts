/*
 * Keeps the player's device settings in one record and passes them on to the systems that act on
 * them. Loading takes the stored values over into the record, sets the five on/off systems from
 * it, and then hands on the save slot and language, or picks a language when nothing is stored.
 * Later changes come through the setters, which apply a value at once, compare it with the record
 * and store the whole record if it differs.
 */
import { GMusic } from '../../base/audio/GMusic.ts';
import { GVibrate } from '../../base/audio/GVibrate.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { bit, newRecord, number, type RecordOf, text } from '../fieldKinds.ts';
import { ports } from '../ports.ts';
import { readRecord, takeKnown } from '../saving/storedRecord.ts';

export const SETTING_KEY = 'QV_VESK_SETTING_202306';

/** The player's settings on this device. */
const fields = {
  sound: bit(1),
  se: bit(1),
  vibrate: bit(1),
  /** Battle effects. */
  eff: bit(1),
  /** Floating damage numbers. */
  hitNum: bit(1),
  /** The account's save slot on the server: 1 or 2. Each start asks the server for it. */
  saveid: number(1),
  lang: text(CD.Language.ZhCn),
};
type SettingRecord = RecordOf<typeof fields>;

export const defaultSettingRecord = (): SettingRecord => newRecord(fields);

export const settingRecord = resetOnRestart(defaultSettingRecord());

/** Applies each setting to the system that it controls. */
const switches = {
  sound: (on: boolean) => {
    GMusic.soundSwitch = on;
  },
  se: (on: boolean) => {
    GMusic.seSwitch = on;
  },
  vibrate: (on: boolean) => {
    GVibrate.vibrateSwitch = on;
  },
  eff: (on: boolean) => {
    ports.EffectManager.effSwitch = on;
  },
  hitNum: (on: boolean) => {
    ports.HitNumManager.hitNumSwitch = on;
  },
};
type Switch = keyof typeof switches;
/**
 * The cast holds because `switches` is a literal with just these keys. A switch added there is
 * also applied on loading, but needs a field of the same name in the record.
 */
const SWITCHES = Object.keys(switches) as Switch[];

const saveSettingRecord = (): void => void CCTools.saveRecord(settingRecord, SETTING_KEY);

/** Reads and applies the settings. On the first start it picks the language by channel and device. */
export function loadSettingRecord(): void {
  const stored = readRecord(SETTING_KEY);
  if (stored) takeKnown(settingRecord, fields, stored);
  // This also runs when nothing was stored, so that the defaults of 1 turn everything on. A value
  // other than 1 counts as off.
  for (const name of SWITCHES) switches[name](settingRecord[name] === 1);
  if (stored) {
    ServerTool.saveId = settingRecord.saveid;
    ChannelConfig.language = settingRecord.lang;
  } else {
    // The record still holds the default ZhCn here, so picking ZhCn stores nothing, while EnUs or
    // ZhHk is saved at once.
    setLangSetting(firstLanguage());
  }
}

function firstLanguage(): CD.Language {
  const { ChannelId } = CCD;
  switch (ChannelConfig.channel) {
    case ChannelId.Bramor:
      return CD.Language.EnUs;
    case ChannelId.Google:
    case ChannelId.Qoo:
      return deviceLanguage();
    default:
      return CD.Language.ZhCn;
  }
}

/** The game's language that is nearest to the device's. */
export function deviceLanguage(): CD.Language {
  // Brings both spellings to one form: `zh_tw` becomes `zh-tw` and gives ZhHk. A code that matches
  // none of those below, such as `en-us`, gives EnUs.
  const code = engine.platform.language.replace('_', '-');
  if (['zh-hk', 'zh-tw', 'zh-mo'].includes(code)) return CD.Language.ZhHk;
  return code === 'zh-cn' ? CD.Language.ZhCn : CD.Language.EnUs;
}

function change<Field extends keyof SettingRecord>(field: Field, value: SettingRecord[Field], save: boolean): void {
  // An equal value costs no write. With `save` false, a new value waits in memory until some later
  // change stores the whole record.
  if (settingRecord[field] === value) return;
  settingRecord[field] = value;
  if (save) saveSettingRecord();
}

const switchSetter =
  (name: Switch) =>
  (on: boolean, save = true): void => {
    // Applied before the comparison in `change`, so the system is set even if the record already
    // holds this value.
    switches[name](on);
    change(name, on ? 1 : 0, save);
  };

export const setSoundSetting = switchSetter('sound');
export const setSeSetting = switchSetter('se');
export const setVibrateSetting = switchSetter('vibrate');
export const setEffectSetting = switchSetter('eff');
export const setHitNumSetting = switchSetter('hitNum');

export function setLangSetting(language: string, save = true): void {
  ChannelConfig.language = language;
  change('lang', language, save);
}

/** Switches the save slot, from the next start on. */
export function changeSaveId(slot: number): void {
  // `change` would skip an equal slot by itself, but ServerTool would still be told of a switch.
  if (slot === settingRecord.saveid) return;
  change('saveid', slot, true);
  ServerTool.changeSaveid(slot);
}
