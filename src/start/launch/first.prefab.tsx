import { prefab } from '../../engine/index.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { Backdrop } from '../parts.tsx';

export default prefab('main', 'first/first', () => (
  <node name="first">
    <FirstScene />
    <Backdrop />
  </node>
));
