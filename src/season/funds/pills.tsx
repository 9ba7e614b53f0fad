import { Layout, type NodeProps, Shape } from '../../engine/index.ts';
import { BRIGHT, GAP, Icon, Small, WELL } from '../../screens/kit/index.ts';
import { STRIP } from '../tracks/Banner.tsx';

/** A dark ground for a few words on a banner's scene. */
export const Pill = ({ children, ...place }: NodeProps) => (
  <node height={40} {...place}>
    <Shape color={WELL} radius={20} />
    <Layout fit spacingX={GAP.near} paddingLeft={14} paddingRight={14} />
    {children}
  </node>
);

/** What a fund pays in all, below its banner's title. The screen writes the diamonds on the node "lb_return". */
export const TotalReturn = () => (
  <Pill anchorX={0} x={STRIP.left}>
    <Small text="lb_fund_desc1" />
    <Icon of="diamond" size={30} />
    <Small name="lb_return" color={BRIGHT} />
  </Pill>
);
