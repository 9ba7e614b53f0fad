import { Layout, type NodeProps, Sprite } from '../../engine/index.ts';

/** The dark strip that messages stand on, as large as they need. */
export const ToastFrame = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <Sprite frame="load:texture/ui/toast" type="sliced" />
    <Layout type="grid" columns={1} fit paddingLeft={38} paddingRight={38} paddingTop={19} paddingBottom={19} />
    {children}
  </node>
);
