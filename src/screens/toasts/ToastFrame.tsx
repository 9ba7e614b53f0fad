import { Layout, type NodeProps, Sprite } from '../../engine/index.ts';

/** The dark background of a toast, sized to its content. */
export const ToastFrame = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <Sprite frame="load:texture/ui/toast" type="sliced" />
    <Layout type="grid" columns={1} fit paddingLeft={38} paddingRight={38} paddingTop={19} paddingBottom={19} />
    {children}
  </node>
);
