import { BULLET_DESIGNS } from '../../../content/art/looks/bullets.ts';
import { worldColour } from '../../../content/art/looks/colours.ts';
import { EFFECT_LOOKS } from '../../../content/art/looks/effects.ts';
import type { BulletDesign, BulletLook } from '../../../content/art/looks/look.ts';
import { type EffectName, parseBulletModel } from '../../../content/art/looks/names.ts';
import type { Prefab } from '../../engine/index.ts';
import { bulletPrefab } from '../combat/bulletPrefab.tsx';
import { BulletBurst } from './BulletBurst.ts';
import { effectPrefab, lookNodes } from './lookNodes.tsx';

const designs: Readonly<Record<string, BulletDesign | undefined>> = BULLET_DESIGNS;

export const namedEffect = (name: EffectName): Prefab => effectPrefab(name, EFFECT_LOOKS[name]);

export function bulletLookOf(model: string): BulletLook {
  const { look, radius, world } = parseBulletModel(model);
  const design = designs[look];
  if (!design) throw new Error(`Bullet "${model}" has no look`);
  return design(radius, worldColour(world));
}

export function namedBullet(model: string): Prefab {
  return bulletPrefab(model, { radius: parseBulletModel(model).radius }, () => {
    const { body, burst, ground, aimed = false } = bulletLookOf(model);
    return (
      <>
        {body && lookNodes(body)}
        {(burst || ground) && (
          <BulletBurst
            burst={burst ? effectPrefab(`${model}_burst`, burst) : null}
            ground={ground ? effectPrefab(`${model}_ground`, ground) : null}
            aimed={aimed}
          />
        )}
      </>
    );
  });
}
