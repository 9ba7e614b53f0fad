import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AD } from '../../src/base/define/AD.ts';
import type { Builder } from './builder.ts';
import { readDesign } from './tables/design.ts';

/** Puts the tables of content/tables and the texts of content/texts into the one asset that the game loads at start. */
const tables: Builder = {
  async build(out) {
    writeFileSync(join(out, 'db.json'), JSON.stringify(await readDesign()));
    return { bundles: { [AD.BundleName.Data]: { [AD.Path.Db]: { type: 'json', file: 'db.json' } } } };
  },
};
export default tables;
