import { Align, at, type NodeProps, Shape } from '../../engine/index.ts';
import { WELL } from '../../screens/kit/index.ts';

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
    <Align left={0} right={0} top={0} bottom={0} />
    <node opacity={230}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Shape color={WELL} />
    </node>
    {children}
  </node>
);
