import { at, Button, handler, Label, prefab } from '../../engine/index.ts';
import { OnMap, part, Tag } from '../../screens/kit/index.ts';
import { CptBomTal } from './TrackTalent.ts';
import { Badge, badgeFields } from './talentParts.tsx';

const SIZE = 136;

const talent = prefab('game', 'prefab/ui/part/CptBomTal', () => (
  <node width={SIZE} height={SIZE}>
    <CptBomTal {...badgeFields('EftTalUp1')} value={at('lb_value', Label)} ndTagMax={at('team')} />
    <Button handlers={[handler(CptBomTal, 'onClick')]} />
    <Badge picture="rose" size={SIZE}>
      <OnMap name="lb_value" y={-54} />
      <Tag name="team" text="lb_tal_team" y={-90} />
    </Badge>
  </node>
));

export const bottomTalent = part(CptBomTal, talent);
export default talent;
