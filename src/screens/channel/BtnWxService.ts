import { Channel } from '../../online/channel/Channel.ts';
import { CptButton } from '../buttons/CptButton.ts';

/** The button of the mini-game builds that opens the platform's customer service. */
export class BtnWxService extends CptButton {
  override onClick(): void {
    Channel.instance.openCustomerService({ showMessageCard: true });
  }
}
