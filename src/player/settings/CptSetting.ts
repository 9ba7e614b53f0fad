import { GMusic } from '../../base/audio/GMusic.ts';
import { Component, type Toggle } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { ports } from '../../record/ports.ts';

export const SettingType = { Sound: 0, Se: 1, Effect: 2, HitNum: 3 } as const;
export type SettingType = (typeof SettingType)[keyof typeof SettingType];

const SWITCHES: Record<SettingType, { isOn(): boolean; turn(on: boolean): void }> = {
  [SettingType.Sound]: { isOn: () => GMusic.soundSwitch, turn: GRecord.setSoundSetting },
  [SettingType.Se]: { isOn: () => GMusic.seSwitch, turn: GRecord.setSeSetting },
  [SettingType.Effect]: { isOn: () => ports.EffectManager.effSwitch, turn: GRecord.setEffectSetting },
  [SettingType.HitNum]: { isOn: () => ports.HitNumManager.hitNumSwitch, turn: GRecord.setHitNumSetting },
};

/** A row of the settings that turns one thing on or off. */
export class CptSetting extends Component {
  m_iType: SettingType = SettingType.Sound;
  onToggle!: Toggle;
  offToggle!: Toggle;

  protected override start(): void {
    const chosen = SWITCHES[this.m_iType].isOn() ? this.onToggle : this.offToggle;
    chosen.isChecked = true;
  }

  onClick(): void {
    SWITCHES[this.m_iType].turn(this.onToggle.isChecked);
  }
}
