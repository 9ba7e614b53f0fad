import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import { Action, FullScreen, GAP, Panel, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';
import { ViewShare } from './ViewShare.ts';

export default prefab('game', 'prefab/ui/view/ViewShare', () => (
  <FullScreen>
    <ViewShare content={at('lb_content', Label)} />
    <SafeArea>
      <Panel title="title_congrats" position="middle" gap={GAP.far} close={handler(ViewShare, 'onClickBack')}>
        <HeroStage height={260}>
          <node y={-96} scale={1.4}>
            <Keeper hero={GLOOBS.pip.id} />
          </node>
        </HeroStage>
        <Text name="lb_content" wrap={570} />
        <Row>
          <Action name="btn_forum" text="btn_share_forum" colour="sky" tap={handler(ViewShare, 'onForumBtnClicked')} />
          <Action name="btn_wechat" text="btn_share_wechat" tap={handler(ViewShare, 'onWeChatBtnClicked')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
