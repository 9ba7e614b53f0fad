// The developer panel's trials of the channel's ads, payment and sharing. None of them grants anything.
import { DictManager } from '../../base/data/DictManager.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { channelSettings, sharePicture } from '../../online/channel/channelSettings.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const telling = (text: string) => () => GViewTop.showToast(text);

/** Also for a player who sees no ads. */
export const showAd = (): void =>
  ChannelConfig.showRewardAd(0, telling('success cb'), telling('fail cb'), telling('show fail cb'));

export const pay = (productId: string): void =>
  Channel.instance.pay(productId, 0, 0, false, telling('payed success'), (code) =>
    GViewTop.showToast(DictManager.getFormatString('toast_pay_fail', code)),
  );

export const share = (): void => VeskJsb.share('分享标题', '分享内容', sharePicture(), channelSettings.storePage);
