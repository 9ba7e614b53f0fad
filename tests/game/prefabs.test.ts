import { prefabs } from 'virtual:prefabs';
import { beforeAll, expect, it, vi } from 'vitest';
import { nearNames } from '../../src/dev/nearNames.ts';
import { placeOf, textsIn } from '../../src/engine/assets/references.ts';
import { engine, instantiate, type Prefab } from '../../src/engine/index.ts';
import { CptVeskLabel } from '../../src/screens/language/CptVeskLabel.ts';
import { readTexts } from '../../tools/build/tables/design.ts';
import { startGame } from '../../tools/game.ts';

type Named = readonly [what: 'text' | 'picture', name: string];
const known = { text: new Set<string>(), picture: new Set<string>() };

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {}); // no picture is loaded here
  startGame();
  for (const texts of (await readTexts()).values()) for (const key of Object.keys(texts)) known.text.add(key);
  for (const [bundle, assets] of Object.entries((await engine.platform.assets.manifest()).bundles)) {
    for (const path of Object.keys(assets)) known.picture.add(`${bundle}:${path}`);
  }
});

function namedIn(prefab: Prefab): Named[] {
  const keys = instantiate(prefab)
    .getComponentsInChildren(CptVeskLabel)
    .map(({ m_sKey }) => m_sKey);
  const places = [...textsIn(prefab)].map(placeOf);
  return [
    // A text without "_" is no key, but stands for itself.
    ...keys.filter((key) => key.includes('_')).map((key): Named => ['text', key]),
    ...places
      .filter(({ path }) => path.startsWith('texture/'))
      .map(({ bundle, path }): Named => ['picture', `${bundle}:${path}`]),
  ];
}

it('builds every prefab, with texts and pictures that there are', async () => {
  const faults: string[] = [];
  for (const [place, load] of Object.entries(prefabs)) {
    try {
      for (const [what, name] of namedIn((await load()).default)) {
        if (known[what].has(name)) continue;
        const near = nearNames(name, known[what], 3).join(', ');
        faults.push(`${place}: there is no ${what} "${name}"${near && `. Did you mean ${near}?`}`);
      }
    } catch (error) {
      faults.push(`${place}: ${(error as Error).message}`);
    }
  }
  expect(faults).toEqual([]);
});
