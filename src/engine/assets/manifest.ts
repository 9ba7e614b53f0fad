/**
 * What the content build writes and the asset loader reads: `manifest.json` beside the files it names. These names hold
 * a hash of the content, so that browsers can keep the files, and builds can lie beside each other.
 * Lengths are in design units (1 unit = 1 px of the 720 x 1280 canvas); files may hold more pixels per unit.
 */
export interface Manifest {
  /** Changes whenever any file changes; part of the manifest's own name in a build. */
  version: string;
  /** Pages of pictures shared by many frames, by file name. */
  pages: Record<string, PageEntry>;
  /** Assets by bundle and by path inside the bundle, such as "game" and "texture/ui/panel". */
  bundles: Record<string, Record<string, AssetEntry>>;
}

/** One page of pictures. */
export interface PageEntry {
  /** Size in pixels. */
  width: number;
  height: number;
  /** Pixels per design unit. */
  scale: number;
}

/** Where the content of one asset is found. */
export type AssetEntry = FrameEntry | FileEntry;

/** One picture on a page. */
export interface FrameEntry {
  type: 'frame';
  page: string;
  /** x, y, width, height on the page in pixels. */
  rect: [number, number, number, number];
  /** Size in units before transparent edges were cut. */
  size: [number, number];
  /** Left and top edge of the cut picture inside the uncut one, in units; [0, 0] when nothing was cut. */
  offset?: [number, number];
  /** Left, top, right and bottom parts that do not stretch when the frame is drawn sliced, in units. */
  border?: [number, number, number, number];
  /** The point the picture is placed by, from the left and from the bottom, 0 to 1; the middle when absent. */
  anchor?: [number, number];
}

/** An asset in a file of its own. */
export interface FileEntry {
  type: 'audio' | 'json' | 'map' | 'font';
  file: string;
  /** Length of a clip in seconds. */
  seconds?: number;
  /** The seconds at which music may begin, in the order of its visits. */
  openings?: number[];
  /** For a font, another one of the bundle that has the characters which this one lacks. */
  rest?: string;
}
