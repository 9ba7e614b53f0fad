import { Action, OnMap, TOUCH } from '../../screens/kit/index.ts';

/** Four of these fill a row. */
const SIZE = { width: 166, height: TOUCH };

/** A button of the test views. */
export const ToolButton = (props: Parameters<typeof Action>[0]) => <Action colour="sky" {...SIZE} {...props} />;

/** The zoom in percent, in the place of a button. */
export const ZoomLabel = () => (
  <node {...SIZE}>
    <OnMap name="lb_zoom" text="100%" />
  </node>
);
