import { type Step, script } from '../../content/scripts/kit/index.ts';
import { compile } from '../../tools/build/scripts/compile.ts';
import { COMMON_LISTS, PRIVATE_LISTS } from '../../tools/build/scripts/lists.ts';
import { type AssetSource, assets, engine, Node } from '../engine/index.ts';
import { CptVeskScript } from './CptVeskScript.ts';
import { VeskScript } from './VeskScript.ts';
import { ScriptAsset, type ScriptEventData } from './VeskScriptDefine.ts';

/** A started runner on a new node of the scene. `changes` turn its Call events into any other kind. */
export function startRunner(events: Record<string, Step>, changes: Partial<ScriptEventData> = {}): CptVeskScript {
  const data = compile(script('sample', events));
  const runner = engine.scene.addChild(new Node()).addComponent(CptVeskScript);
  runner.initCptVeskScript({ ...data, events: data.events.map((event) => ({ ...event, ...changes })) });
  runner.setStartRun(true);
  return runner;
}

/** Adds the bundle "data" with the game's lists to a test's assets. `contents` replace single script assets. */
export function withScriptAssets(source: AssetSource, contents: Record<string, unknown> = {}): AssetSource {
  const files: Record<string, unknown> = {
    [ScriptAsset.CommonList]: COMMON_LISTS,
    [ScriptAsset.PrivateList]: PRIVATE_LISTS,
    [ScriptAsset.Dict]: {},
    [ScriptAsset.Scripts]: [],
    ...contents,
  };
  const data = Object.fromEntries(Object.keys(files).map((file) => [file, { type: 'json' as const, file }]));
  return {
    ...source,
    async manifest() {
      const manifest = await source.manifest();
      return { ...manifest, bundles: { ...manifest.bundles, data } };
    },
    text: async (file) => JSON.stringify(files[file.replace(/\?.*/, '')]),
  };
}

export const loadScripts = async (): Promise<void> => VeskScript.loadScriptSystem(await assets.loadBundle('data'));
