import { Component, type Node, type Sprite } from '../../engine/index.ts';
import type { RankedPlayer } from '../../online/server/protocol.ts';
import { isOffered } from '../../record/heroes/offered.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { showPortrait } from '../heroes/heroIcons.ts';
import { showPhoto } from './showPhoto.ts';

/** A player's picture. A hero that depends on the player's id stands in for a missing one. */
export class Avatar extends Component {
  standIn!: Sprite;
  /** Holds the downloaded picture. */
  photo!: Node;

  show({ uid, avatar }: RankedPlayer): void {
    const heroes = rowsOf('HeroData').filter(({ id }) => isOffered(id));
    const hero = heroes[Math.max(0, uid) % heroes.length];
    this.standIn.node.active = hero !== undefined;
    if (hero) showPortrait(this.standIn, hero);
    showPhoto(this.photo, avatar);
  }
}
