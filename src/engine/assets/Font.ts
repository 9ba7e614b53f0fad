import { engine } from '../core/Engine.ts';

/** A typeface that the page knows under `family`. */
export interface Font {
  readonly path: string;
  readonly family: string;
}

/** Registers a font file with the page, so that labels can be set in it. */
export async function loadFont(path: string, data: ArrayBuffer): Promise<Font> {
  const family = path.replaceAll('/', '-');
  const document = engine.platform.canvas?.ownerDocument;
  if (document) {
    const face = new FontFace(family, data);
    await face.load();
    document.fonts.add(face);
  }
  return { path, family };
}
