import { prefabs } from 'virtual:prefabs';
import { placeOf, textsIn } from '../src/engine/assets/references.ts';
import { engine, type Prefab } from '../src/engine/index.ts';
import { startGame } from './game.ts';

/** All built pictures, such as "game:texture/ui/panel". The engine must run. */
export async function builtPictures(): Promise<Set<string>> {
  const { bundles } = await engine.platform.assets.manifest();
  return new Set(
    Object.entries(bundles).flatMap(([name, assets]) => Object.keys(assets).map((path) => `${name}:${path}`)),
  );
}

/** The pictures that a built prefab names in the same way, whether its code writes the name or computes it. */
export const picturesIn = (prefab: Prefab): string[] =>
  [...textsIn(prefab)]
    .map(placeOf)
    .flatMap(({ bundle, path }) => (path.startsWith('texture/') ? `${bundle}:${path}` : []));

/** Builds every prefab and finds the pictures that are not there. */
export async function missingPictures(): Promise<string[]> {
  startGame();
  const built = await builtPictures();
  // Their modules load much faster side by side.
  const modules = await Promise.all(
    Object.entries(prefabs).map(async ([place, load]) => ({ place, ...(await load()) })),
  );
  return modules.flatMap(({ place, default: prefab }) =>
    picturesIn(prefab)
      .filter((name) => !built.has(name))
      .map((name) => `${place}: there is no picture "${name}"`),
  );
}
