/*
 * Runs the developer panel. At the start it passes itself to createOptions and builds one row for
 * each spec that comes back. The commands then call back through the Panel interface to close it,
 * open a screen, travel or switch the statistics display.
 */
import { AD } from '../../base/define/AD.ts';
import { game } from '../../battle/running.ts';
import { engine, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part, showParts } from '../../screens/kit/index.ts';
import type { CptFrameStatistics } from './CptFrameStatistics.ts';
import type { CptGMOption } from './CptGMOption.ts';
import { tellNotFound } from './entries.ts';
import { extraScreens } from './extraScreens.ts';
import { createOptions, type Panel } from './options.ts';

/** The developer panel: a list of commands, which `options.ts` has. Its toasts are for developers and not translated. */
export class ViewGM extends GameScreen implements Panel {
  rows!: Node;
  row!: Part<CptGMOption>;
  statistics!: Part<CptFrameStatistics>;

  protected override start(): void {
    showParts(this.row, this.rows, createOptions(this), (row, spec) => row.init(spec));
  }

  close(): void {
    this.node.destroy();
  }

  open(name: AD.CptName): void {
    GViewTop.loadView(name);
    this.close();
  }

  openByName(name: string): void {
    // Only names that begin with "View" count, so the name of a button or a part is reported as
    // not found.
    const view = Object.values(AD.CptName).find((known) => known === name && known.startsWith('View'));
    // The extra screens are asked first, so they win where a view has the same name. While `open`
    // is null, the lookup falls through to AD.CptName.
    if (extraScreens.open?.(name)) this.close();
    else if (view) this.open(view);
    else tellNotFound(name, 'view');
  }

  travel(mapId: number): boolean {
    // A run's stage lies over the field map, and only the run's end takes it away.
    if (game.isMaze) {
      GViewTop.showToast('leave the maze first!!!');
      return false;
    }
    game.changeMap(mapId);
    return true;
  }

  /** The display outlives the panel, and every scene. */
  private get shownStatistics(): CptFrameStatistics | undefined {
    // Searching under GViewTop's node, instead of keeping a reference, lets a new panel find the
    // display that an earlier panel created.
    return GViewTop.instance?.node.getComponentsInChildren(this.statistics.type).find(({ isValid }) => isValid);
  }

  get showsStatistics(): boolean {
    return this.shownStatistics !== undefined;
  }

  set showsStatistics(shows: boolean) {
    // Removing the present display first keeps it to one when true is set twice.
    this.shownStatistics?.node.destroy();
    if (shows && GViewTop.instance) createPart(this.statistics, GViewTop.instance.node);
  }

  onClickWorkshop(): void {
    if (engine.scene.name === AD.SceneName.Workshop) return;
    GRecord.saveGameRecord();
    GViewTop.changeScene(AD.SceneName.Workshop);
    this.close();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewGM: ViewGM;
  }
}
