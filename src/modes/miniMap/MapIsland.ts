import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { RankData } from '../../base/tables/world.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { game, MAIN_MAP_ID } from '../../battle/running.ts';
import { GameMap } from '../../battle/world/GameMap.ts';
import { type Animation, type Button, Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { isMapUnlocked, startOfWorld } from '../../record/world/regions.ts';
import { showPortrait } from '../../screens/heroes/heroIcons.ts';
import { QUIET, WHITE } from '../../screens/kit/style.ts';
import { type Destination, type TravelOffer, travelOffer } from './travelOffer.ts';

/** The tint of an island that no way leads to yet. */
const DUSK = 0x8f86b8;

function portalOf({ id, iaPortal }: RankData): Destination['portal'] {
  if (iaPortal < 0) return 'none';
  return id === MAIN_MAP_ID || id === startOfWorld() || GRecord.isIaOpen(iaPortal) ? 'open' : 'closed';
}

/** One map on the mini map: its island, its portal, and marks for what is there. */
export class MapIsland extends Component {
  picture!: Sprite;
  title!: Label;
  button!: Button;
  portal!: Animation;
  lock!: Node;
  maze!: Node;
  heroTag!: Node;
  /** The face on the pin that shows where the team is. */
  leader!: Sprite;
  gateTag!: Node;
  chestTag!: Node;
  taskTag!: Node;
  bountyTag!: Node;

  onTap: () => void = () => {};

  /** Returns what a tap on it offers. */
  show(map: RankData, state: { isSafe: boolean; hasTask: boolean; hasBounty: boolean }): TravelOffer {
    const { id } = map;
    const destination = {
      isHere: id === game.mapId,
      isUnlocked: isMapUnlocked(id),
      portal: portalOf(map),
      hasGate: id === GRecord.getIaGateMap(),
    };
    const offer = travelOffer(destination, state.isSafe);
    this.node.name = `map${id}`;
    this.button.interactable = offer !== null;
    VeskAssetManager.setSpriteFrame(this.picture, `texture/ui/map/${id}`);
    this.picture.node.tint = destination.isUnlocked ? WHITE : DUSK;
    this.title.text = DictManager.getString(map.name);
    this.title.color = destination.isUnlocked ? WHITE : QUIET;
    this.lock.active = !destination.isUnlocked;
    this.maze.active = map.iaMaze >= 0 && !GRecord.isIaOpen(map.iaMaze);
    this.portal.node.active = destination.portal !== 'none';
    const restingClip = destination.portal === 'open' ? 'idle' : 'close';
    this.portal.play(offer === 'portal' ? 'show' : restingClip, true);

    this.heroTag.active = destination.isHere;
    const leader = DBManager.getHeroData(MainHeroManager.getSelectedHero()[0]);
    if (leader) showPortrait(this.leader, leader);
    this.gateTag.active = destination.hasGate;
    this.chestTag.active = id === GameMap.chestMap;
    this.taskTag.active = state.hasTask;
    this.bountyTag.active = state.hasBounty;
    if (state.hasBounty) CCTools.addActionShake(this.bountyTag, 5, 0.2, 3);
    return offer;
  }

  onClick(): void {
    this.onTap();
  }
}
