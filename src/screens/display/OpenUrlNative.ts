import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { log } from '../../base/utils/log.ts';
import { isWebAddress } from '../../base/utils/webAddress.ts';
import { Component } from '../../engine/index.ts';

/** Lets `<link=open:ADDRESS>` in the rich text of its node open a web page outside the game. */
export class OpenUrlNative extends Component {
  open(_touch: unknown, address: string): void {
    log('open', address);
    if (isWebAddress(address)) VeskJsb.callFunction('openUrl', address);
  }
}
