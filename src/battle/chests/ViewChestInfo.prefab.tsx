import { at, handler, Layout, prefab, Sprite } from '../../engine/index.ts';
import { BubbleArrow } from '../../screens/itemInfo/BubbleArrow.tsx';
import { FullScreen, GAP } from '../../screens/kit/index.ts';
import { ViewChestInfo } from './ViewChestInfo.ts';

const PADDING = { paddingLeft: GAP.far, paddingRight: GAP.far, paddingTop: GAP.far, paddingBottom: GAP.far };

export default prefab('game', 'prefab/ui/view/ViewChestInfo', () => (
  <FullScreen behind="nothing" tap={handler(ViewChestInfo, 'onClick')}>
    <ViewChestInfo m_ndPanel={at('panel')} m_lyContent={at('content', Layout)} m_ndArrow={at('arrow')} />
    <node name="panel">
      <node name="content" y={22}>
        <Sprite frame="texture/ui/edit_field" type="sliced" />
        <Layout type="grid" fit spacingX={GAP.usual} spacingY={GAP.usual} {...PADDING} />
      </node>
      <BubbleArrow />
    </node>
  </FullScreen>
));
