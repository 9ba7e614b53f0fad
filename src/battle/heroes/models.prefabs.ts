import { GLOOBS, type GloobName } from '../../../content/art/rigs.ts';
import type { PrefabModules } from '../../engine/index.ts';

const FOLDER = 'prefab/game/hero/module';

/** The models of all heroes; screens and fights show the same ones. */
export default (): PrefabModules =>
  Object.fromEntries(
    (Object.keys(GLOOBS) as GloobName[]).map((name) => [
      `game/${FOLDER}/${name}`,
      async () => ({ default: (await import('./gloobModel.tsx')).gloobModel(`${FOLDER}/${name}`, name) }),
    ]),
  );
