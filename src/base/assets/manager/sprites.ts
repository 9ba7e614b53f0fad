import { type AssetOf, AssetType, isValid, type Skeleton, type Sprite } from '../../../engine/index.ts';
import { AD } from '../../define/AD.ts';
import { CCTools } from '../../utils/CCTools.ts';
import { JSTools } from '../../utils/JSTools.ts';

interface Request {
  path: string;
}

// What each sprite or skeleton waits for. Only the newest request may land, in whatever order pictures arrive.
const pending = new WeakMap<object, Request>();

function request<T extends 'frame' | 'prefab'>(
  target: { readonly isValid: boolean },
  path: string,
  type: T,
  show: (asset: AssetOf[T]) => void,
): void {
  const own: Request = { path };
  pending.set(target, own);
  const arrived = () => pending.get(target) === own && pending.delete(target);
  const land = (asset: AssetOf[T]) => {
    if (arrived() && isValid(target)) show(asset);
  };
  CCTools.loadRes(AD.BundleName.Game, path, type, land, arrived);
}

/**
 * Shows a picture as soon as it is loaded; until then the sprite is empty. A request replaces the one before, but asking
 * again for what is already on its way changes nothing, and `done` of the first call holds.
 */
export function setSpriteFrame(sprite: Sprite, path: string, done?: () => void): void {
  if (!isValid(sprite) || pending.get(sprite)?.path === path) return;
  sprite.frame = null;
  pending.delete(sprite);
  if (JSTools.isNullStr(path)) return;
  request(sprite, path, AssetType.Frame, (frame) => {
    sprite.frame = frame;
    done?.();
  });
}

const shown = new WeakMap<Sprite, string>();

/** As `setSpriteFrame`, but asking for the picture that the sprite got this way last changes nothing either. */
export function setSpriteFrameR(sprite: Sprite, path: string, done?: () => void): void {
  if (!isValid(sprite) || shown.get(sprite) === path) return;
  shown.set(sprite, path);
  sprite.frame = null;
  if (JSTools.isNullStr(path)) return;
  const isWanted = () => shown.get(sprite) === path;
  CCTools.loadRes(
    AD.BundleName.Game,
    path,
    AssetType.Frame,
    (frame) => {
      if (!isValid(sprite) || !isWanted()) return;
      sprite.frame = frame;
      done?.();
    },
    () => isWanted() && shown.delete(sprite),
  );
}

/** Shows a figure as soon as it is loaded; it is loaded anew even when it is on its way. */
export function setSkData(skeleton: Skeleton, name: string, done?: () => void): void {
  if (!isValid(skeleton)) return;
  skeleton.skeletonData = null;
  pending.delete(skeleton);
  if (JSTools.isNullStr(name)) return;
  request(skeleton, AD.Path.Spine + name, AssetType.Prefab, (data) => {
    skeleton.skeletonData = data;
    done?.();
  });
}
