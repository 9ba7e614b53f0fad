import type { Engine } from '../core/Engine.ts';
import type { Input } from './Input.ts';

/** Pixels of one line, where a wheel counts in lines. */
const LINE = 16;

/** Milliseconds from one touch to the next that make a double tap for the browser. */
const DOUBLE_TAP = 500;

/** Passes on what the player does to the canvas and on the keyboard; answers how to end that. */
export function listenToPage(canvas: HTMLCanvasElement, input: Input, game: Engine): () => void {
  const { ownerDocument: document } = canvas;
  const window = document.defaultView ?? globalThis.window;
  const ending = new AbortController();
  const { signal } = ending;

  const placeOf = ({ clientX, clientY }: MouseEvent): [x: number, y: number] => {
    const box = canvas.getBoundingClientRect();
    const { width, height } = game.visibleSize;
    return [((clientX - box.left) / box.width) * width, (1 - (clientY - box.top) / box.height) * height];
  };

  const onDown = (event: PointerEvent) => {
    if (event.button !== 0) return;
    // From now on the canvas gets this pointer's events wherever it goes, also outside the window.
    canvas.setPointerCapture(event.pointerId);
    input.down(event.pointerId, ...placeOf(event), event.timeStamp);
  };
  const onMove = (event: PointerEvent) => {
    // The button was released where the page could not see it.
    if (event.pointerType === 'mouse' && (event.buttons & 1) === 0) input.cancel(event.pointerId);
    else input.move(event.pointerId, ...placeOf(event), event.timeStamp);
  };
  const onUp = (event: PointerEvent) => {
    if (event.button === 0) input.up(event.pointerId, ...placeOf(event), event.timeStamp);
  };
  const onCancel = (event: PointerEvent) => input.cancel(event.pointerId);

  let lastTouch = -DOUBLE_TAP;
  const onTouchStart = (event: TouchEvent) => {
    // A double tap that is held, as players walk, would open the magnifier of some phones.
    if (event.timeStamp - lastTouch < DOUBLE_TAP) event.preventDefault();
    lastTouch = event.timeStamp;
  };

  const onWheel = (event: WheelEvent) => {
    event.preventDefault();
    if (event.ctrlKey) return; // a pinch, which would enlarge the page
    const unit = (event.deltaMode === 0 ? 1 : LINE) * (game.visibleSize.width / canvas.clientWidth);
    input.wheel(...placeOf(event), event.deltaX * unit, -event.deltaY * unit);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    const writes = event.target instanceof window.Element && event.target.matches('input, textarea');
    if (!writes && !event.ctrlKey && !event.metaKey && !event.altKey) input.keyDown(event.code);
  };
  const onKeyUp = (event: KeyboardEvent) => {
    input.keyUp(event.code);
    // While this key is held, some systems do not report the release of others.
    if (event.key === 'Meta') input.release();
  };

  canvas.addEventListener('pointerdown', onDown, { signal });
  canvas.addEventListener('pointermove', onMove, { signal });
  canvas.addEventListener('pointerup', onUp, { signal });
  canvas.addEventListener('pointercancel', onCancel, { signal });
  canvas.addEventListener('lostpointercapture', onCancel, { signal });
  canvas.addEventListener('touchstart', onTouchStart, { signal, passive: false });
  canvas.addEventListener('wheel', onWheel, { signal, passive: false });
  canvas.addEventListener('contextmenu', (event) => event.preventDefault(), { signal });
  window.addEventListener('keydown', onKeyDown, { signal });
  window.addEventListener('keyup', onKeyUp, { signal });
  window.addEventListener('blur', () => input.release(), { signal });
  document.addEventListener('visibilitychange', () => input.release(), { signal });
  return () => ending.abort();
}
