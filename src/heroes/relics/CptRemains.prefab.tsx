import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import {
  BRIGHT,
  Card,
  Glow,
  Heading,
  Icon,
  OnMap,
  Picture,
  part,
  QUIET,
  RedDot,
  Small,
  Well,
} from '../../screens/kit/index.ts';
import { CptRemains } from './CptRemains.ts';

const card = prefab('game', 'prefab/ui/part/CptRemains', () => (
  <Card height={150}>
    <CptRemains
      card={at('', Sprite)}
      icon={at('icon', Sprite)}
      glow={at('glow')}
      lock={at('lock')}
      nameLabel={at('lb_name', Label)}
      levelLabel={at('lb_level', Label)}
      descriptionLabel={at('lb_description', Label)}
      heroHolder={at('hero')}
      redDot={at('red')}
    />
    <Button handlers={[handler(CptRemains, 'onClick')]} />
    <Well width={122} height={122} x={-235}>
      <Glow size={116} tint={BRIGHT} />
      <Icon name="icon" size={92} />
      <OnMap name="lb_level" y={-48} />
    </Well>
    <Heading name="lb_name" align="left" x={-156} y={36} maxWidth={340} />
    <Small name="lb_description" align="left" color={QUIET} x={-156} y={-22} wrap={340} />
    <Picture name="lock" of="lock" x={246} />
    <node name="hero" x={246} scale={0.8} />
    <RedDot x={294} y={60} />
  </Card>
));

export default card;
export const relicCard = part(CptRemains, card);
