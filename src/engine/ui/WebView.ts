import { Component } from '../core/Component.ts';
import { reportError } from '../core/report.ts';
import { layOver } from './overlay.ts';

/** Shows a web page on its node, above everything that the game draws, while the node is active. */
export class WebView extends Component {
  private address = '';
  private close = (): void => {};

  /** The address of the page, with http or https; any other is refused. */
  get url(): string {
    return this.address;
  }

  set url(address: string) {
    const safe = /^https?:\/\//i.test(address);
    if (!safe && address !== '') reportError(new Error(`A web view shows pages of the web only, not "${address}"`));
    this.address = safe ? address : '';
    if (this.isRunning) this.open();
  }

  protected override onEnable(): void {
    this.open();
  }

  protected override onDisable(): void {
    this.close();
  }

  private open(): void {
    this.close();
    this.close = () => {};
    if (!this.address) return;
    this.close = layOver(this.node, (document) => {
      const frame = document.createElement('iframe');
      frame.src = this.address;
      // The page may do its own work, but not lead the game away.
      frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-forms allow-popups');
      // A game page that is kept apart from others may show a foreign one only in this way.
      frame.setAttribute('credentialless', '');
      frame.referrerPolicy = 'no-referrer';
      frame.style.cssText = 'border:0;background:#fff';
      return frame;
    });
  }
}
