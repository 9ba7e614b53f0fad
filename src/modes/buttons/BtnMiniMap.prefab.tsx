import { at, prefab } from '../../engine/index.ts';
import { Icon, RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnMiniMap } from './BtnMiniMap.ts';

export default prefab('game', 'prefab/ui/cpt/BtnMiniMap', () => (
  <RoundButton icon="map" caption="icon_map">
    <BtnMiniMap bountyTag={at('tag_bounty')} dot={at('red')} />
    <Icon name="tag_bounty" of="bounty" size={46} x={38} y={36} active={false} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
