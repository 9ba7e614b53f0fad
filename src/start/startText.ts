import texts from '../../content/texts/start.ts';
import { CCTools } from '../base/utils/CCTools.ts';
import { Component, engine, inLanguage, TextComponent } from '../engine/index.ts';

export type StartTextKey = keyof typeof texts;

/** Read directly, because the record's code has not arrived when the launch scene shows. */
const SETTING_KEY = 'QV_VESK_SETTING_202306';

/** The language of the stored settings, or the device's when there are none yet. */
function startLanguage(): string {
  const chosen = CCTools.loadRecord<{ lang: unknown }>(SETTING_KEY)?.lang;
  return (typeof chosen === 'string' ? chosen : engine.platform.language).replace('_', '-');
}

/** A text of the first screens, which cannot wait for the dictionary. */
export const startText = (key: StartTextKey, language = startLanguage()): string => inLanguage(language, texts[key]);

/** Writes one of these texts on its node. */
export class StartLabel extends Component {
  textKey: StartTextKey | null = null;

  protected override start(): void {
    // The load scene may have written it before, in the game's language, which can differ from the device's.
    if (!this.getComponent(TextComponent)?.text) this.show();
  }

  show(language?: string): void {
    const label = this.getComponent(TextComponent);
    if (label && this.textKey) label.text = startText(this.textKey, language);
  }
}
