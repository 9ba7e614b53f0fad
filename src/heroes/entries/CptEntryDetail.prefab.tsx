import { at, Label, prefab, Shape } from '../../engine/index.ts';
import { CONTENT_WIDTH, Heading, part, QUIET, Text, WELL } from '../../screens/kit/index.ts';
import { CptEntryDetail } from './CptEntryDetail.ts';

const row = prefab('game', 'prefab/ui/part/CptEntryDetail', () => (
  <node width={CONTENT_WIDTH} height={48}>
    <Shape color={WELL} radius={22} />
    <CptEntryDetail left={at('lb_name', Label)} right={at('lb_value', Label)} />
    <Text name="lb_name" color={QUIET} align="left" x={-286} maxWidth={330} />
    <Heading name="lb_value" align="right" x={286} maxWidth={230} />
  </node>
));

export const entryRow = part(CptEntryDetail, row);
export default row;
