// What the screens at the end of a fight are built of.
import { BlockInput, type NodeProps, Sprite } from '../../engine/index.ts';
import {
  CentredGrid,
  CONTENT_WIDTH,
  GAP,
  Icon,
  PANEL_WIDTH,
  QUIET,
  ScrollArea,
  Section,
  Text,
  TitleLabel,
  Well,
} from '../../screens/kit/index.ts';
import { TeamFigures } from '../heroes/TeamFigures.ts';

/** The team on a podium, above the title. */
export const TeamHeading = ({ title, clip, children, ...place }: NodeProps & { title?: string; clip: string }) => (
  <node name="heading" y={190} {...place}>
    {children}
    <node y={96}>
      <Sprite frame="texture/ui/travel/podium" />
    </node>
    <node y={92} scale={1.35}>
      <TeamFigures clip={clip} maxCount={Number.POSITIVE_INFINITY} width={330} />
    </node>
    <TitleLabel text={title} />
  </node>
);

const LIST_HEIGHT = 330;

export const RewardPanel = () => (
  <node name="panel" width={PANEL_WIDTH} height={480} y={-55}>
    <Sprite frame="texture/ui/panel" type="sliced" />
    <BlockInput />
    <Section text="lb_maze_award" y={152} />
    <Well height={LIST_HEIGHT} y={-44}>
      <ScrollArea width={CONTENT_WIDTH} height={LIST_HEIGHT} content="boxes">
        <CentredGrid
          type="grid"
          fit
          columns={4}
          spacingX={GAP.far}
          spacingY={GAP.far}
          paddingTop={GAP.far}
          paddingBottom={GAP.usual}
        />
      </ScrollArea>
      <node name="empty" active={false}>
        <Icon of="bag" size={100} y={40} opacity={170} />
        <Text text="lb_maze_no_award" color={QUIET} y={-56} maxWidth={CONTENT_WIDTH - 40} />
      </node>
    </Well>
  </node>
);
