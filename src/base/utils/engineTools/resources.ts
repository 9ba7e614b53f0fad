import {
  type AssetOf,
  type AssetType,
  assets,
  type Bundle,
  reportError,
  type SpriteFrame,
} from '../../../engine/index.ts';
import { assert, error, log } from '../log.ts';
import { isNullStr } from '../tools/texts.ts';

/** Loads a bundle, or rejects after `timeout` milliseconds. */
export async function loadBundle(name: string, timeout?: number): Promise<Bundle> {
  try {
    const bundle = await assets.loadBundle(name, timeout);
    log(`资源包 <${name}> 加载成功`);
    return bundle;
  } catch (failure) {
    assert(false, '资源包加载失败', failure);
    throw failure;
  }
}

function loadedBundle(name: string): Bundle | null {
  const bundle = assets.bundle(name);
  assert(bundle, 'bundle 获取失败！', name);
  return bundle;
}

/** An asset of the bundle, loaded if need be. */
export async function getResAsyncByBundle<T extends AssetType>(
  bundle: Bundle,
  path: string,
  type: T,
): Promise<AssetOf[T]> {
  try {
    return await bundle.load(path, type);
  } catch (failure) {
    error('获取资源失败', failure);
    throw new Error('获取资源失败', { cause: failure });
  }
}

/** The same by the bundle's name; nothing when that bundle is not loaded. */
export function getResAsync<T extends AssetType>(
  bundleName: string,
  path: string,
  type: T,
): Promise<AssetOf[T]> | undefined {
  const bundle = loadedBundle(bundleName);
  return bundle ? getResAsyncByBundle(bundle, path, type) : undefined;
}

/** Hands over an asset: inside the call when it is loaded, otherwise after its load. After a failure nothing happens. */
export function getResWithCb<T extends AssetType>(
  bundleName: string,
  path: string,
  type: T,
  done: (asset: AssetOf[T]) => void,
): void {
  loadRes(bundleName, path, type, done);
}

/** A loaded asset or null. */
export function getRes<T extends AssetType>(bundleName: string, path: string, type: T): AssetOf[T] | null {
  return loadedBundle(bundleName)?.get(path, type) ?? null;
}

/** As `getResWithCb`, but `fail` is called when the asset does not load or its bundle is not there. */
export function loadRes<T extends AssetType>(
  bundleName: string,
  path: string,
  type: T,
  done: (asset: AssetOf[T]) => void,
  fail?: (failure: unknown) => void,
): void {
  const bundle = loadedBundle(bundleName);
  if (!bundle) {
    fail?.(new Error(`Bundle "${bundleName}" is not loaded`));
    return;
  }
  const loaded = bundle.get(path, type);
  if (loaded) {
    done(loaded);
    return;
  }
  bundle
    .load(path, type)
    .then(done, (failure) => {
      error('资源 获取失败！', failure);
      fail?.(failure);
    })
    .catch(reportError);
}

/** Loads a picture from the web. A cached one is handed over inside the call. */
export function getSpriteFrameRemote(address: string | null | undefined, done: (frame: SpriteFrame) => void): void {
  if (isNullStr(address)) return;
  const known = assets.remoteFrame(address);
  if (known) done(known);
  else
    assets
      .loadRemoteFrame(address)
      .then(done, (failure) => error((failure as Error).message))
      .catch(reportError);
}
