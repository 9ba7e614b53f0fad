import { addressOn } from '../../base/utils/webAddress.ts';
import { Component, type Node, RichText, type WebView } from '../../engine/index.ts';
import { channelSettings } from '../../online/channel/channelSettings.ts';
import { type StartTextKey, startText } from '../startText.ts';

const link = (key: StartTextKey, method: string) => `<color=#0064c8><link=${method}>${startText(key)}</link></c>`;

/** The privacy notice, whose two links open the publisher's pages in a web view. */
export class CptRichTextClick extends Component {
  /** Holds the web view and its close button. */
  m_ndWeb!: Node;
  m_wv!: WebView;

  protected override start(): void {
    const label = this.getComponent(RichText);
    if (label) {
      label.text = startText('start_privacy_notice')
        .replace('%s', link('start_user_agreement', 'onClickRichText0'))
        .replace('%s', link('start_privacy_policy', 'onClickRichText1'));
    }
    this.m_ndWeb.active = false;
  }

  onClickRichText0(): void {
    this.open('xy/yhfwxy.html');
  }

  onClickRichText1(): void {
    this.open('xy/ysxy.html');
  }

  onClickCloseWebView(): void {
    this.m_ndWeb.active = false;
  }

  private open(path: string): void {
    const site = channelSettings.publisherSite;
    if (!site) return;
    this.m_wv.url = addressOn(site, path);
    this.m_ndWeb.active = true;
  }
}
