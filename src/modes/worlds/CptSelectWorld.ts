import { worldIcon } from '../../../content/art/names.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { QUIET, WHITE } from '../../screens/kit/style.ts';
import { worldName } from '../common/worldNames.ts';
import { isWorldOpen } from './worldTravel.ts';

/** The tab of one world. */
export class CptSelectWorld extends Component {
  icon!: Sprite;
  title!: Label;
  lock!: Node;
  openLook!: Node;
  selectedLook!: Node;

  world = 0;
  private isOpen = false;

  initCptSelectWorld(world: number, selected: boolean): void {
    this.world = world;
    this.node.name = `world${world}`;
    this.isOpen = isWorldOpen(world);
    this.title.text = worldName(world);
    VeskAssetManager.setIcon(this.icon, worldIcon(world));
    CCTools.setSpriteGray(this.icon, !this.isOpen);
    this.lock.active = !this.isOpen;
    this.openLook.active = this.isOpen;
    this.setSelect(selected);
  }

  setSelect(selected: boolean): void {
    this.selectedLook.active = selected;
    this.title.color = selected ? WHITE : QUIET;
  }

  onClick(): void {
    GMusic.playSE(this.isOpen ? GD.SoundName.Click : GD.SoundName.Close);
    if (!this.isOpen) GViewTop.showDictToast('toast_world_lock');
    else if (!this.selectedLook.active) GConfig.emitEvent(GD.OnMessage.SelectWorld, this);
  }
}

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.SelectWorld]: [tab: CptSelectWorld];
  }
}
