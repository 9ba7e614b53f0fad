import { type AssetOf, AssetType, isValid, type Skeleton, type Sprite } from '../../../engine/index.ts';
import { AD } from '../../define/AD.ts';
import { CCTools } from '../../utils/CCTools.ts';
import { JSTools } from '../../utils/JSTools.ts';

/** The path that each sprite or skeleton was last asked to show. */
type Wishes = WeakMap<object, string>;

/** Loads what the target was asked to show. It lands only if it is still wanted, in whatever order assets arrive. */
function load<T extends 'frame' | 'prefab'>(
  wishes: Wishes,
  target: { readonly isValid: boolean },
  path: string,
  type: T,
  show: (asset: AssetOf[T]) => void,
): void {
  wishes.set(target, path);
  const isWanted = () => wishes.get(target) === path;
  CCTools.loadRes(
    AD.BundleName.Game,
    path,
    type,
    (asset) => isWanted() && isValid(target) && show(asset),
    // So that the next wish for it tries again.
    () => isWanted() && wishes.delete(target),
  );
}

/** Only wishes that are still on their way. */
const pending: Wishes = new WeakMap();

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

const last: Wishes = new WeakMap();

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

/** Shows a figure as soon as it is loaded; it is loaded anew even when it is on its way. */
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
