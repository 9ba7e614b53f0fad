import { Align, at, handler, Label, prefab, RichText } from '../../engine/index.ts';
import { Column, FullScreen, GAP, OnMap, Panel, Row, SafeArea, Section, Text } from '../kit/index.ts';
import { ViewResSupply } from './ViewResSupply.ts';

/** The height of the hint below the panel. */
const HINT = 70;

export default prefab('game', 'prefab/ui/view/ViewResSupply', () => (
  <FullScreen tap={handler(ViewResSupply, 'onClickBack')}>
    <ViewResSupply
      ndRes={at('res')}
      lbName={at('lb_title', Label)}
      rtDesc={at('lb_desc', RichText)}
      ndPath={at('path')}
    />
    <SafeArea>
      <node name="above_hint">
        <Align left={0} right={0} top={0} bottom={HINT} />
        <Panel isName passesTouches>
          <Row>
            <node name="res" width={120} height={120} />
            <Text name="lb_desc" rich align="left" wrap={480} />
          </Row>
          <Section text="lb_get_path" />
          <Column name="path" gap={GAP.near} />
        </Panel>
      </node>
      <OnMap text="fdg_hint_4">
        <Align bottom={GAP.usual} middleX={0} />
      </OnMap>
    </SafeArea>
  </FullScreen>
));
