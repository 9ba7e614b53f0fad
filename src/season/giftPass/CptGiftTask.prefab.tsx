import { at, Label, prefab } from '../../engine/index.ts';
import { Icon, OnMap, part } from '../../screens/kit/index.ts';
import { TaskCard, taskRowFields } from '../../tasks/board/CptTask.prefab.tsx';
import { CptGiftTask } from './CptGiftTask.ts';

const row = prefab('game', 'prefab/ui/part/CptGiftTask', () => (
  <TaskCard>
    <CptGiftTask {...taskRowFields()} diamonds={at('diamonds')} m_lbReward1={at('lb_diamonds', Label)} />
    <Icon of="lantern_light" size={72} x={-256} y={12} />
    <node name="diamonds" x={-228} y={36}>
      <Icon of="diamond" size={40} />
      <OnMap name="lb_diamonds" y={-18} />
    </node>
  </TaskCard>
));

export const giftTaskRow = part(CptGiftTask, row);
export default row;
