import { expect, it } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { AssetType, assets, at, engine, instantiate, type Node, Prefab, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { testAssets, testPrefabs } from '../../screens/testKit.ts';
import { EffectManager } from './EffectManager.ts';

const { AddGameEffect, MapChange } = GD.OnMessage;
const FOLDER = 'prefab/game/effect/';
const NAMES = ['late', 'eft_hit_0', 'eft_hit_1', 'eft_hit_2', 'eft_hit_3'];

async function startManager(): Promise<Node> {
  const prefabs = NAMES.map((name) => new Prefab('game', FOLDER + name, () => <node />));
  startEngine(createTestPlatform({ assets: testAssets(testPrefabs(...prefabs)) }));
  await assets.loadBundle('game');
  return engine.scene.addChild(
    instantiate(
      <node>
        <EffectManager commonEff={at('')} additiveEff={at('')} />
      </node>,
    ),
  );
}

it.each<[string, meanwhile: (manager: Node) => void, places: number[]]>([
  ['is shown where it was asked for', () => {}, [10]],
  ['is dropped after a map change', () => GConfig.emitEvent(MapChange, 1), []],
  ['is dropped when the scene has gone', (manager) => manager.destroy(), []],
])('an effect that has to load %s', async (_, meanwhile, places) => {
  const manager = await startManager();
  const position = { x: 10, y: 0 };
  GConfig.emitEvent(AddGameEffect, 'late', position);
  position.x = 99;
  meanwhile(manager);
  await assets.bundle('game')?.load(`${FOLDER}late`, AssetType.Prefab);
  await EffectManager.getFromPool('late');
  expect(manager.children.map(({ x }) => x)).toEqual(places);
});

it('the pool hands out no destroyed node, none twice, and null for an unknown effect', async () => {
  await startManager();
  const [kept, lost] = await Promise.all([EffectManager.getFromPool('late'), EffectManager.getFromPool('late')]);
  for (const node of [kept!, kept!, lost!]) EffectManager.putToPool('late', node);
  lost!.destroy();
  expect(await EffectManager.getFromPool('late')).toBe(kept);
  expect([kept, lost]).not.toContain(await EffectManager.getFromPool('late'));
  expect(await EffectManager.getFromPool('unknown')).toBeNull();
});
