import { AD } from '../../base/define/AD.ts';
import { AssetType, assets, instantiate } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import { FullScreen, Panel, SafeArea } from '../kit/index.ts';
import { closeSample, SampleRoot } from '../SampleRoot.ts';
import type { Samples } from '../samples.ts';
import { pretend } from '../samples.ts';
import { AdTag } from './AdTag.tsx';

/** The offer of time without ads, to a player who has so many days of it. */
const offer = (days: number) => async (): Promise<void> => {
  await assets.bundle(AD.BundleName.Game)?.loadDir('texture/ui/', AssetType.Frame);
  pretend(ChannelConfig, { isIap: true, getPriceString: () => '$4.99' });
  if (days > 0) GRecord.addResTime(0, days, { save: false });
  const view = instantiate(
    <FullScreen tap={closeSample}>
      <SampleRoot />
      <SafeArea>
        <Panel title="title_get_res" position="middle">
          <AdTag />
        </Panel>
      </SafeArea>
    </FullScreen>,
  );
  GViewTop.addGameUI(view, 'offer');
};

export default { 'ad-tag': offer(0), 'ad-tag-trial': offer(1 / 144) } satisfies Samples;
