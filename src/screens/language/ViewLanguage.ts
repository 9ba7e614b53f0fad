/*
 * Ticks the current language when the screen starts and sets the ticked one on OK. Both steps
 * translate by position, so the first values of `CD.Language` must match the rows of the prefab.
 */
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ToggleGroup } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GameScreen } from '../GameScreen.ts';
import { GViewTop } from '../GViewTop.ts';

/** In the order of the toggles, of which there may be fewer. */
const LANGUAGES: readonly string[] = Object.values(CD.Language);

/** The language choice. */
export class ViewLanguage extends GameScreen {
  protected override readonly view = GD.View.ViewLanguage;

  m_tcLanguage!: ToggleGroup;

  protected override start(): void {
    // A language without a toggle gives undefined, and the prefab's first tick stays.
    const current = this.m_tcLanguage.toggles[LANGUAGES.indexOf(ChannelConfig.language)];
    if (current) current.isChecked = true;
  }

  onClickOk(): void {
    this.node.destroy();
    const { checkedIndex } = this.m_tcLanguage;
    // With nothing ticked the language stays.
    if (checkedIndex >= 0) GViewTop.setLanguage(LANGUAGES[checkedIndex]);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewLanguage: ViewLanguage;
  }
}
