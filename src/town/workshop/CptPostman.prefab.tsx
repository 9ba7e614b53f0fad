import { at, prefab, Sprite } from '../../engine/index.ts';
import { CptPostman } from './CptPostman.ts';
import { Piece, pictureOf } from './pieces.tsx';

export default prefab('game', 'prefab/ui/part/CptPostman', () => (
  <node active={false}>
    <CptPostman
      body={at('body', Sprite)}
      post={at('post', Sprite)}
      walkPictures={[pictureOf('courier_0'), pictureOf('courier_1')]}
    />
    <Piece name="body" of="courier_0" />
    <node name="post" y={60} angle={-75}>
      <Sprite />
    </node>
  </node>
));
