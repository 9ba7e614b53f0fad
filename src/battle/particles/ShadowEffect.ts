import { engine, isValid, type Node, type Picture } from '../../engine/index.ts';
import { ParticleSprite, type Quad, whiteAt } from './ParticleSprite.ts';

/** One afterimage, placed in the world. */
interface ShadowImage extends Quad {
  /** Seconds since it was stamped. */
  time: number;
}

/** Leaves afterimages: copies of its picture that stay where the node was and fade out there. */
export class ShadowEffect extends ParticleSprite {
  /** The most afterimages alive at once. */
  maxSprite = 5;
  /** Seconds that an afterimage lives. */
  fadeTime = 1;
  /** Seconds that a start runs unless told otherwise; 0 or less runs until stopped. */
  duration = -1;
  playOnLoad = true;
  /** Afterimages copy this node's scales and angle. */
  originNode: Node | null = null;
  /** Its own node copies this one's position. */
  followNode: Node | null = null;

  /** The first `curSprite` entries are alive, oldest first; the others wait to be used again. */
  readonly datas: ShadowImage[] = [];
  curSprite = 0;
  isRun = false;

  /** Seconds until the next stamp, and until stamping ends. */
  private curTime = 0;
  private effCD = 0;

  startEff(seconds = this.duration): void {
    this.isRun = true;
    this.effCD = seconds;
  }

  /** Stops stamping; the afterimages fade as usual. */
  stopEff(): void {
    this.isRun = false;
  }

  stopAndClear(): void {
    this.stopEff();
    this.curSprite = 0;
    this.change();
  }

  protected override onLoad(): void {
    if (this.playOnLoad) this.startEff();
  }

  // A pooled node must not come back with the afterimages of its last use.
  protected override onDisable(): void {
    this.curSprite = 0;
    this.change();
  }

  protected override lateUpdate(seconds: number): void {
    if (!engine.isWatched) return;
    const hadImages = this.curSprite > 0;
    if (this.isRun && this.effCD > 0) {
      this.effCD -= seconds;
      this.isRun = this.effCD > 0;
    }
    this.curTime -= seconds;
    this.age(seconds);
    if (this.isRun && this.curTime <= 0 && this.curSprite < this.maxSprite) this.stamp();
    if (isValid(this.followNode)) this.node.setPosition(this.followNode.x, this.followNode.y);
    if (hadImages || this.curSprite > 0) this.change();
  }

  protected override paint(picture: Picture): void {
    const { mesh, node, frame } = this;
    if (!frame || this.curSprite === 0) return;
    mesh.beginRectangles(this.maxSprite);
    // The vertical anchor counts from the top here.
    for (let i = 0; i < this.curSprite; i++) this.addQuad(frame, this.datas[i], node.anchorX, 1 - node.anchorY);
    picture.setMesh(frame.texture, mesh, node);
  }

  private age(seconds: number): void {
    const { datas, fadeTime } = this;
    for (let i = 0; i < this.curSprite; i++) {
      datas[i].time += seconds;
      datas[i].color = whiteAt(Math.max(0, Math.floor(255 * (1 - datas[i].time / fadeTime))));
    }
    while (this.curSprite > 0 && datas[0].time >= fadeTime) {
      const oldest = datas[0];
      datas.shift();
      datas.push(oldest);
      this.curSprite--;
    }
  }

  private stamp(): void {
    this.curTime = this.fadeTime / this.maxSprite;
    this.datas[this.curSprite] ??= { x: 0, y: 0, scaleX: 1, scaleY: 1, angle: 0, color: 0, time: 0 };
    const image = this.datas[this.curSprite++];
    const origin = isValid(this.originNode) ? this.originNode : null;
    this.locate(image);
    image.scaleX = origin?.scaleX ?? 1;
    image.scaleY = origin?.scaleY ?? 1;
    image.angle = origin?.angle ?? 0;
    image.color = whiteAt(255);
    image.time = 0;
  }
}
