import { at, Prefab, ProgressBar, Sprite } from '../../engine/index.ts';
import { ThinBar } from '../../screens/kit/bars.tsx';
import { HealthBar } from './HealthBar.ts';

export const healthBar = (path: string, colour: 'teal' | 'coral', width: number): Prefab =>
  new Prefab('game', path, () => (
    <ThinBar name="hp" colour={colour} width={width} scale={0.75} zIndex={1} active={false}>
      <HealthBar bar={at('', ProgressBar)} />
    </ThinBar>
  ));

export const shadow = (path: string, width: number): Prefab =>
  new Prefab('game', path, () => (
    <node width={width} height={width * 0.28}>
      <Sprite frame="texture/effect/shadow" />
    </node>
  ));
