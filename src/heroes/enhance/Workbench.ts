import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { GD } from '../../base/define/GD.ts';
import { Component } from '../../engine/index.ts';
import type { GearSummary } from '../gear/GearSummary.ts';
import type { Onlooker } from '../gear/Onlooker.ts';

/** The scene above both panels of `ViewEnhance`: the piece on an anvil, and a hero who works on it. */
export class Workbench extends Component {
  summary!: GearSummary;
  smith!: Onlooker;

  /** Shows that the piece has become better. */
  celebrate(): void {
    this.smith.act('collect2');
    this.summary.bounce();
    VeskAssetManager.loadAndCreateUiEft('EftEnhance', this.summary.node);
    GMusic.playSE(GD.SoundName.LvUp);
  }
}
