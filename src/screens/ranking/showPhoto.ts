import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { isWebAddress } from '../../base/utils/webAddress.ts';
import type { Node } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';

/** Fills `holder` with a player's picture from the web, or empties it if there is no address. */
export function showPhoto(holder: Node, address: string | null | undefined): void {
  holder.destroyChildren();
  if (!isWebAddress(address)) return;
  // A sprite of its own, so that a late download cannot land on a row that shows another player by then.
  const sprite = VeskAssetManager.addSprite(holder);
  sprite.sizeMode = 'custom';
  sprite.node.size = holder.size;
  Channel.instance.loadRemoteSprite(sprite, address);
}
