import { at, Layout, prefab, RichText, Shape, Sprite } from '../../engine/index.ts';
import { BRIGHT, Fill, GAP, Heading, Text, WHITE } from '../kit/index.ts';
import { BubbleArrow } from './BubbleArrow.tsx';
import { TouchSpark } from './TouchSpark.ts';
import { ViewItemInfo } from './ViewItemInfo.ts';

const TEXT_WIDTH = 520;

const DROPS = 6;

/** Its coordinates are world coordinates. */
export default prefab('game', 'prefab/ui/view/ViewItemInfo', () => (
  <node anchorX={0} anchorY={0}>
    <Fill />
    <ViewItemInfo
      m_ndPanel={at('panel')}
      m_ndContent={at('content')}
      m_ndArrow={at('arrow')}
      m_rtName={at('lb_name', RichText)}
      m_rtDesc={at('lb_desc', RichText)}
      m_pgEffect={at('EftTouch', TouchSpark)}
    />
    <node name="panel" active={false}>
      <node name="content" width={TEXT_WIDTH + 56} anchorY={0} y={22}>
        <Sprite frame="texture/ui/edit_field" type="sliced" />
        <Layout type="vertical" fit spacingY={GAP.near} paddingTop={22} paddingBottom={24} />
        <Heading name="lb_name" rich wrap={TEXT_WIDTH} />
        <Text name="lb_desc" rich wrap={TEXT_WIDTH} />
      </node>
      <BubbleArrow />
    </node>
    <node name="EftTouch">
      <TouchSpark ring={at('ring')} />
      <node name="ring" width={110} height={110}>
        <Shape round color={null} line={7} lineColor={WHITE} />
      </node>
      {Array.from({ length: DROPS }, (_, index) => (
        <node width={20} height={20}>
          <Shape round color={index % 2 ? WHITE : BRIGHT} />
        </node>
      ))}
    </node>
  </node>
));
