import { Component, isValid, type Sprite } from '../../engine/index.ts';

/**
 * A bar of a body and an end cap, as wide as its node. The body starts at the left; the cap, a filled sprite with
 * `fillStart` 1, is the same round end turned around (`scaleX` -1), so that it fills from the body on.
 */
export class CptProgress extends Component {
  m_spProLeft: Sprite | null = null;
  m_spProRight: Sprite | null = null;

  get rightLength(): number {
    return isValid(this.m_spProRight) ? this.m_spProRight.node.width : 0;
  }

  get leftLength(): number {
    return this.totalLength - this.rightLength;
  }

  get totalLength(): number {
    return this.node.width;
  }

  /** Keeps the progress. */
  set totalLength(length: number) {
    const { node, progress, m_spProLeft: body, m_spProRight: cap } = this;
    node.width = length;
    if (!isValid(body) || !isValid(cap)) return;
    body.node.x = -node.anchorX * length;
    cap.node.x = (1 - node.anchorX) * length;
    this.progress = progress;
  }

  /** How full the bar is, 0 to 1. */
  get progress(): number {
    const { m_spProLeft: body, m_spProRight: cap, totalLength } = this;
    if (!isValid(body) || !isValid(cap) || totalLength === 0) return 0;
    const filled = body.node.width * (body.type === 'filled' ? body.fillRange : 1);
    return (filled + this.rightLength * Math.max(-cap.fillRange, 0)) / totalLength;
  }

  set progress(share: number) {
    const { m_spProLeft: body, m_spProRight: cap, leftLength, rightLength } = this;
    if (!isValid(body) || !isValid(cap)) return;
    const filled = (leftLength + rightLength) * share;
    cap.fillRange = (leftLength - filled) / rightLength;
    if (filled > rightLength) {
      body.type = 'sliced';
      body.node.width = Math.min(filled, leftLength);
    } else {
      body.type = 'filled';
      body.node.width = rightLength;
      body.fillRange = filled / rightLength;
    }
  }
}
