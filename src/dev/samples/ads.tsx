import { AD } from '../../base/define/AD.ts';
import { AssetType, assets, instantiate } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { AdTag } from '../../screens/ads/AdTag.tsx';
import { GViewTop } from '../../screens/GViewTop.ts';
import { FullScreen, Panel, SafeArea } from '../../screens/kit/index.ts';
import { ports } from '../../screens/ports.ts';
import { closeSample, Sample } from './Sample.ts';

/** The offer of time without ads, to a player who has so many days of it. */
const offer = (days: number) => async (): Promise<void> => {
  await assets.bundle(AD.BundleName.Game)?.loadDir('texture/ui/', AssetType.Frame);
  Object.assign(ports.ChannelConfig, { isIap: true, getPriceString: () => '$4.99' });
  if (days > 0) GRecord.addResTime(0, days, false);
  const view = instantiate(
    <FullScreen tap={closeSample}>
      <Sample />
      <SafeArea>
        <Panel title="title_get_res" stands="middle">
          <AdTag />
        </Panel>
      </SafeArea>
    </FullScreen>,
  );
  GViewTop.addGameUI(view, 'offer');
};

export const adSamples = { 'ad-tag': offer(0), 'ad-tag-trial': offer(1 / 144) };
