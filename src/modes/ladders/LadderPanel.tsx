import { at, type ComponentClass, handler, Label } from '../../engine/index.ts';
import {
  Action,
  BackButton,
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  GAP,
  Heading,
  Icon,
  NextButton,
  Panel,
  QUIET,
  Row,
  SafeArea,
  Section,
  Small,
  Space,
  Title,
  Well,
} from '../../screens/kit/index.ts';
import type { LadderScreen } from './LadderScreen.ts';

/** Where the fighters stand above the panel. */
export const LADDER_FEET = 690;

/** What a `LadderScreen` holds of the panel. */
export const ladderFields = {
  levelLabel: at('lb_level', Label),
  power: at('lb_power', Label),
  tickets: at('lb_tickets', Label),
  awards: at('awards'),
  leftButton: at('btn_left'),
  rightButton: at('btn_right'),
  sweepButton: at('btn_sweep'),
};

interface LadderPanelProps {
  screen: ComponentClass<LadderScreen>;
  title: string;
  /** The key of a sentence that says what to do. */
  hint: string;
  ticketIcon: string;
}

export const LadderPanel = ({ screen, title, hint, ticketIcon }: LadderPanelProps) => (
  <SafeArea>
    <Panel title={title} close={handler(screen, 'onClickBack')}>
      <Well height={116}>
        <BackButton name="btn_left" x={-252} tap={handler(screen, 'onClickLeft')} />
        <Title name="lb_level" color={BRIGHT} y={20} maxWidth={400} />
        <Small name="lb_power" color={QUIET} y={-28} maxWidth={400} />
        <NextButton name="btn_right" x={252} tap={handler(screen, 'onClickRight')} />
      </Well>
      <Section text="lb_available_award" />
      <Card height={144}>
        <Row name="awards" height={120} />
      </Card>
      <Row width={CONTENT_WIDTH} height={56} gap={GAP.near}>
        <Small text={hint} color={QUIET} align="left" wrap={450} />
        <Space />
        <Icon of={ticketIcon} size={52} />
        <Heading name="lb_tickets" />
      </Row>
      <Row height={96}>
        <Action
          name="btn_sweep"
          text="btn_sweep"
          colour="sky"
          width={244}
          isFinal
          tap={handler(screen, 'onClickSweep')}
        />
        <Action name="btn_start" text="btn_start_combat" width={360} tap={handler(screen, 'onClickStart')} />
      </Row>
    </Panel>
  </SafeArea>
);
