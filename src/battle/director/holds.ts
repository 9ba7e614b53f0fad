import { Component, type Node } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { game } from '../running.ts';

/** Blocks the player's input while it runs. */
class InputHold extends Component {
  private release = (): void => {};

  protected override onEnable(): void {
    this.release = GViewTop.holdInput();
  }

  protected override onDisable(): void {
    this.release();
  }
}

/**
 * Blocks the player's input until the returned function is called, for a step that a node of the world has to finish. A
 * pause stops that step, so while it lasts the screens above the world take taps.
 */
export function holdInputFor(node: Node): () => void {
  const hold = node.addComponent(InputHold);
  return () => {
    hold.enabled = false;
    hold.destroy();
  };
}

/** The same, and halts the fight, which stays visible. */
export function holdBattleFor(node: Node): () => void {
  const releases = [holdInputFor(node), game.holdFight()];
  return () => {
    for (const release of releases) release();
  };
}
