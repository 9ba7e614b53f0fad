import { GD } from '../../base/define/GD.ts';
import { Component, type Node, type Sprite } from '../../engine/index.ts';

/** The chest of a row of rewards: closed, ready to be opened, or open. */
export class CptChest extends Component {
  m_spChest!: Sprite;
  /** The closed and the open picture. */
  m_arrSfChest: string[] = [];
  /** Shown only while it can be opened. */
  m_arrCanOpen: Node[] = [];

  set state(state: GD.ChestState) {
    this.m_spChest.frame = this.m_arrSfChest[state === GD.ChestState.Open ? 1 : 0];
    for (const marker of this.m_arrCanOpen) marker.active = state === GD.ChestState.CanOpen;
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptChest: CptChest;
    CptChest2: CptChest;
  }
}
