import { Layout, type NodeProps, Shape } from '../../engine/index.ts';
import { GAP, Heading, WELL } from '../kit/index.ts';

interface PricePillProps extends NodeProps {
  /** The name of its label. */
  label: string;
  text?: string;
  maxWidth?: number;
}

/** The dark pill at the foot of a cell that is tapped as a whole. Children stand before the text. */
export const PricePill = ({ label, text, maxWidth = 220, children, ...place }: PricePillProps) => (
  <node height={48} {...place}>
    <Shape color={WELL} radius={24} />
    <Layout fit spacingX={GAP.near} paddingLeft={20} paddingRight={20} />
    {children}
    <Heading name={label} text={text} maxWidth={maxWidth} />
  </node>
);
