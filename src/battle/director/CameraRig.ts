import { type Camera, engine, type Point } from '../../engine/index.ts';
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
/**
 * A fight more than `slack` aside of a standing leader is at the edge of a narrow picture. The camera leans toward it,
 * slowly and by `most` at the most. Nearer to the leader the team may move about without moving the picture.
 */
const LEAN = { slack: 180, most: 150, seconds: 1 };

type Bounds = Pick<MapTerrain, 'mapWidth' | 'mapHeight' | 'cameraBorder' | 'cameraHeadroom'>;

const mix = (from: number, to: number, share: number): number => from * (1 - share) + to * share;

const mixPoints = (from: Point, to: Point, share: number): Point => ({
  x: mix(from.x, to.x, share),
  y: mix(from.y, to.y, share),
});

/** The nearest centre that keeps a view inside the map and its border; the map's middle if the view is too large. */
function keepInside(centre: number, viewSize: number, mapSize: number, border: number): number {
  const lowest = viewSize / 2 - border;
  const highest = mapSize + border - viewSize / 2;
  return lowest > highest ? mapSize / 2 : Math.min(Math.max(centre, lowest), highest);
}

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
  private leaning = 0;
  /** How far the picture stands to the right of where it would be without leaning. */
  lean = 0;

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
    this.leaning = 0;
  }

  /** `aside` tells how far the fight is to the right of a standing leader. */
  update(seconds: number, leader: Point, map: Bounds, aside = 0): void {
    const { from, to, progress } = this.zoom;
    const zoom = mix(from, to, progress.advance(seconds));
    this.camera.zoom = zoom;
    this.runGlance(seconds, leader);
    this.runLean(seconds, aside);
    const place = this.centreOn({ x: leader.x + this.leaning, y: leader.y }, map);
    this.lean = place.x - this.centreOn(leader, map).x;
    this.follow(this.glide(place, seconds));
  }

  private runLean(seconds: number, aside: number): void {
    const size = Math.min(Math.max(Math.abs(aside) - LEAN.slack / this.camera.zoom, 0), LEAN.most);
    this.leaning = mix(this.leaning, Math.sign(aside) * size, Math.min(seconds / LEAN.seconds, 1));
  }

  /** Where the camera stands while a leader is at this point. */
  private centreOn({ x, y }: Point, map: Bounds): Point {
    const { zoom } = this.camera;
    const { width, height } = engine.visibleSize;
    return {
      x: keepInside(x, width / zoom, map.mapWidth, map.cameraBorder),
      y: keepInside(y + LOOK_UP, height / zoom, map.mapHeight + map.cameraHeadroom, map.cameraBorder),
    };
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
