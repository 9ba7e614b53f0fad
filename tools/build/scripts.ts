/*
 * Runs the scripts through reading, checking, joining and compiling, then writes each result as a
 * JSON file into the output folder. It returns the entries that list those files under the data
 * bundle.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AD } from '../../src/base/define/AD.ts';
import type { AssetEntry } from '../../src/engine/assets/manifest.ts';
import { ScriptAsset } from '../../src/scripts/VeskScriptDefine.ts';
import { type Builder, contentError } from './builder.ts';
import { checkScripts } from './scripts/checkScripts.ts';
import { compile } from './scripts/compile.ts';
import { joinParts } from './scripts/joinParts.ts';
import { COMMON_LISTS, PRIVATE_LISTS } from './scripts/lists.ts';
import { readScripts } from './scripts/readScripts.ts';

/** Compiles the event scripts of content/scripts into the four assets that the interpreter loads. */
const scripts: Builder = {
  async build(out) {
    const written = await readScripts();
    const faults = checkScripts(written);
    // Thrown before the first write, with all faults at once, so a faulty script leaves no new
    // files from this builder.
    if (faults.length > 0) throw contentError(faults);
    const contents = {
      [ScriptAsset.CommonList]: COMMON_LISTS,
      [ScriptAsset.PrivateList]: PRIVATE_LISTS,
      [ScriptAsset.Dict]: {},
      [ScriptAsset.Scripts]: joinParts(written).map(compile),
    };
    const entries: Record<string, AssetEntry> = {};
    // The asset's name serves as both manifest key and file name, so the two cannot drift apart.
    for (const [name, content] of Object.entries(contents)) {
      entries[name] = { type: 'json', file: `${name}.json` };
      writeFileSync(join(out, `${name}.json`), JSON.stringify(content));
    }
    return { bundles: { [AD.BundleName.Data]: entries } };
  },
};
export default scripts;
