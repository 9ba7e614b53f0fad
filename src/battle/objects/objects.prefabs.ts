import { AD } from '../../base/define/AD.ts';
import type { PrefabModules } from '../../engine/index.ts';
import { OBJECT_LOOKS } from './looks.ts';

/** The prefabs of all interactive objects. */
export default (): PrefabModules =>
  Object.fromEntries(
    Object.entries(OBJECT_LOOKS).map(([name, look]) => {
      const path = AD.Path.PrefabInteract + name;
      return [`game/${path}`, async () => ({ default: (await import('./objectModel.tsx')).objectModel(path, look) })];
    }),
  );
