import { at, Button, handler, Label, prefab } from '../../engine/index.ts';
import {
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  Heading,
  Icon,
  Picture,
  part,
  QUIET,
  RedDot,
  Small,
} from '../../screens/kit/index.ts';
import { CptMailItem } from './CptMailItem.ts';

const LEFT = -CONTENT_WIDTH / 2;

const row = prefab('game', 'prefab/ui/part/CptMailItem', () => (
  <node width={CONTENT_WIDTH} height={116}>
    <CptMailItem
      title={at('lb_subject', Label)}
      date={at('lb_date', Label)}
      daysLeft={at('lb_days', Label)}
      sealed={at('sealed')}
      opened={at('opened')}
      gift={at('gift')}
    />
    <Button handlers={[handler(CptMailItem, 'onClick')]} />
    <Card height={116} />
    <Picture name="sealed" of="social/letter" x={LEFT + 66}>
      <RedDot active x={38} y={26} />
    </Picture>
    <Picture name="opened" of="social/letter_open" x={LEFT + 66} />
    <Icon name="gift" of="benefits" size={52} x={-LEFT - 46} y={18} />
    <Heading name="lb_subject" align="left" x={LEFT + 132} y={20} maxWidth={404} />
    <Small name="lb_date" color={QUIET} align="left" x={LEFT + 132} y={-26} maxWidth={270} />
    <Small name="lb_days" color={BRIGHT} align="right" x={-LEFT - 22} y={-26} maxWidth={190} />
  </node>
));

export default row;
export const mailRow = part(CptMailItem, row);
