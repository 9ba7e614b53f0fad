/*
 * Gives two samples of the community view: one as it opens, and one that first pretends the
 * channel is Tap.
 */
import { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

export default {
  ViewCommunity: opening('ViewCommunity'),
  'ViewCommunity-tapTap'() {
    pretend(ChannelConfig, { channel: CCD.ChannelId.Tap, chMode: { qq: 123_456_789 } });
    opening('ViewCommunity')();
  },
} satisfies Samples;
