import { CD } from '../../base/define/CD.ts';
import { Component, Sprite, type SpriteFrame } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** A picture, or the path of a loaded one. */
type Picture = SpriteFrame | string | null;

/** Shows the variant of a picture for the language that is current at its start. */
export class CptSpLang extends Component {
  spCn: Picture = null;
  spHk: Picture = null;
  spEn: Picture = null;

  protected override start(): void {
    this.refreshSprite();
  }

  refreshSprite(): void {
    const sprite = this.getComponent(Sprite);
    if (!sprite) return;
    const { language } = ChannelConfig;
    if (language === CD.Language.ZhCn) sprite.frame = this.spCn;
    else if (language === CD.Language.ZhHk) sprite.frame = this.spHk;
    else if (language === CD.Language.EnUs) sprite.frame = this.spEn;
  }
}
