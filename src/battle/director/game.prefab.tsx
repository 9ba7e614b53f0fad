import { Align, at, Camera, type NodeProps, prefab, Sprite } from '../../engine/index.ts';
import { Fill } from '../../screens/kit/Fill.tsx';
import { EffectManager } from '../effects/EffectManager.ts';
import { HitNumManager } from '../effects/HitNumManager.ts';
import { Joystick } from '../hud/Joystick.tsx';
import { GameManager } from './GameManager.ts';

const FullSize = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <Fill />
    {children}
  </node>
);

/** The scene in which the game is played. Its child "game" is the world: the camera shows it, a pause switches it off. */
export default prefab('game', 'scene/game', () => (
  <node name="game">
    <FullSize name="game" anchorX={0} anchorY={0}>
      <GameManager camera={at('camera', Camera)} ndScreenshot={at('screenshot', Sprite)} ndGameUI={at('game_ui')} />
      <node name="map" />
      <node name="effect">
        <EffectManager commonEff={at('common')} additiveEff={at('additive')} />
        <node name="common" />
        <node name="additive" />
      </node>
      <node name="hit_num">
        <HitNumManager />
      </node>
      <node name="camera">
        <Camera />
      </node>
    </FullSize>
    <node name="screenshot" active={false}>
      <Align middleX={0} middleY={0} />
      <Sprite />
    </node>
    <FullSize name="game_ui">
      <Joystick />
    </FullSize>
  </node>
));
