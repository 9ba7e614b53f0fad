import { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { Page } from './ViewCommunity.ts';

export default {
  ViewCommunity: opening('ViewCommunity'),
  'ViewCommunity-tapTap'() {
    pretend(ChannelConfig, { channel: CCD.ChannelId.Tap, chMode: { qq: 123_456_789 } });
    opening('ViewCommunity')();
  },
  'ViewCommunity-club'() {
    pretend(ChannelConfig, { channel: CCD.ChannelId.Pelvar });
    GViewTop.loadView('ViewCommunity', null, (view) => {
      view.scheduleOnce(() => {
        view.tabs.selected = Page.GameClub;
        view.tabs.onSelect(Page.GameClub);
      }, 0.1);
    });
  },
} satisfies Samples;
