import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { isWebAddress } from '../../base/utils/webAddress.ts';
import { Component, type Node, type Sprite } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import type { RankedPlayer } from '../../online/server/protocol.ts';
import { isOffered } from '../../record/heroes/offered.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { showPortrait } from '../heroes/heroIcons.ts';

/** A player's picture. A hero that depends on the player's id stands in for a missing one. */
export class Avatar extends Component {
  standIn!: Sprite;
  /** Holds the downloaded picture. */
  photo!: Node;

  show({ uid, avatar }: RankedPlayer): void {
    this.clear();
    const heroes = rowsOf('HeroData').filter(({ id }) => isOffered(id));
    const hero = heroes[Math.max(0, uid) % heroes.length];
    this.standIn.node.active = hero !== undefined;
    if (hero) showPortrait(this.standIn, hero);
    if (!isWebAddress(avatar)) return;
    // A sprite of its own, so that a late download cannot land on a row that shows another player by then.
    const sprite = VeskAssetManager.addSprite(this.photo);
    sprite.sizeMode = 'custom';
    sprite.node.size = this.photo.size;
    Channel.instance.loadRemoteSprite(sprite, avatar);
  }

  clear(): void {
    this.standIn.node.active = false;
    this.photo.destroyChildren();
  }
}
