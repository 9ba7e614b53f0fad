import { at, Button, handler, type NodeProps, NumberLabel, prefab, Shape, Sprite } from '../../engine/index.ts';
import { ResourceBox, TOUCH, WELL } from '../kit/index.ts';
import { CptResBox } from './CptResBox.ts';

/** In the corner, so that a tap on the middle reaches the box. */
const LockButton = ({ picture, ...place }: NodeProps & { picture: string }) => (
  <node x={-52} y={-52} width={TOUCH} height={TOUCH} active={false} {...place}>
    <Button handlers={[handler(CptResBox, 'onClickLock')]} />
    <node x={6} y={8} scale={0.8}>
      <Sprite frame={`texture/ui/${picture}`} />
    </node>
  </node>
);

export default prefab('game', 'prefab/ui/cpt/CptResBox', () => (
  <ResourceBox>
    <CptResBox
      m_ndLock={at('btn_lock')}
      m_ndUnlock={at('btn_unlock')}
      m_lbCount={at('count', NumberLabel)}
      m_spBg={at('frame', Sprite)}
      m_spIcon={at('icon', Sprite)}
      giftLockNode={at('gift_lock')}
      giftShadeNode={at('gift_shade')}
    />
    <node name="gift_shade" width={120} height={120} opacity={70} active={false}>
      <Shape color={WELL} radius={28} />
    </node>
    <node name="gift_lock" x={-42} y={-36} scale={0.8} active={false}>
      <Sprite frame="texture/ui/lock" />
    </node>
    <LockButton name="btn_lock" picture="lock" />
    <LockButton name="btn_unlock" picture="unlock" />
  </ResourceBox>
));
