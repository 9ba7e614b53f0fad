import { at, type NodeProps, Shape } from '../../engine/index.ts';
import { Fill, WELL } from '../../screens/kit/index.ts';

/** The fields of a `SettlementScreen`. */
export const settlementFields = () => ({
  background: at('background'),
  heading: at('heading'),
  panel: at('panel'),
  boxes: at('boxes'),
  emptyHint: at('empty'),
  nContinue: at('btn_back'),
});

export const Background = ({ children }: NodeProps) => (
  <node name="background" active={false}>
    <Fill />
    <node opacity={230}>
      <Fill />
      <Shape color={WELL} />
    </node>
    {children}
  </node>
);
