import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, TextComponent } from '../../engine/index.ts';

/**
 * Sets a label's text from the dictionary and its font for the language, and updates both when the language changes.
 */
export class CptVeskLabel extends Component {
  /** The dictionary key. With "null" it sets only the font. */
  m_sKey = 'null';
  /** The argument for the text's placeholder. */
  m_sFormat = 'null';
  m_iFont: GD.Font = GD.Font.Title;

  /** The fields as they were last applied. */
  private followed = '';

  // Already in `onLoad`, so that the creator can measure or overwrite the text before `start`.
  protected override onLoad(): void {
    this.onLanguageChange();
    GConfig.onEvent(GD.OnMessage.LanguageChange, this.onLanguageChange, this);
  }

  // Code that adds the component by hand sets its fields after `onLoad`.
  protected override start(): void {
    if (this.followed !== this.fields()) this.onLanguageChange();
  }

  protected override onDestroy(): void {
    CCTools.clearEventByTarget(this);
  }

  onLanguageChange(): void {
    this.followed = this.fields();
    this.updateFont();
    this.setLabelByKey(this.m_sKey, this.m_sFormat);
  }

  setLabelByKey(key: string, format = 'null'): void {
    const label = this.getComponent(TextComponent);
    if (!label || JSTools.isNullStr(key)) return;
    label.text = JSTools.isNullStr(format) ? DictManager.getString(key) : DictManager.getFormatString(key, format);
  }

  setFont(slot: GD.Font): void {
    const label = this.getComponent(TextComponent);
    const font = VeskAssetManager.getFont(slot);
    if (label && font) label.font = font;
  }

  updateFont(): void {
    this.setFont(this.m_iFont);
  }

  private fields(): string {
    return `${this.m_sKey} ${this.m_sFormat} ${this.m_iFont}`;
  }
}
