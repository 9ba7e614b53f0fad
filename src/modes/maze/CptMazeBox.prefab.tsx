import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Card, CONTENT_WIDTH, Heading, QUIET, Text } from '../../screens/kit/index.ts';
import { CptMazeBox } from './CptMazeBox.ts';

export default prefab('game', 'prefab/ui/part/CptMazeBox', () => (
  <node width={CONTENT_WIDTH} height={148}>
    <CptMazeBox box={at('box')} mazeName={at('lb_name', Label)} power={at('lb_power', Label)} />
    <Card name="btn_maze" height={148}>
      <Button silent handlers={[handler(CptMazeBox, 'onClick')]} />
      <node name="box" x={-234} scale={0.92} />
      <Heading name="lb_name" align="left" x={-158} y={22} maxWidth={370} />
      <Text name="lb_power" align="left" x={-158} y={-22} color={QUIET} maxWidth={370} />
      <node x={258} scale={0.7}>
        <Sprite frame="texture/ui/next" />
      </node>
    </Card>
  </node>
));
