/*
 * Creates hero models from two small prefabs and checks their group, the delayed start of the
 * animation and the choice of prefab by channel. The engine is stepped by hand, so the test
 * decides when a scheduled animation may run.
 */
import { expect, test, vi } from 'vitest';
import { stub } from '../../base/testStubs.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { type AssetSource, Component, engine, prefab } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { startRecord } from '../testKit.ts';
import { MainHeroManager } from './MainHeroManager.ts';

const play = vi.fn();
/**
 * `createHeroMod` looks the component up as 'RoleAnim', so the class has to keep this name.
 */
class RoleAnim extends Component {
  play = play;
}

const models = ['pip', 'cloud'].map((name) =>
  prefab('game', `prefab/game/hero/module/${name}`, () => (
    <node>
      <RoleAnim />
      <node name="hat" />
    </node>
  )),
);
const assets: AssetSource = {
  ...createTestPlatform().assets,
  manifest: async () => ({ version: '1', pages: {}, bundles: { game: {} } }),
  prefabs: Object.fromEntries(models.map((model) => [`game/${model.path}`, async () => ({ default: model })])),
};

test('the model of a hero is dressed before it plays, and hidden where the channel wants it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startRecord(createTestPlatform({ assets }));
  const row = { model: 'pip', modelPS: 'cloud' };
  await CCTools.loadBundle('game');
  // The bundle is loaded but its prefabs are not, which gives null.
  expect(MainHeroManager.createHeroMod(row, engine.scene)).toBeNull();
  for (const { path } of models) await CCTools.getResAsync('game', path, 'prefab');

  const model = MainHeroManager.createHeroMod(row, engine.scene, 'ui', 'idle');
  expect([model?.name, model?.group, model?.child('hat')?.group, play.mock.calls]).toEqual(['pip', 'ui', 'ui', []]);
  engine.step(1 / 60);
  expect(play.mock.calls).toEqual([['idle', true]]);

  stub(ChannelConfig, { hideRiskHero: true });
  // Destroyed before the next frame, this model must not play.
  MainHeroManager.createHeroMod(row, engine.scene, 'ui', 'idle')?.destroy();
  // Without a group, the model is returned at once and its animation is never scheduled, so the
  // count stays at 1.
  const bare = MainHeroManager.createHeroMod(row, engine.scene, '', 'idle');
  for (let frame = 0; frame < 3; frame++) engine.step(1 / 60);
  expect([bare?.name, bare?.group, play.mock.calls.length]).toEqual(['cloud', 'default', 1]);
});
