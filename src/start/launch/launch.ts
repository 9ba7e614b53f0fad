import { CCD } from '../../base/define/CCD.ts';
import { AssetType, assets, engine, instantiate } from '../../engine/index.ts';
import { channelSettings } from '../../online/channel/channelSettings.ts';
import { fetchLoadScene } from '../../online/FirstScene.ts';

const { ChannelId } = CCD;

/** The launch scenes in the bundle "main". Each has a folder, and so a download, of its own. */
const LAUNCH_SCENES: Partial<Record<CCD.ChannelId, string>> = {
  [ChannelId.Bramor]: 'bramor/SceneStartBramor',
  [ChannelId.BramorTest]: 'bramor/SceneStartBramor',
  [ChannelId.Tap]: 'tap/SceneStart',
  [ChannelId.TapTest]: 'tap/SceneStart',
  [ChannelId.Google]: 'google/SceneStartGG',
  [ChannelId.Hykb]: 'hykb/SceneStartHY',
  [ChannelId.Qoo]: 'qoo/SceneStartQoo',
};

/** Starts the game with the first scene of the build's channel. Rejects when that scene cannot be downloaded. */
export async function launch(): Promise<void> {
  const bundle = await assets.loadBundle('main');
  const scene = await bundle.load(LAUNCH_SCENES[channelSettings.channel] ?? 'first/first', AssetType.Prefab);
  engine.runScene(instantiate(scene));
  // The game's code arrives while the player signs in. If it does not, the scene asks for it again.
  fetchLoadScene().catch(() => {});
}
