import { CD } from '../../base/define/CD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, TextComponent } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** Platforms that review builds. The label is hidden in the version under review. */
const REVIEWED: readonly CD.PlatformType[] = [CD.PlatformType.Byte, CD.PlatformType.WeChat];

/** Adds a line of the channel to the label of its node, such as where to reach the customer service. */
export class CptVeskServiceLabel extends Component {
  /** The field of the channel's remote mode that holds the line. */
  key = 'kf';

  protected override start(): void {
    const { platform, chMode, config } = ChannelConfig;
    if (REVIEWED.includes(platform)) {
      this.node.active = chMode.gv !== config.gameVer;
      if (!this.node.active) return;
    }
    const line = String(chMode[this.key] ?? '');
    const label = this.getComponent(TextComponent);
    if (JSTools.isNullStr(line) || !label) return;
    label.text = JSTools.isNullStr(label.text) ? line : `${label.text}\n${line}`;
  }
}
