import type { WrittenScript } from '../../../content/scripts/kit/script.ts';
import { filesBelow, importFile } from '../../files.ts';

export interface FiledScript extends WrittenScript {
  file: string;
}

/** Every script of content/scripts. Files in a folder "kit" and files without a default export only help the others. */
export async function readScripts(): Promise<FiledScript[]> {
  const files = filesBelow('content/scripts').filter((file) => /(?<!\.test)\.ts$/.test(file) && !/\/kit\//.test(file));
  const modules: { default?: WrittenScript[] }[] = await Promise.all(files.map(importFile));
  return files.flatMap((file, index) => (modules[index].default ?? []).map((script) => ({ ...script, file })));
}
