import { type Camera, type Edges, engine, type Point, type Size } from '../../engine/index.ts';
import type { MapTerrain } from '../world/MapTerrain.ts';

/** The camera looks at a point this far above the leader's feet. */
export const LOOK_UP = 100;
/** The camera is drawn back by a tenth of the way that its target went in the last ten frames. */
const TRAIL_LENGTH = 10;
const LAG = 0.1;
/** The seconds of a glance: each of its glides, and the rest between them. */
const GLANCE = { glide: 0.6, rest: 1.2 };
/** A leader who has gone this far wants to see its way. */
const SET_OFF = 5;
/** A picture that has to move for a fight goes this much farther than it must, so that it can rest again. */
const SPARE = 30;
/** The picture sets off and comes to rest in about so many seconds each. */
const EASE_SECONDS = 0.7;
const ON_LEADER: Readonly<Point> = { x: 0, y: 0 };

/** What the player wants to see while the leader stands. Where not all of it fits, the heroes go first. */
export interface Fight {
  heroes: readonly Fighter[];
  foes: readonly Fighter[];
  /** How far the display reaches into the picture. */
  covered: Edges;
}

/** The middle of a figure and how far it reaches from there. */
export interface Fighter extends Point {
  radius: number;
}

type Bounds = Pick<MapTerrain, 'mapWidth' | 'mapHeight' | 'cameraBorder' | 'cameraHeadroom'>;

const mix = (from: number, to: number, share: number): number => from * (1 - share) + to * share;

const mixPoints = (from: Point, to: Point, share: number): Point => ({
  x: mix(from.x, to.x, share),
  y: mix(from.y, to.y, share),
});

/** A stretch along one axis. */
interface Span {
  from: number;
  to: number;
}

const around = (middle: number, radius: number): Span => ({ from: middle - radius, to: middle + radius });

/**
 * Moves the picture along one axis so that all `shown` things lie in its free part, which `free` tells from its middle. If
 * they don't fit, it moves no farther than is of use.
 */
function uncover(middle: number, shown: readonly Span[], free: Span): number {
  const lowest = Math.max(...shown.map(({ to }) => to)) - free.to;
  const highest = Math.min(...shown.map(({ from }) => from)) - free.from;
  const spare = Math.min(SPARE, Math.max(highest - lowest, 0) / 2);
  if (middle < Math.min(lowest, highest)) return Math.min(lowest, highest) + spare;
  if (middle > Math.max(lowest, highest)) return Math.max(lowest, highest) - spare;
  return middle;
}

/** The nearest centre that keeps a view inside the map and its border; the map's middle if the view is too large. */
function keepInside(centre: number, viewSize: number, mapSize: number, border: number): number {
  const lowest = viewSize / 2 - border;
  const highest = mapSize + border - viewSize / 2;
  return lowest > highest ? mapSize / 2 : Math.min(Math.max(centre, lowest), highest);
}

/** The centre nearest to this point that a picture of this size, in the map's units, can have. */
const keepOnMap = ({ x, y }: Point, { width, height }: Size, map: Bounds): Point => ({
  x: keepInside(x, width, map.mapWidth, map.cameraBorder),
  y: keepInside(y, height, map.mapHeight + map.cameraHeadroom, map.cameraBorder),
});

/** Where a picture of this size stands while a leader is at this point. */
export const pictureOn = ({ x, y }: Point, size: Size, map: Bounds): Point =>
  keepOnMap({ x, y: y + LOOK_UP }, size, map);

/** Runs from 0 to 1 in the given seconds. */
class Progress {
  private elapsed = 0;

  constructor(private readonly duration = 0) {}

  advance(seconds: number): number {
    this.elapsed += seconds;
    return this.elapsed >= this.duration ? 1 : this.elapsed / this.duration;
  }
}

/** Moves the world's camera: it follows the leader with a slight lag, zooms, and glides to a point and back. */
export class CameraRig {
  private zoom = { from: 1, to: 1, progress: new Progress() };
  private aim: { point: Point; isReturning: boolean; progress: Progress } | null = null;
  private trail: Point[] = [];
  private glance: { leader: Point; progress: Progress } | null = null;
  /** How far the picture stands from where it follows the leader, how far it is to stand, and what lies between. */
  private lean = ON_LEADER;
  private leanTo = ON_LEADER;
  private leaning = ON_LEADER;
  /** Whether the leader stood in the last frame. */
  private isResting = false;

  constructor(private readonly camera: Camera) {}

  /** The zoom at the end of the current change. */
  get targetZoom(): number {
    return this.zoom.to;
  }

  zoomTo(zoom: number, seconds: number): void {
    this.zoom = { from: this.camera.zoom, to: zoom, progress: new Progress(seconds) };
    if (seconds === 0) this.camera.zoom = zoom;
  }

  /** Glides to the point and stays there, or returns from it to the leader. */
  aimAt({ x, y }: Point, seconds: number, isReturning: boolean): void {
    this.glance = null;
    this.aim = { point: { x, y }, isReturning, progress: new Progress(seconds) };
  }

  /**
   * Glides to the point, rests there and glides back; at once if the leader sets off. Any other aim replaces it, but a
   * glance waits for the camera to be back: from elsewhere it would begin with a jump to the leader.
   */
  glanceAt(point: Point, { x, y }: Point, map: Bounds): void {
    if (this.aim) return;
    this.aimAt(this.centreOn(point, map), GLANCE.glide, false);
    this.glance = { leader: { x, y }, progress: new Progress(GLANCE.glide + GLANCE.rest) };
  }

  /** Has the next frame place the camera on the leader at once. The zoom stays. */
  reset(): void {
    this.aim = null;
    this.glance = null;
    this.trail = [];
    this.lean = this.leaning = this.leanTo = ON_LEADER;
  }

  /** Without a `fight` the picture follows the leader. */
  update(seconds: number, leader: Point, map: Bounds, fight: Fight | null = null): void {
    const { from, to, progress } = this.zoom;
    const zoom = mix(from, to, progress.advance(seconds));
    this.camera.zoom = zoom;
    this.runGlance(seconds, leader);
    this.runLean(seconds, leader, map, fight);
    this.follow(this.glide(this.centreOn(leader, map, this.lean), seconds));
  }

  /**
   * While the leader stands, the picture moves just so far that nothing covers the fight, and stays there. As he walks, it
   * comes back to him; where he stops, it stops.
   */
  private runLean(seconds: number, leader: Point, map: Bounds, fight: Fight | null): void {
    if (fight && !this.isResting) this.leaning = this.leanTo = this.lean;
    this.isResting = fight !== null;
    const share = Math.min(seconds / EASE_SECONDS, 1);
    this.leanTo = fight ? this.leanToward(fight, leader, map) : ON_LEADER;
    this.leaning = mixPoints(this.leaning, this.leanTo, share);
    this.lean = mixPoints(this.lean, this.leaning, share);
  }

  private leanToward({ heroes, foes, covered }: Fight, leader: Point, map: Bounds): Point {
    const { zoom } = this.camera;
    const { width, height } = engine.visibleSize;
    const onLeader = this.centreOn(leader, map);
    const { left, right, bottom, top } = covered;
    const show = (lean: Point, fighters: readonly Fighter[]): Point => {
      const shown = [{ x: leader.x, y: leader.y, radius: 0 }, ...fighters];
      const across = shown.map(({ x, radius }) => around(x - onLeader.x, radius));
      const upright = shown.map(({ y, radius }) => around(y - onLeader.y, radius));
      return {
        x: uncover(lean.x, across, { from: (left - width / 2) / zoom, to: (width / 2 - right) / zoom }),
        y: uncover(lean.y, upright, { from: (bottom - height / 2) / zoom, to: (height / 2 - top) / zoom }),
      };
    };
    const onAll = show(this.leanTo, [...heroes, ...foes]);
    // What the map's edge cuts off would have to be undone before the picture could move the other way.
    const place = this.centreOn(leader, map, show(onAll, heroes));
    return { x: place.x - onLeader.x, y: place.y - onLeader.y };
  }

  /** Where the camera stands while a leader is at this point, or so far from there. */
  private centreOn(leader: Point, map: Bounds, lean = ON_LEADER): Point {
    const { zoom } = this.camera;
    const { width, height } = engine.visibleSize;
    const size = { width: width / zoom, height: height / zoom };
    const { x, y } = pictureOn(leader, size, map);
    return keepOnMap({ x: x + lean.x, y: y + lean.y }, size, map);
  }

  private runGlance(seconds: number, leader: Point): void {
    const { glance, camera } = this;
    if (!glance) return;
    const isOver = glance.progress.advance(seconds) === 1;
    const hasSetOff = Math.hypot(leader.x - glance.leader.x, leader.y - glance.leader.y) > SET_OFF;
    if (isOver || hasSetOff) this.aimAt(camera.node.position, GLANCE.glide, true);
  }

  private glide(onLeader: Point, seconds: number): Point {
    if (!this.aim) return onLeader;
    const { point, isReturning, progress } = this.aim;
    const share = progress.advance(seconds);
    if (isReturning && share === 1) this.aim = null;
    return isReturning ? mixPoints(point, onLeader, share) : mixPoints(onLeader, point, share);
  }

  private follow(target: Point): void {
    const { trail, camera } = this;
    trail.push(target);
    if (trail.length === 1) camera.node.position = target;
    if (trail.length <= TRAIL_LENGTH) return;
    camera.node.position = mixPoints(target, trail[0], LAG);
    trail.shift();
  }
}
