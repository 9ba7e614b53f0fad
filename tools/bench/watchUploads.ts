/**
 * Times the uploads of pictures. Without a graphics device the processor does them, and each waits until it has drawn
 * all that came before, so they say little about a phone. Returns a function that gives the milliseconds since its last
 * call.
 */
export function watchUploads(context: WebGL2RenderingContext): () => number {
  let total = 0;
  for (const name of ['texImage2D', 'texSubImage2D'] as const) {
    const upload = context[name];
    context[name] = (...values: unknown[]) => {
      const start = performance.now();
      Reflect.apply(upload, context, values);
      total += performance.now() - start;
    };
  }
  return () => {
    const taken = total;
    total = 0;
    return taken;
  };
}
