import { foeClips } from '../../../content/art/clips/foe.ts';
import {
  FOES,
  type FoeKind,
  type FoeName,
  foeRig,
  foeScale,
  isBossKind,
  isEliteKind,
} from '../../../content/art/foeRigs.ts';
import type { RigPart } from '../../../content/art/rigs.ts';
import { Animation, type Child, type Point, Prefab, Sprite } from '../../engine/index.ts';
import { BODY_SIZES, type BodySize, EnemyBody } from './EnemyBody.tsx';

function bodySize(kind: FoeKind): BodySize {
  if (isBossKind(kind)) return BODY_SIZES.boss;
  if (isEliteKind(kind)) return BODY_SIZES.elite;
  if (kind === 'lump') return BODY_SIZES.broad;
  return kind === 'swarm' ? BODY_SIZES.small : BODY_SIZES.ordinary;
}

/** A foe, facing left. The map draws its shadow. */
export function foeModel(path: string, name: FoeName): Prefab {
  const kind = FOES[name].rig;
  const scale = foeScale(kind);
  const parts = foeRig(name).filter((part) => part.name !== 'shadow');
  // Clips squash "figure" as a whole, so only what sits on a head needs a parent of its own.
  const picture = (part: RigPart, origin: Point): Child => (
    <node name={part.name} x={part.x - origin.x} y={part.y - origin.y}>
      <Sprite frame={part.frame} />
      {part.name === 'head' && parts.filter(({ on }) => on === 'head').map((child) => picture(child, part))}
    </node>
  );
  return new Prefab('game', path, () => (
    <EnemyBody size={bodySize(kind)}>
      <node name="drawNode">
        <Animation clips={foeClips(name)} auto="idle" />
        <node name="model" scaleX={-scale} scaleY={scale}>
          <node name="figure">
            {parts.filter(({ on }) => on !== 'head').map((part) => picture(part, { x: 0, y: 0 }))}
          </node>
        </node>
      </node>
    </EnemyBody>
  ));
}
