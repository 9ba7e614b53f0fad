import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, TextComponent } from '../../engine/index.ts';

/** Writes a text of the dictionary on the label of its node, in the font of the language, and follows that language. */
export class CptVeskLabel extends Component {
  /** The key of the text; "null" leaves the writing to the screen and cares for the font alone. */
  m_sKey = 'null';
  /** What fills the place that the text keeps free. */
  m_sFormat = 'null';
  m_iFont: GD.Font = GD.Font.Title;

  /** What the fields were when they were last followed. */
  private followed = '';

  // As soon as it is there: whoever creates it may measure the text, or write another one, before anything starts.
  protected override onLoad(): void {
    this.onLanguageChange();
    GConfig.onEvent(GD.OnMessage.LanguageChange, this.onLanguageChange, this);
  }

  // Whoever adds it to a node by hand sets its fields only after that.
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
