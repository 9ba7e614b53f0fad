import type { AssetEntry, PageEntry } from '../../src/engine/assets/manifest.ts';

/** What one builder adds to the manifest. It names its files as they lie below its `out`. */
export interface BuildResult {
  pages?: Record<string, PageEntry>;
  bundles: Record<string, Record<string, AssetEntry>>;
}

/**
 * One kind of content, built into files below `out`, a folder of its own that is empty at first. It runs only when one
 * of its inputs changed since the last build; `inputs.ts` finds them.
 */
export interface Builder {
  build(out: string): Promise<BuildResult>;
}

/** An error that lists faults of the content. It has no stack, since no line of the tools is to blame. */
export const contentError = (faults: readonly string[]): Error =>
  Object.assign(new Error(`Faults in the content: ${faults.length}\n${faults.join('\n')}`), { stack: undefined });
