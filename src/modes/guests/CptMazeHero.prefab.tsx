import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Action, Card, GAP, Glow, Heading, QUIET, Row, Text } from '../../screens/kit/index.ts';
import { CptMazeHero } from './CptMazeHero.ts';

const pick = handler(CptMazeHero, 'onClick');

export default prefab('game', 'prefab/ui/part/CptMazeHero', () => (
  <Card width={200} height={470}>
    <CptMazeHero
      figure={at('figure')}
      light={at('glow')}
      heroName={at('lb_name', Label)}
      level={at('lb_level', Label)}
      power={at('lb_power', Label)}
    />
    <Button handlers={[pick]} />
    <Glow size={190} y={128} />
    <node y={52} scale={0.66}>
      <Sprite frame="texture/ui/room/stage" />
    </node>
    <node name="figure" x={-10} y={52} />
    <Heading name="lb_name" y={-4} maxWidth={180} />
    <Text name="lb_level" y={-44} color={QUIET} />
    <Row y={-88} gap={GAP.near} height={40}>
      <node width={30} height={36}>
        <Sprite frame="texture/ui/power" sizeMode="custom" />
      </node>
      <Heading name="lb_power" maxWidth={140} />
    </Row>
    <Action name="btn_pick" text="btn_pick_hero" width={176} y={-174} tap={pick} />
  </Card>
));
