import { at, Label, Layout, prefab, RichText, Sprite } from '../../engine/index.ts';
import { SkillIcon } from '../../screens/heroes/SkillIcon.tsx';
import { BRIGHT, Card, Column, GAP, Heading, part, Row, Text } from '../../screens/kit/index.ts';
import { TraitCard } from './TraitCard.ts';

const TEXT_WIDTH = 486;

const card = prefab('game', 'prefab/ui/part/TraitCard', () => (
  <Card>
    <TraitCard icon={at('icon', Sprite)} title={at('lb_trait', Label)} effect={at('lb_effect', RichText)} />
    <Layout type="vertical" fit paddingTop={GAP.near} paddingBottom={GAP.near} />
    <Row>
      <SkillIcon icon="icon" />
      <Column align="left" width={TEXT_WIDTH} gap={0}>
        <Heading name="lb_trait" align="left" maxWidth={TEXT_WIDTH} />
        <Text name="lb_effect" rich color={BRIGHT} align="left" wrap={TEXT_WIDTH} />
      </Column>
    </Row>
  </Card>
));

export const traitCard = part(TraitCard, card);
export default card;
