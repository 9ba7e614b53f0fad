import { at, Button, handler, Label, prefab } from '../../engine/index.ts';
import { OnMap, part } from '../../screens/kit/index.ts';
import { CptTopTal } from './TrackTalent.ts';
import { Badge, badgeFields } from './talentParts.tsx';

const SIZE = 116;

const talent = prefab('game', 'prefab/ui/part/CptTopTal', () => (
  <node width={SIZE} height={SIZE}>
    <CptTopTal {...badgeFields('EftTalUp0')} value={at('lb_value', Label)} />
    <Button handlers={[handler(CptTopTal, 'onClick')]} />
    <Badge picture="medal" size={SIZE}>
      <OnMap name="lb_value" y={-54} />
    </Badge>
  </node>
));

export const topTalent = part(CptTopTal, talent);
export default talent;
