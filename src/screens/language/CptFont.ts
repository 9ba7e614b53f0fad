import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { CD } from '../../base/define/CD.ts';
import { AssetType, assets, Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** The paths of loaded fonts, by slot. */
type Fonts = readonly string[];

/** Registers the fonts of all languages. Under a language without fonts, labels keep their current one. */
export class CptFont extends Component {
  m_arrFontZhCn: Fonts = [];
  m_arrFontZhHk: Fonts = [];
  m_arrFontEnUs: Fonts = [];
  m_arrFontJp: Fonts = [];
  m_arrFontKo: Fonts = [];

  protected override onLoad(): void {
    const languages: [CD.Language, Fonts][] = [
      [CD.Language.ZhCn, this.m_arrFontZhCn],
      [CD.Language.ZhHk, this.m_arrFontZhHk],
      [CD.Language.EnUs, this.m_arrFontEnUs],
      [CD.Language.Jp, this.m_arrFontJp],
      [CD.Language.Ko, this.m_arrFontKo],
    ];
    for (const [language, fonts] of languages) {
      VeskAssetManager.initLanguageFont(
        language,
        fonts.map((path) => assets.get(path, AssetType.Font) ?? undefined),
      );
    }
    VeskAssetManager.setLanguageFont(ChannelConfig.language);
  }
}
