import {
  AssetType,
  assets,
  type Component,
  type ComponentClass,
  instantiate,
  isValid,
  Label,
  Node,
  type Point,
  type Prefab,
  reportError,
  Sprite,
} from '../../../engine/index.ts';
import { AD } from '../../define/AD.ts';
import { CCTools } from '../../utils/CCTools.ts';
import { JSTools } from '../../utils/JSTools.ts';
import { error } from '../../utils/log.ts';
import type { ComponentOf } from '../Components.ts';

type Parent = Node | null | undefined;
type Fail = (failure: unknown) => void;

/** Fetches the prefabs of a folder, so that loading them later takes no time. */
export async function preLoadPath(folder: string, type: AssetType): Promise<void> {
  try {
    await assets.bundle(AD.BundleName.Game)?.preloadDir(folder, type);
  } catch (failure) {
    error(`preLoadPath ${folder}`, failure);
  }
}

/** The same for all folders that a scene needs. */
export function preLoadPathByScene(sceneName: AD.SceneName): void {
  for (const folder of AD.MapScenePfPath[sceneName]) void preLoadPath(folder, AssetType.Prefab);
}

/** A new instance; null when the prefab is broken. */
function create(prefab: Prefab, parent: Parent, angle?: number): Node | null {
  try {
    const node = instantiate(prefab);
    if (!isValid(parent)) return node;
    if (angle !== undefined) node.angle = angle;
    return parent.addChild(node);
  } catch (failure) {
    error(failure);
    return null;
  }
}

/** Creates the prefab at once; null when it is not loaded. */
export function getAndCreatePf(path: string, parent?: Parent): Node | null {
  if (JSTools.isNullStr(path)) {
    error('path is null!!!');
    return null;
  }
  const prefab = CCTools.getRes(AD.BundleName.Game, path, AssetType.Prefab);
  if (prefab) return create(prefab, parent);
  error('not found pf!!! please set check path:::', path);
  return null;
}

/** Creates a part of the interface at once, by its name; null when its prefab is not loaded or lacks the component. */
export function getAndCreateCpt<Name extends AD.CptName>(name: Name, parent?: Parent): ComponentOf<Name> | null {
  const { cptName = name, path = AD.Path.PrefabCpt + name } = AD.MapCptData[name] ?? {};
  return getAndCreatePf(path, parent)?.getComponent<ComponentOf<Name>>(cptName) ?? null;
}

/** Creates the prefab as soon as it is loaded. */
export function loadAndCreatePf(path: string, parent?: Parent, done?: (node: Node) => void, angle = 0): void {
  if (JSTools.isNullStr(path)) {
    error('path is null!!!');
    return;
  }
  CCTools.loadRes(AD.BundleName.Game, path, AssetType.Prefab, (prefab) => {
    const node = create(prefab, parent, angle);
    if (node) done?.(node);
  });
}

const placeAt =
  ({ x, y }: Point) =>
  (node: Node) =>
    node.setPosition(x, y);

export function loadAndCreateUiEft(name: string, parent: Parent, position: Point = { x: 0, y: 0 }, angle = 0): void {
  loadAndCreatePf(AD.Path.PrefabUiEft + name, parent, placeAt(position), angle);
}

export function loadAndCreateGameEft(name: string, parent: Parent, position: Point = { x: 0, y: 0 }): void {
  loadAndCreatePf(AD.Path.PrefabGameEft + name, parent, placeAt(position));
}

/** Where the prefab of a screen lies. */
function screenOf(name: AD.CptName) {
  const { bundleName = AD.BundleName.Game, path = AD.Path.PrefabView + name } = AD.MapCptData[name] ?? {};
  return { bundleName, path };
}

/**
 * Creates a screen as soon as it is loaded and hands over its component, before that starts. A screen that does not
 * load, or whose prefab lacks the component, is destroyed and `fail` is called.
 */
export function loadAndCreateCpt<Name extends AD.CptName>(
  name: Name,
  parent?: Parent,
  done?: (component: ComponentOf<Name>) => void,
  fail?: Fail,
): void {
  const { bundleName, path } = screenOf(name);
  const { cptName = name } = AD.MapCptData[name] ?? {};
  const open = (prefab: Prefab) => {
    const node = create(prefab, parent);
    const component = node?.getComponent<ComponentOf<Name>>(cptName);
    if (component) {
      done?.(component);
      return;
    }
    const failure = new Error(`Prefab "${path}" ${node ? `has no component ${cptName}` : 'is broken'}`);
    // A broken prefab has been logged already.
    if (node) error(failure);
    node?.destroy();
    fail?.(failure);
  };
  const openWhenDrawable = (prefab: Prefab) => {
    const restoring = assets.bundle(bundleName)?.restore(path);
    if (restoring) restoring.then(() => open(prefab)).catch(reportError);
    else open(prefab);
  };
  CCTools.loadRes(bundleName, path, AssetType.Prefab, openWhenDrawable, fail);
}

/** `loadAndCreateCpt` after all screens that this one opens by itself are loaded. */
export function loadAndCreateCptWithDependence<Name extends AD.CptName>(
  name: Name,
  parent?: Parent,
  done?: (component: ComponentOf<Name>) => void,
  fail?: Fail,
): void {
  const waiting = new Set(AD.MapCptData[name]?.dependence);
  if (waiting.size === 0) {
    loadAndCreateCpt(name, parent, done, fail);
    return;
  }
  let failed = false;
  for (const other of waiting) {
    const { bundleName, path } = screenOf(other);
    const arrived = () => {
      waiting.delete(other);
      if (waiting.size === 0) loadAndCreateCpt(name, parent, done, fail);
    };
    const lost = (failure: unknown) => {
      if (!failed) fail?.(failure);
      failed = true;
    };
    CCTools.loadRes(bundleName, path, AssetType.Prefab, arrived, lost);
  }
}

export function getComponent<T extends Component>(node: Parent, type: ComponentClass<T>): T | null {
  return isValid(node) ? node.getComponent(type) : null;
}

export function getComponentsInChildren<T extends Component>(node: Parent, type: ComponentClass<T>): T[] | null {
  return isValid(node) ? node.getComponentsInChildren(type) : null;
}

function addNodeWith<T extends Component>(type: new () => T, parent: Parent): T {
  const node = new Node();
  const component = node.addComponent(type);
  if (isValid(parent)) parent.addChild(node);
  return component;
}

export function addSprite(parent?: Parent): Sprite {
  return addNodeWith(Sprite, parent);
}

export function addLabel(parent?: Parent): Label {
  return addNodeWith(Label, parent);
}
