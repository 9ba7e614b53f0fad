// The battle that the reference page and our engine both play: numbers, map and rules, the same to the last bullet.
import { seeded } from '../../src/engine/platform/testPlatform.ts';

export const VIEW = { width: 720, height: 1280 };
export const TILE = 128;
export const COLUMNS = 36;
export const ROWS = 32;
export const STEP = 1 / 60;
export const FIGHTER_RADIUS = 36;
export const BULLET_RADIUS = 12;
const WALLS = 300;
const FIGHTER_SPEED = 240;
const BULLET_SPEED = 600;

interface Point {
  x: number;
  y: number;
}

export interface Mover extends Point {
  /** Velocity in pixels a second. */
  vx: number;
  vy: number;
}

export interface Fighter extends Mover {
  aim: Point;
  health: number;
}

/** A number that rises from whoever was hit. */
interface FloatingNumber extends Point {
  alpha: number;
  text: string;
  /** It has just got a new text. */
  fresh: boolean;
}

/** y grows downwards; cells count from the upper left. */
export class Battle {
  /** Cells with a wall. */
  readonly solid: ReadonlySet<number>;
  readonly fighters: Fighter[];
  readonly bullets: Mover[];
  readonly numbers: FloatingNumber[];
  frame = 0;
  hits = 0;
  private readonly free: number[];
  private readonly random = seeded(7);

  constructor(scale: number) {
    const cells = [...Array(COLUMNS * ROWS).keys()];
    const isEdge = (cell: number) =>
      (cell % COLUMNS) % (COLUMNS - 1) === 0 || cell < COLUMNS || cell >= COLUMNS * (ROWS - 1);
    const edge = cells.filter(isEdge);
    const inner = this.shuffle(cells.filter((cell) => !isEdge(cell)));
    const walls = WALLS - edge.length;
    this.solid = new Set([...edge, ...inner.slice(0, walls)]);
    this.free = inner.slice(walls);
    // Random aims pull everyone towards the middle, so start there and the crowd stays as it is.
    const distance = (cell: number) =>
      Math.hypot((cell % COLUMNS) + 0.5 - COLUMNS / 2, Math.floor(cell / COLUMNS) + 0.5 - ROWS / 2);
    const start = this.shuffle([...this.free].sort((a, b) => distance(a) - distance(b)).slice(0, 150));
    this.fighters = Array.from({ length: 45 * scale }, (_, i) => ({
      ...this.centre(start[i]),
      vx: 0,
      vy: 0,
      aim: this.spot(),
      health: 1,
    }));
    this.bullets = Array.from({ length: 150 * scale }, () => this.place({ x: 0, y: 0, vx: 0, vy: 0 }));
    this.numbers = Array.from({ length: 60 }, () => ({ x: 0, y: 0, alpha: 0, text: '0', fresh: true }));
  }

  centre(cell: number): Point {
    return { x: ((cell % COLUMNS) + 0.5) * TILE, y: (Math.floor(cell / COLUMNS) + 0.5) * TILE };
  }

  /** Sends a bullet from a new random place in a new direction. */
  place(bullet: Mover): Mover {
    const angle = this.random() * Math.PI * 2;
    bullet.x = this.random() * COLUMNS * TILE;
    bullet.y = this.random() * ROWS * TILE;
    bullet.vx = Math.cos(angle) * BULLET_SPEED;
    bullet.vy = Math.sin(angle) * BULLET_SPEED;
    return bullet;
  }

  isOutside(x: number, y: number): boolean {
    return x < 0 || y < 0 || x > COLUMNS * TILE || y > ROWS * TILE;
  }

  hit(fighter: Fighter): void {
    this.hits++;
    fighter.health = fighter.health > 0.15 ? fighter.health - 0.1 : 1;
  }

  /** One step of the rules: reads where the fighters are, sets their velocities and the floating numbers. */
  tick(): void {
    const frame = ++this.frame;
    for (let i = 0; i < this.fighters.length; i++) {
      const fighter = this.fighters[i];
      if ((frame + i) % 60 === 0) fighter.aim = this.spot();
      const dx = fighter.aim.x - fighter.x;
      const dy = fighter.aim.y - fighter.y;
      const distance = Math.hypot(dx, dy);
      fighter.vx = distance > 8 ? (dx / distance) * FIGHTER_SPEED : 0;
      fighter.vy = distance > 8 ? (dy / distance) * FIGHTER_SPEED : 0;
    }
    for (let i = 0; i < this.numbers.length; i++) {
      const number = this.numbers[i];
      const age = (frame + i) % 30;
      number.fresh = age === 0 || frame === 1;
      if (number.fresh) {
        const fighter = this.fighters[Math.floor(this.random() * this.fighters.length)];
        number.x = fighter.x;
        number.y = fighter.y - 80;
        number.text = String(10 + Math.floor(this.random() * 990));
      }
      number.y -= 2;
      number.alpha = 1 - age / 30;
    }
  }

  private spot(): Point {
    return this.centre(this.free[Math.floor(this.random() * this.free.length)]);
  }

  private shuffle<T>(list: T[]): T[] {
    for (let i = list.length - 1; i > 0; i--) {
      const j = Math.floor(this.random() * (i + 1));
      [list[i], list[j]] = [list[j], list[i]];
    }
    return list;
  }
}
