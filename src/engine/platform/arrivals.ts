import { engine } from '../core/Engine.ts';

let parts = 0;

/** How many parts of the game's files have arrived so far. While that grows, the line is slow, but not dead. */
export const partsArrived = (): number => parts;

/** The same answer, whose parts are counted as they arrive. */
export const counted = (answer: Response): Response =>
  new Response(
    answer.body?.pipeThrough(
      new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
        transform(part, stream) {
          parts++;
          stream.enqueue(part);
        },
      }),
    ),
    answer,
  );

/** A timer that begins anew if files have arrived meanwhile. Returns what stops it. */
export function afterSilence(callback: () => void, milliseconds: number): () => void {
  const { platform } = engine;
  let timer = 0;
  const wait = () => {
    const before = parts;
    timer = platform.setTimer(() => (parts > before ? wait() : callback()), milliseconds);
  };
  wait();
  return () => platform.clearTimer(timer);
}
