import { CD } from '../../../base/define/CD.ts';
import { engine } from '../../../engine/index.ts';
import type { RecorderManager } from './runtime.ts';

const { RecordState } = CD;

/** Seconds: a recording is cut and begun anew after the first, and the runtime's own limit is the second. */
const CLIP_SECONDS = 30;
const LONGEST_SECONDS = 40;
/** Milliseconds from which a recording replaces the stored one, and from which it is better than none. */
const FULL_LENGTH = 25_000;
const MIN_LENGTH = 4000;

/** A screen recorder that keeps the last half minute of play. */
export class RollingRecorder {
  /** The path of the stored video. */
  video: string | null = null;
  /** The indexes of the clips that were marked in the running recording. */
  clips: number[] = [];

  private state: CD.RecordState = RecordState.Stop;
  /** Milliseconds recorded before the running stretch, and when that began. */
  private recorded = 0;
  private stretchStart: number | null = null;
  private restartsAfterCut = false;
  private cutTimer = 0;

  constructor(private readonly manager: RecorderManager) {
    manager.onStart(() => {
      this.recorded = 0;
      this.beginStretch();
    });
    manager.onPause(() => this.endStretch());
    manager.onResume(() => this.beginStretch());
    manager.onStop(({ videoPath }) => this.onStopped(videoPath));
  }

  start(): void {
    this.video = null;
    this.clips = [];
    this.record();
  }

  stop(): void {
    this.restartsAfterCut = false;
    this.cut();
  }

  pause(): void {
    if (this.state !== RecordState.Run) return;
    this.manager.pause();
    this.state = RecordState.Pause;
  }

  resume(): void {
    if (this.state !== RecordState.Pause) return;
    this.manager.resume();
    this.state = RecordState.Run;
  }

  markClip(end: number, start = 0): void {
    if (this.state !== RecordState.Run) return;
    this.manager.recordClip({ timeRange: [start, end], success: ({ index }) => this.clips.push(index) });
  }

  private record(): void {
    this.state = RecordState.Run;
    this.manager.start({ duration: LONGEST_SECONDS });
    engine.platform.clearTimer(this.cutTimer);
    this.cutTimer = engine.platform.setTimer(() => {
      this.restartsAfterCut = true;
      this.cut();
    }, CLIP_SECONDS * 1000);
  }

  private cut(): void {
    engine.platform.clearTimer(this.cutTimer);
    if (this.state === RecordState.Stop) return;
    this.state = RecordState.Stop;
    this.manager.stop();
  }

  private beginStretch(): void {
    this.stretchStart = engine.platform.now();
  }

  private endStretch(): void {
    if (this.stretchStart !== null) this.recorded += engine.platform.now() - this.stretchStart;
    this.stretchStart = null;
  }

  private onStopped(path: string): void {
    this.endStretch();
    const { recorded } = this;
    this.recorded = 0;
    this.clips = [];
    if (recorded >= FULL_LENGTH) this.keepClipOf(path);
    else if (recorded >= MIN_LENGTH) this.video ??= path;
  }

  private keepClipOf(path: string): void {
    this.video = path;
    const success = ({ videoPath }: { videoPath: string }) => {
      if (this.video !== path) return;
      this.video = videoPath;
      if (!this.restartsAfterCut) return;
      this.restartsAfterCut = false;
      this.record();
    };
    this.manager.clipVideo({ path, timeRange: [CLIP_SECONDS, 0], success });
  }
}
