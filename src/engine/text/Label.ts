import type { TextRun } from './layOutText.ts';
import { TextComponent } from './TextComponent.ts';

/** A text in one colour. For one that changes many times a second take a `NumberLabel`. */
export class Label extends TextComponent {
  protected override runs(): TextRun[] {
    return [{ text: this.text }];
  }
}
