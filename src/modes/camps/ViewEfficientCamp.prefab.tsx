import { TeamFigures } from '../../battle/heroes/TeamFigures.ts';
import { prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, Heading, Icon, Text, Well } from '../../screens/kit/index.ts';
import { Scene } from '../common/Scene.tsx';
import { OfferPanel } from './OfferPanel.tsx';
import { ViewEfficientCamp } from './ViewEfficientCamp.ts';

const EFFECT_ICONS = ['time', 'effects', 'heroes'];

export default prefab('game', 'prefab/ui/view/ViewEfficientCamp', () => (
  <FullScreen>
    <ViewEfficientCamp />
    <OfferPanel of={ViewEfficientCamp} title="title_efficient_camp">
      <Scene of="camp">
        <node x={-125} y={-108} scale={0.85}>
          <TeamFigures />
        </node>
      </Scene>
      <Text text="lb_efficient_camp" maxWidth={CONTENT_WIDTH} />
      <Well height={228}>
        {EFFECT_ICONS.map((icon, index) => (
          <node y={70 - 70 * index}>
            <Icon of={icon} size={56} x={-256} />
            <Heading text={`lb_efficient_buff${index}`} align="left" x={-208} maxWidth={490} />
          </node>
        ))}
      </Well>
    </OfferPanel>
  </FullScreen>
));
