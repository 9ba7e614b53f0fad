import { at, type NodeProps } from '../../engine/index.ts';
import { BRIGHT, Glow } from '../../screens/kit/index.ts';
import { CptRewardSlot } from './CptRewardSlot.ts';

/** A node with a `CptRewardSlot`, 96 wide. Each in a prefab needs a name of its own. */
export const RewardSlot = ({ name, ...place }: NodeProps & { name: string }) => (
  <node name={name} width={96} height={96} {...place}>
    <CptRewardSlot glow={at(`${name}_glow`)} />
    <Glow name={`${name}_glow`} size={144} tint={BRIGHT} opacity={255} active={false} />
  </node>
);
