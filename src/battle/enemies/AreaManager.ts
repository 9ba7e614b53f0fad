import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { Component, ComponentClass } from '../../engine/index.ts';
import { AreaCircle } from './AreaCircle.ts';
import { AreaRect } from './AreaRect.ts';

function create<T extends Component>(name: string, type: ComponentClass<T>): T | null {
  return VeskAssetManager.getAndCreatePf(AD.Path.PrefabShadow + name)?.getComponent(type) ?? null;
}

/** Creates the areas that warn of an attack. They are only pictures; the caller places, turns and parents them. */
export class AreaManager {
  static addCircleArea(radius: number, angle: number, seconds: number): AreaCircle | null {
    const area = create('area_circle', AreaCircle);
    area?.init(radius, angle, seconds);
    return area;
  }

  /** A lane that begins at its node. */
  static addRectArea(width: number, height: number, seconds: number): AreaRect | null {
    const area = create('area_rect', AreaRect);
    area?.init(width, height, seconds);
    return area;
  }

  /** A band that is centred on its node. */
  static addRectArea2(width: number, height: number, seconds: number): AreaRect | null {
    const area = create('area_rect2', AreaRect);
    area?.init(width, height, seconds);
    return area;
  }
}
