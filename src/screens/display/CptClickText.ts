import { AD } from '../../base/define/AD.ts';
import { Component, type Touch } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';

/** Explains the words of a rich text that are written as `<link=onClicked:KEY>…</link>`, with the text of that key. */
export class CptClickText extends Component {
  onClicked(_touch: Touch, key: string): void {
    GViewTop.loadView(AD.CptName.ViewBuffInfo, null, (view) => view.initString(key));
  }
}
