import { DictManager } from '../../base/data/DictManager.ts';
import type { RichText } from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';

/** Explains a tapped word of a rich text, such as a buff in a skill's description. */
export class ViewBuffInfo extends GameScreen {
  rtContent!: RichText;

  initString(key: string): void {
    this.rtContent.text = DictManager.getString(key);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBuffInfo: ViewBuffInfo;
  }
}
