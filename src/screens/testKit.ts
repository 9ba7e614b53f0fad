import { AD } from '../base/define/AD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import {
  type AssetSource,
  AssetType,
  assets,
  type Child,
  engine,
  instantiate,
  Label,
  type Node,
  Prefab,
} from '../engine/index.ts';
import { ports as recordPorts } from '../record/ports.ts';
import { type RecordGame, type SmallTables, startRecord } from '../record/testKit.ts';
import ViewConfirm from './confirm/ViewConfirm.prefab.tsx';
import GViewTopPrefab from './GViewTop.prefab.tsx';
import { GViewTop } from './GViewTop.ts';
import { ports } from './ports.ts';
import CptGetResToast from './toasts/CptGetResToast.prefab.tsx';
import CptToast from './toasts/CptToast.prefab.tsx';
import toast from './toasts/toast.prefab.tsx';

const FRAME = 1 / 60;

/** The test platform, whose clock is stepped by hand. */
type TestPlatform = Parameters<typeof startRecord>[0] & { advance(milliseconds: number): void };

/** Registers prefabs under their asset paths. */
export const testPrefabs = (...prefabs: Prefab[]): Record<string, () => Promise<Prefab>> =>
  Object.fromEntries(prefabs.map((prefab) => [`${prefab.bundle}/${prefab.path}`, async () => prefab]));

/** Assets without pictures: the common screens, and what a test adds by its path, such as "game/prefab/ui/view/ViewForge". */
export function testAssets(more: Readonly<Record<string, () => Promise<Prefab>>> = {}): AssetSource {
  const prefabs = { ...testPrefabs(ViewConfirm, CptToast, CptGetResToast, toast), ...more };
  const none = async (file: string): Promise<never> => {
    throw new Error(`No asset "${file}"`);
  };
  return {
    manifest: async () => ({ version: '1', pages: {}, bundles: { load: {}, game: {} } }),
    text: none,
    data: none,
    image: async () => null,
    prefabs: Object.fromEntries(
      Object.entries(prefabs).map(([place, load]) => [place, async () => ({ default: await load() })]),
    ),
  };
}

/** Registers a test screen under its asset path. */
export const testView = (name: AD.CptName, build: () => Child): Record<string, () => Promise<Prefab>> => ({
  [`game/prefab/ui/view/${name}`]: async () => new Prefab('game', `prefab/ui/view/${name}`, build),
});

/** Ports for screens without event scripts, for a player who has an account. */
function fillQuietPorts(): void {
  ports.Battle = { isTeamDown: () => false, isTeamAway: () => false };
  ports.VeskScript = { pause: false, getScriptData: () => null, clearAllSuspend: () => false, endSuspend() {} };
}

/** A player's game with the UI root over an empty scene. */
export class ScreenGame {
  /** What was stored, emitted and asked of the ports. */
  readonly record: RecordGame<TestPlatform>;
  readonly root: Node;

  constructor(
    readonly platform: TestPlatform,
    tables?: SmallTables,
  ) {
    this.record = startRecord(platform, tables);
    recordPorts.GViewTop = GViewTop;
    fillQuietPorts();
    GConfig.sceneOnStart(GD.View.SceneStage, []);
    this.root = engine.scene.addChild(instantiate(GViewTopPrefab));
  }

  openBundle(name: 'load' | 'game'): Promise<unknown> {
    return assets.loadBundle(name);
  }

  /** Lets frames pass, and the time of the device with them. */
  async play(frames = 1): Promise<void> {
    for (let left = frames; left > 0; left--) {
      this.platform.advance(FRAME * 1000);
      engine.step(FRAME);
      await new Promise(setImmediate);
    }
  }

  /** Whether input is blocked. */
  get isBlocked(): boolean {
    return this.shows('block') || this.shows('wait_block');
  }

  /** Whether a layer is switched on. */
  shows(layer: string): boolean {
    return this.root.child(layer)?.active === true;
  }

  /** The names of the screens that are open. */
  get views(): string[] {
    return (this.root.child('gameUI')?.children ?? []).map(({ name }) => name);
  }

  /** The texts of the visible toasts, oldest first. */
  get toasts(): string[] {
    return (this.root.find('nd_toast')?.getComponentsInChildren(Label) ?? []).map(({ text }) => text);
  }
}

/** Begins a game in which the bundles "load" and "game" are open and the parts of screens are loaded. */
export async function startScreens(platform: TestPlatform, tables?: SmallTables): Promise<ScreenGame> {
  const game = new ScreenGame(platform, tables);
  await Promise.all([game.openBundle('load'), game.openBundle('game')]);
  await assets.bundle('game')?.loadDir(AD.Path.PrefabCpt, AssetType.Prefab);
  return game;
}
