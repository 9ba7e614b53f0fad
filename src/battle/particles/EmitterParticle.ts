import { radians } from '../../engine/index.ts';
import { DrawnValue, type EmitterSettings, toByte } from './particleValues.ts';
import { visualRandom } from './visualRandom.ts';

/** One particle. An emitter makes its particles once and uses them again and again. */
export class EmitterParticle {
  active = false;
  /** The centre, in the emitter node's space. */
  x = 0;
  y = 0;
  /** The drawn size; the height only counts when the emitter has a `yScale`. */
  width = 0;
  height = 0;
  /** Degrees, counter-clockwise. */
  curRotation = 0;
  /** Red in the lowest byte, alpha in the highest. */
  color = 0xffffffff;
  /** Which of the emitter's sprites it shows. */
  frame = 0;
  /** Its lifetime and what is left of it, in milliseconds. */
  life = 0;
  currentLife = 0;

  private readonly xScale = new DrawnValue();
  private readonly yScale = new DrawnValue();
  private readonly velocity = new DrawnValue();
  private readonly angle = new DrawnValue();
  private readonly rotation = new DrawnValue();
  private readonly wind = new DrawnValue();
  private readonly gravity = new DrawnValue();
  private readonly transparency = new DrawnValue();
  private direction = 0;
  private angleCos = 1;
  private angleSin = 0;
  private tint = 0xffffff;

  constructor(
    private readonly settings: EmitterSettings,
    private readonly frameCount: number,
  ) {}

  /** Begins a new life somewhere in the spawn shape, which has the given size. */
  activate(life: number, spawnWidth: number, spawnHeight: number): void {
    const { settings } = this;
    const { xScale, yScale, velocity, angle, rotation, wind, gravity, xOffset, yOffset } = settings;
    this.life = life;
    this.currentLife = life;
    this.frame = settings.spriteMode === 'random' ? Math.floor(visualRandom() * this.frameCount) : 0;
    velocity.draw(this.velocity);
    angle.draw(this.angle);
    xScale.draw(this.xScale);
    yScale.draw(this.yScale);
    rotation.draw(this.rotation);
    wind.draw(this.wind);
    gravity.draw(this.gravity);
    settings.transparency.draw(this.transparency);
    this.head(angle.read(this.angle, 0));
    this.resize(0);
    if (rotation.active) this.turn(0, settings.aligned);
    this.tint = settings.tint.getColor(0);
    this.x = xOffset.active ? xOffset.newLowValue() : 0;
    this.y = yOffset.active ? yOffset.newLowValue() : 0;
    this.scatter(spawnWidth, spawnHeight);
  }

  /** Ages, moves and colours it. Returns false when its life is over. */
  update(seconds: number, milliseconds: number): boolean {
    if (this.currentLife <= milliseconds) return false;
    this.currentLife -= milliseconds;
    const percent = 1 - this.currentLife / this.life;
    const { xScale, yScale, velocity, rotation, tint, transparency, aligned, spriteMode } = this.settings;
    if (xScale.changes || yScale.changes) this.resize(percent);
    if (velocity.active) this.move(percent, seconds);
    if (rotation.changes || (velocity.active && aligned)) this.turn(percent, velocity.active && aligned);
    if (tint.changes) this.tint = tint.getColor(percent);
    this.color = ((toByte(transparency.read(this.transparency, percent)) << 24) | this.tint) >>> 0;
    if (spriteMode === 'animated') this.frame = Math.min(Math.floor(percent * this.frameCount), this.frameCount - 1);
    return true;
  }

  private head(direction: number): void {
    this.direction = direction;
    this.angleCos = Math.cos(radians(direction));
    this.angleSin = Math.sin(radians(direction));
  }

  private resize(percent: number): void {
    this.width = this.settings.xScale.read(this.xScale, percent);
    this.height = this.settings.yScale.read(this.yScale, percent);
  }

  private turn(percent: number, aligned: boolean): void {
    this.curRotation = this.settings.rotation.read(this.rotation, percent) + (aligned ? this.direction : 0);
  }

  private move(percent: number, seconds: number): void {
    const { velocity, angle, wind, gravity } = this.settings;
    if (angle.changes) this.head(angle.read(this.angle, percent));
    const step = velocity.read(this.velocity, percent) * seconds;
    this.x += step * this.angleCos;
    this.y += step * this.angleSin;
    if (wind.active) this.x += wind.read(this.wind, percent) * seconds;
    if (gravity.active) this.y += gravity.read(this.gravity, percent) * seconds;
  }

  private scatter(width: number, height: number): void {
    const { shape } = this.settings.spawnShape;
    if (shape === 'square') {
      this.x += (visualRandom() - 0.5) * width;
      this.y += (visualRandom() - 0.5) * height;
    } else if (shape === 'line') {
      const share = visualRandom();
      this.x += width * share;
      this.y += height * share;
    } else if (shape === 'ellipse' && width !== 0 && height !== 0) {
      this.scatterInEllipse(width / 2, height / 2);
    }
  }

  private scatterInEllipse(radiusX: number, radiusY: number): void {
    const { edges, side } = this.settings.spawnShape;
    const direction = visualRandom() * (edges ? EDGE_ARCS[side] : 360);
    // The root spreads particles evenly over the area.
    const distance = edges ? 1 : Math.sqrt(visualRandom());
    this.x += Math.cos(radians(direction)) * radiusX * distance;
    this.y += Math.sin(radians(direction)) * radiusY * distance;
    if (edges) this.head(direction);
  }
}

/** The degrees of an ellipse's outline that each side covers. */
const EDGE_ARCS = { both: 360, top: -179, bottom: 179 } as const;
