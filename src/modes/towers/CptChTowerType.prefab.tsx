import { at, Button, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import { BRIGHT, Card, GAP, Heading, Icon, part, QUIET, Row, Small, Text, WELL } from '../../screens/kit/index.ts';
import { CptChTowerType } from './CptChTowerType.ts';

const card = prefab('game', 'prefab/ui/part/CptChTowerType', () => (
  <Card width={302} height={464}>
    <CptChTowerType
      scene={at('scene')}
      picture={at('picture', Sprite)}
      camp={at('camp', Sprite)}
      title={at('lb_name', Label)}
      floor={at('lb_floor', Label)}
      days={at('lb_days', Label)}
      lock={at('lock')}
    />
    <Button handlers={[handler(CptChTowerType, 'onClick')]} />
    <node name="scene" y={66}>
      <Sprite frame="texture/ui/challenge/tower_sky" />
      <node name="picture" y={-122}>
        <Sprite />
      </node>
    </node>
    <Icon name="camp" size={56} x={-104} y={182} />
    <Heading name="lb_name" y={-120} maxWidth={270} />
    <Text name="lb_floor" color={BRIGHT} y={-160} maxWidth={270} />
    <Small name="lb_days" color={QUIET} y={-198} maxWidth={270} />
    <node name="lock" width={250} height={60} y={-40} active={false}>
      <Shape color={WELL} radius={30} />
      <Row height={44} gap={GAP.near}>
        <node width={36} height={40}>
          <Sprite frame="texture/ui/lock" sizeMode="custom" />
        </node>
        <Text text="lb_not_open" maxWidth={176} />
      </Row>
    </node>
  </Card>
));

export default card;
export const towerCard = part(CptChTowerType, card);
