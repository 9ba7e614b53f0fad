import { at, NumberLabel, prefab, Sprite } from '../engine/index.ts';
import { Count, LevelBadge } from '../screens/kit/index.ts';
import { CptUserLv } from './CptUserLv.ts';

export default prefab('game', 'prefab/ui/cpt/CptUserLv', () => (
  <LevelBadge>
    <CptUserLv m_lbLv={at('lv', NumberLabel)} m_lbPower={at('power', NumberLabel)} m_spExp={at('fill', Sprite)} />
    <Count name="power" size={24} y={-44} />
  </LevelBadge>
));
