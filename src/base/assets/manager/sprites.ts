import { type AssetOf, AssetType, isValid, type Skeleton, type Sprite } from '../../../engine/index.ts';
import { AD } from '../../define/AD.ts';
import { CCTools } from '../../utils/CCTools.ts';
import { JSTools } from '../../utils/JSTools.ts';

/** The path that each sprite or skeleton was last asked to show. */
type Requests = WeakMap<object, string>;

/** Loads what the target was asked to show. Only the latest request takes effect, in whatever order assets arrive. */
function load<T extends 'frame' | 'prefab'>(
  requests: Requests,
  target: { readonly isValid: boolean },
  path: string,
  type: T,
  show: (asset: AssetOf[T]) => void,
): void {
  requests.set(target, path);
  const isWanted = () => requests.get(target) === path;
  CCTools.loadRes(
    AD.BundleName.Game,
    path,
    type,
    (asset) => isWanted() && isValid(target) && show(asset),
    // The next request for it tries again.
    () => isWanted() && requests.delete(target),
  );
}

/** The requests that are still loading. */
const pending: Requests = new WeakMap();

/**
 * Shows a picture as soon as it is loaded; until then the sprite is empty. A request replaces the one before, but asking
 * again for what is already on its way changes nothing, and `done` of the first call holds.
 */
export function setSpriteFrame(sprite: Sprite, path: string, done?: () => void): void {
  if (!isValid(sprite) || pending.get(sprite) === path) return;
  sprite.frame = null;
  pending.delete(sprite);
  if (JSTools.isNullStr(path)) return;
  load(pending, sprite, path, AssetType.Frame, (frame) => {
    pending.delete(sprite);
    sprite.frame = frame;
    done?.();
  });
}

const last: Requests = new WeakMap();

/** As `setSpriteFrame`, but asking for the picture that the sprite got this way last changes nothing either. */
export function setSpriteFrameR(sprite: Sprite, path: string, done?: () => void): void {
  if (!isValid(sprite) || last.get(sprite) === path) return;
  sprite.frame = null;
  last.set(sprite, path);
  if (JSTools.isNullStr(path)) return;
  load(last, sprite, path, AssetType.Frame, (frame) => {
    sprite.frame = frame;
    done?.();
  });
}

/** Shows a skeleton as soon as it is loaded. Unlike with sprites, a repeated request loads it again. */
export function setSkData(skeleton: Skeleton, name: string, done?: () => void): void {
  if (!isValid(skeleton)) return;
  skeleton.skeletonData = null;
  pending.delete(skeleton);
  if (JSTools.isNullStr(name)) return;
  load(pending, skeleton, AD.Path.Spine + name, AssetType.Prefab, (data) => {
    pending.delete(skeleton);
    skeleton.skeletonData = data;
    done?.();
  });
}
