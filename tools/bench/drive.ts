/** What a page of the benchmark tells the tool that opened it. */
interface Timing {
  /** Script time of each frame in milliseconds. */
  frames: number[];
  /** Milliseconds from navigation to the end of the first frame. */
  ready: number;
}

declare global {
  interface Window {
    timing?: Timing;
  }
}

/** How many times the usual number of fighters and bullets the page is asked to show. */
export const wantedScale = (): number => Number(new URLSearchParams(location.search).get('scale')) || 1;

/** Plays one step and draws one picture in each animation frame, and takes the time of both. */
export function drive(frame: () => void): void {
  const timing: Timing = { frames: [], ready: 0 };
  const tick = () => {
    const start = performance.now();
    frame();
    const end = performance.now();
    timing.frames.push(end - start);
    timing.ready ||= end;
    window.timing = timing;
    requestAnimationFrame(tick);
  };
  requestAnimationFrame(tick);
}
