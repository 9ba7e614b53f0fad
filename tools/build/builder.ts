import type { AssetEntry, PageEntry } from '../../src/engine/assets/manifest.ts';

/** What one builder adds to the manifest. */
export interface BuildResult {
  pages?: Record<string, PageEntry>;
  bundles: Record<string, Record<string, AssetEntry>>;
}

/**
 * One kind of content, built into files below `out`. It runs only when one of its inputs changed since the last build,
 * so it must depend on nothing else.
 */
export interface Builder {
  name: string;
  /** Folders and files, relative to the project, whose change makes a new build necessary. */
  inputs: string[];
  build(out: string): Promise<BuildResult>;
}
