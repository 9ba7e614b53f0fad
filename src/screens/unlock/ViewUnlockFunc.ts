import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { isValid, type Label, type Node, type RichText, type Sprite, toScreen, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../GameScreen.ts';
import { CptFunc } from './CptFunc.ts';

const NO_FUNCTION = -1;
const FADE_SECONDS = 0.5;
const FLIGHT_SECONDS = 0.8;

/** Announces a new function or challenge. A press reveals the function's button, and the icon flies to it. */
export class ViewUnlockFunc extends GameScreen {
  protected override readonly view = GD.View.ViewUnlockFunc;

  /** Everything but the icon. */
  panel!: Node;
  icon!: Sprite;
  /** The round button behind the icon. */
  badge!: Node;
  cardArea!: Node;
  /** The light behind the icon or the card. */
  burst!: Node;
  nameLabel!: Label;
  textLabel!: RichText;

  private func: number = NO_FUNCTION;
  /** The gate that is invisible until the icon arrives. */
  private hiddenGate: CptFunc | null = null;

  protected override get resBar(): readonly number[] {
    return [];
  }

  initViewUnlockFunc(func: number, name: string, text: string, icon: string): void {
    this.func = func;
    this.nameLabel.text = name;
    this.textLabel.text = text;
    VeskAssetManager.setSpriteFrame(this.icon, AD.Path.Camp + icon);
  }

  /** The challenge's icon stands in for its card until that has loaded. */
  initViewUnlockFuncCh(challenge: number, name: string, text: string): void {
    this.initViewUnlockFunc(NO_FUNCTION, name, text, 'goal');
    const icon = DBManager.getChallengeData(challenge)?.icon;
    if (icon) VeskAssetManager.setSpriteFrame(this.icon, AD.Path.Interact + icon);
    VeskAssetManager.loadAndCreateCpt(AD.CptName.CptChallengeItem, this.cardArea, (card) => {
      if (!this.isValid) return;
      this.badge.active = false;
      this.burst.y = this.cardArea.y;
      card.initChallengeData(challenge);
      card.canClick(false);
    });
  }

  protected override start(): void {
    GMusic.playSE(GD.SoundName.HeroG);
  }

  protected override onDestroy(): void {
    if (isValid(this.hiddenGate)) this.hiddenGate.opacity = 255;
  }

  onClickReveal(): void {
    if (this.hiddenGate) return;
    GConfig.emitEvent(GD.OnMessage.RefreshFunc);
    const gate = CptFunc.getCpt(this.func);
    if (!isValid(gate) || !gate.node.activeInHierarchy) {
      this.close();
      return;
    }
    this.holdInput();
    this.hiddenGate = gate;
    gate.opacity = 0;
    tween(this.panel).to(FADE_SECONDS, { opacity: 0 }).start();
    // The layouts have made room for the button by then.
    this.scheduleOnce(() => this.flyTo(gate.node), 0.05);
  }

  private flyTo(button: Node): void {
    const { badge } = this;
    const [to, origin] = [toScreen(button, 0, 0), toScreen(this.node, 0, 0)];
    tween(badge)
      .to(FLIGHT_SECONDS, { x: to.x - origin.x, y: to.y - origin.y, scale: 1 }, 'cubicOut')
      .call(() => this.close())
      .start();
  }

  private close(): void {
    if (this.func === GD.FuncId.Shop) GRecord.autoPopupPack(false);
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewUnlockFunc: ViewUnlockFunc;
  }
}
