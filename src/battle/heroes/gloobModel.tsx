import { gloobClips } from '../../../content/art/clips/gloob.ts';
import { GLOOBS, type GloobName, gloobRig, type RigPart } from '../../../content/art/rigs.ts';
import { Animation, at, Prefab, Sprite } from '../../engine/index.ts';
import { ShadowEffect } from '../particles/ShadowEffect.ts';
import { RoleAnim } from './RoleAnim.ts';

/** What a model measures without its hat and weapon. */
const WIDTH = 92;
const HEIGHT = 82;

const picture = ({ name, frame, x, y, angle }: RigPart) => (
  <node name={name} x={x} y={y} angle={angle}>
    <Sprite frame={frame} />
  </node>
);

/**
 * A gloob on its feet, facing right. "figure" is all of it but the shadow. "weapon" turns around the grip and carries
 * the weapon's picture and the hand in front of it.
 */
export function gloobModel(path: string, name: GloobName): Prefab {
  const rig = gloobRig(name);
  const part = (wanted: string) => rig.find((one) => one.name === wanted) as RigPart;
  const weapon = part('weapon');
  return new Prefab('game', path, () => (
    <node width={WIDTH} height={HEIGHT} anchorY={0}>
      <Animation clips={gloobClips(name)} auto="idle" />
      <RoleAnim ownWeapon={GLOOBS[name].weapon} />
      {picture(part('shadow'))}
      <node name="afterimages" y={HEIGHT / 2} opacity={130}>
        <ShadowEffect spriteFrame={part('body').frame} playOnLoad={false} fadeTime={0.3} originNode={at('')} />
      </node>
      <node name="figure">
        {['hand_l', 'body', 'eyes', 'hat'].map((one) => picture(part(one)))}
        <node name="weapon" x={weapon.x} y={weapon.y}>
          {picture({ ...weapon, name: 'sprite', x: 0, y: 0 })}
          {picture({ ...part('hand_r'), x: 0, y: 0 })}
        </node>
      </node>
    </node>
  ));
}
