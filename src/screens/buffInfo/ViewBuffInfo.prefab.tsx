import { at, handler, Layout, prefab, RichText, Sprite } from '../../engine/index.ts';
import { Column, FullScreen, GAP, OnMap, Text } from '../kit/index.ts';
import { UIPopupAnim } from '../motion/UIPopupAnim.ts';
import { ViewBuffInfo } from './ViewBuffInfo.ts';

export default prefab('game', 'prefab/ui/view/ViewBuffInfo', () => (
  <FullScreen tap={handler(ViewBuffInfo, 'onClickBack')}>
    <ViewBuffInfo rtContent={at('rt_content', RichText)} />
    <Column gap={GAP.far}>
      <UIPopupAnim />
      <node name="bubble" width={620}>
        <Sprite frame="texture/ui/panel" type="sliced" />
        <Layout type="vertical" fit paddingTop={44} paddingBottom={44} />
        <Text name="rt_content" rich wrap={530} />
      </node>
      <OnMap text="fdg_hint_4" maxWidth={620} />
    </Column>
  </FullScreen>
));
