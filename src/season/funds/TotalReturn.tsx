import { Layout, type NodeProps, Shape } from '../../engine/index.ts';
import { BRIGHT, GAP, Icon, Small, WELL } from '../../screens/kit/index.ts';

/** A pill with what a fund pays in all. The screen writes the diamonds on the node "lb_return". */
export const TotalReturn = (place: NodeProps) => (
  <node name="return" height={40} anchorX={0} {...place}>
    <Shape color={WELL} radius={20} />
    <Layout fit spacingX={GAP.near} paddingLeft={14} paddingRight={14} />
    <Small text="lb_fund_desc1" />
    <Icon of="diamond" size={30} />
    <Small name="lb_return" color={BRIGHT} />
  </node>
);
