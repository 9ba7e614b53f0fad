import { at, BlockInput, Label, Mask, prefab, Shape } from '../../engine/index.ts';
import { BRIGHT, CONTENT_WIDTH, Fill, Heading, QUIET, Text, WELL } from '../../screens/kit/index.ts';
import { IRIS, ViewChangeMap } from './ViewChangeMap.ts';

/** The hole of the iris; at its wide scale it clears the corners of a tall phone. */
const HOLE = 380;
/** The dark around the hole covers the widest window even when the iris is at its smallest. */
const SURROUND = 4000 / IRIS.closed;
/** The camera shows the team a little below the middle, and the iris closes on it. */
const TEAM_Y = -80;

export default prefab('game', 'prefab/ui/view/ViewChangeMap', () => (
  <node name="ViewChangeMap">
    <Fill />
    <BlockInput />
    <ViewChangeMap
      ndMask={at('mask')}
      ndBlack={at('black')}
      ndTip={at('tip')}
      ndFigure={at('figure')}
      lbTip={at('lb_tip', Label)}
    />
    <node name="mask" y={TEAM_Y} active={false}>
      <node width={HOLE} height={HOLE}>
        <Mask type="ellipse" inverted />
        <node width={SURROUND} height={SURROUND}>
          <Shape color={WELL} />
        </node>
      </node>
      <node width={HOLE + 12} height={HOLE + 12}>
        <Shape round color={null} line={10} lineColor={BRIGHT} />
      </node>
    </node>
    <node name="black" active={false}>
      <Fill />
      <Shape color={WELL} />
      <node name="tip">
        <node name="figure" y={40} scale={1.5} />
        <Heading text="lb_cm_tip" y={-30} color={BRIGHT} />
        <Text name="lb_tip" y={-80} anchorY={1} wrap={CONTENT_WIDTH} color={QUIET} />
      </node>
    </node>
  </node>
));
