import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { error } from '../../base/utils/log.ts';
import { AssetType, assets } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** By slot: titles, sentences, numbers, icons. Every language begins with these. */
export const LATIN_FONTS = ['load:font/title', 'load:font/text', 'load:font/title', 'load:font/title'];

const CHINESE: Readonly<Record<string, string>> = { [CD.Language.ZhCn]: 'simplified', [CD.Language.ZhHk]: 'chinese' };

/**
 * Downloads the fonts of the current language, if it has its own, and has all labels change to them. The Chinese ones
 * weigh a megabyte, so only their readers get them. Until then, or after a failure, the device's font stands in.
 */
export async function loadLanguageFonts(): Promise<void> {
  const { language } = ChannelConfig;
  const family = CHINESE[language];
  if (!family || VeskAssetManager.getFont(GD.Font.Title)?.path.includes(family)) return;
  try {
    const bundle = await assets.loadBundle(AD.BundleName.Game);
    const [title, text] = await Promise.all(
      ['title', 'text'].map((use) => bundle.load(`font/${family}_${use}`, AssetType.Font)),
    );
    const numbers = assets.get(LATIN_FONTS[0], AssetType.Font) ?? title;
    VeskAssetManager.initLanguageFont(language, [title, text, numbers, title]);
  } catch (failure) {
    error(failure);
    return;
  }
  if (language === ChannelConfig.language) ChannelConfig.refreshLanguage();
}
