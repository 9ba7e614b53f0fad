import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DD } from '../../base/data/DD.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { type Button, Component, type Label, type Node, type RichText, resetOnRestart } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { CptVeskLabel } from '../language/CptVeskLabel.ts';
import { ports } from '../ports.ts';
import { ViewLayers } from '../top/ViewLayers.ts';
import { openOnce } from './openOnce.ts';

/** The speaker id of the boss. */
const BOSS = -1;
/** Seconds for which a new line cannot be tapped away. */
const SHORTEST = 0.3;

/** Resumes the script event that waits for the player's tap. */
const goOn = (): void => ports.VeskScript.endSuspend('ViewDialog');

/** The speech dialog of event scripts. */
export class ViewDialog extends Component {
  private static s_instance: ViewDialog | null = null;

  m_ndPanel!: Node;
  m_ndMod!: Node;
  m_ndHead!: Node;
  m_lbName!: Label;
  m_rtContent!: RichText;
  m_btnClick!: Button;
  /** They translate the name and the line again if the player changes the language meanwhile. */
  speakerText!: CptVeskLabel;
  lineText!: CptVeskLabel;
  /** The arrow that shows when the line can be dismissed. */
  ndMore!: Node;

  private m_iHeroId = BOSS;

  /**
   * Shows a line, opening the dialog if necessary. A waiting script event resumes when the player taps. With its key,
   * the line follows the language.
   */
  static showDialog(text: string, x: number, y: number, canClick: boolean, speaker: number, key?: string): void {
    openOnce(
      AD.CptName.ViewDialog,
      () => ViewDialog.s_instance,
      (view) => view.initViewDialog(text, x, y, canClick, speaker, key),
      // If the dialog does not load, the script must not wait for a tap.
      goOn,
    );
  }

  initViewDialog(text: string, x = 0, y = 0, canClick = false, speaker = 0, key = 'null'): void {
    ViewDialog.s_instance = this;
    this.m_rtContent.text = text;
    this.lineText.m_sKey = key;
    this.m_ndPanel.setPosition(x, y);
    // If the script does not wait, touches pass through to the game.
    this.m_btnClick.node.active = canClick;
    this.update();
    this.allowClick(false);
    this.unscheduleAll();
    this.scheduleOnce(() => this.allowClick(canClick), SHORTEST);
    if (speaker === BOSS) this.showBoss();
    else if (speaker !== this.m_iHeroId) this.showHero(speaker);
    this.m_iHeroId = speaker;
  }

  onClick(): void {
    GMusic.playSE(GD.SoundName.Click);
    this.allowClick(false);
    // The script of a paused map goes on later. Until then the line must not keep the player from what pauses the map.
    this.m_btnClick.node.active = false;
    goOn();
  }

  /** A line that nobody has to tap, or that was tapped, makes room for the screens that the player opens. */
  protected override update(): void {
    this.m_ndPanel.active = this.m_btnClick.node.active || !ViewLayers.instance?.gameUI.children.length;
  }

  protected override onDestroy(): void {
    if (ViewDialog.s_instance === this) ViewDialog.s_instance = null;
  }

  private allowClick(can: boolean): void {
    this.m_btnClick.interactable = can;
    this.ndMore.active = can;
  }

  private showBoss(): void {
    this.m_ndHead.active = true;
    this.m_ndMod.active = false;
    this.showName(DD.Key.BossName0, GD.Rare.Orange);
  }

  private showHero(hero: number): void {
    this.m_ndHead.active = false;
    this.m_ndMod.active = true;
    this.m_ndMod.destroyChildren();
    const row = DBManager.getHeroData(hero);
    if (!row) return;
    MainHeroManager.createHeroMod(row, this.m_ndMod, 'ui', GD.RoleAnimName.Idle);
    this.showName(row.name, row.rare);
  }

  private showName(key: string, rare: number): void {
    this.speakerText.m_sKey = key;
    this.speakerText.onLanguageChange();
    this.m_lbName.color = GD.RARE_COLORS[rare];
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewDialog: ViewDialog;
  }
}
