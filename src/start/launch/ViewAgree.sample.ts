import { AssetType, assets, instantiate } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { Samples } from '../../screens/samples.ts';

export default {
  async ViewAgree() {
    const bundle = await assets.loadBundle('main');
    GViewTop.addGameUI(instantiate(await bundle.load('tap/ViewAgree', AssetType.Prefab)));
  },
} satisfies Samples;
