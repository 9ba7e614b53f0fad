import { AD } from '../base/define/AD.ts';
import { error, log } from '../base/utils/log.ts';
import {
  AssetType,
  assets,
  Component,
  engine,
  instantiate,
  type Prefab,
  pageText,
  resetOnRestart,
} from '../engine/index.ts';

/** Milliseconds for which the plain first scene shows. */
const DELAY = 100;

/** The first scene of builds that need no login, and the marks that every launch scene leaves for the rest of the run. */
export class FirstScene extends Component {
  /** 1 once a launch scene has run. */
  static firstScene = 0;
  /** Whether the player has no account of the platform yet. */
  static isVisitor = false;

  protected override start(): void {
    engine.platform.setTimer(async () => {
      if (await openLoadScene()) return;
      const { page, language } = engine.platform;
      page.showEnd(pageText('notLoaded', language), pageText('again', language));
    }, DELAY);
  }

  static {
    resetOnRestart(this);
  }
}

/** Downloads the load scene, and with it the code of the game. */
export async function fetchLoadScene(): Promise<Prefab> {
  const bundle = await assets.loadBundle(AD.BundleName.Load);
  return bundle.load(`scene/${AD.SceneName.Load}`, AssetType.Prefab);
}

/** Changes to the load scene. Returns false, and stays, when that cannot be downloaded. */
export async function openLoadScene(): Promise<boolean> {
  try {
    const scene = await fetchLoadScene();
    log('load subpackage loading successfully.');
    engine.runScene(instantiate(scene));
    return true;
  } catch (failure) {
    error(failure);
    return false;
  }
}
