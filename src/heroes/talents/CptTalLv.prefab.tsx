import { at, Label, prefab } from '../../engine/index.ts';
import { Heading, INK, OnMap, part } from '../../screens/kit/index.ts';
import { CptTalLv } from './CptTalLv.ts';
import { TalentPicture } from './talentParts.tsx';

const sign = prefab('game', 'prefab/ui/part/CptTalLv', () => (
  <node width={82} height={71}>
    <CptTalLv level={at('lb_number', Label)} />
    <TalentPicture of="sign" />
    <Heading name="lb_number" color={INK} />
    <OnMap text="lb_level" y={-44} maxWidth={90} />
  </node>
));

export const levelSign = part(CptTalLv, sign);
export default sign;
