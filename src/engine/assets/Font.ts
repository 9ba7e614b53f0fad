import { engine } from '../core/Engine.ts';

/** A typeface that the page knows by these family names; the first that has a character draws it. */
export interface Font {
  readonly path: string;
  readonly families: readonly string[];
}

/** Registers a font file with the page, so that labels can be set in it; `rest` has the characters that it lacks. */
export async function loadFont(path: string, data: ArrayBuffer, rest?: Font): Promise<Font> {
  const family = path.replaceAll('/', '-');
  const document = engine.platform.canvas?.ownerDocument;
  if (document) {
    const face = new FontFace(family, data);
    await face.load();
    document.fonts.add(face);
  }
  return { path, families: [family, ...(rest?.families ?? [])] };
}
