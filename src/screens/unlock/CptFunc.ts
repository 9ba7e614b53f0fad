import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptShow } from '../switches/CptShow.ts';

/**
 * A gate: shows its node only while a function is unlocked. It looks again only on `RefreshFunc`, so the button of a
 * function that was unlocked silently waits for its announcement.
 */
export class CptFunc extends GameComponent {
  m_iFunc: GD.FuncId = GD.FuncId.Map;
  /** Shows the node while the function is locked. */
  reverse = false;

  private static readonly gates = new Map<number, CptFunc>();

  /** The function's gate that was loaded or shown last. It may be destroyed by now. */
  static getCpt(func: number): CptFunc | undefined {
    return CptFunc.gates.get(func);
  }

  /** A `CptShow` on the same node has to agree. */
  set active(isOpen: boolean) {
    const filter = this.getComponent(CptShow);
    if (filter) filter.setShow(0, isOpen);
    else this.node.active = isOpen;
  }

  set opacity(value: number) {
    this.node.opacity = value;
  }

  // Not in `start`: a locked button must not show for a frame.
  protected override onLoad(): void {
    CptFunc.gates.set(this.m_iFunc, this);
    this.subscribe(GD.OnMessage.RefreshFunc, this.refresh);
    this.refresh();
  }

  protected override onEnable(): void {
    CptFunc.gates.set(this.m_iFunc, this);
  }

  refresh(): void {
    this.active = GRecord.funcIsUnlock(this.m_iFunc) !== this.reverse;
  }

  static {
    resetOnRestart(this);
  }
}
