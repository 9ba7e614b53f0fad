import { Align, at, BlockInput, Button, handler, Label, Layout, prefab, Sprite } from '../../engine/index.ts';
import {
  Action,
  Card,
  CentredGrid,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Icon,
  PANEL_WIDTH,
  Text,
} from '../../screens/kit/index.ts';
import { TeamHeading } from './parts.tsx';
import { ViewResultLose } from './ViewResultLose.ts';

const SHORTCUTS = [
  { name: 'pub', icon: 'team', method: 'onClickMove1' },
  { name: 'heroes', icon: 'heroes', method: 'onClickMove2' },
  { name: 'talents', icon: 'talents', method: 'onClickMove3' },
  { name: 'maze', icon: 'bag', method: 'onClickMove4' },
  { name: 'challenge', icon: 'ranking', method: 'onClickMove5' },
] as const;

export default prefab('game', 'prefab/ui/view/ViewResultLose', () => (
  <FullScreen>
    <ViewResultLose
      nTitle={at('heading')}
      nPanel={at('panel')}
      nContinue={at('btn_back')}
      ways={at('ways')}
      lbContinue={at('lb_back', Label)}
    />
    <node name="middle">
      <Align middleX={0} middleY={0} />
      <node name="below" anchorY={1} y={190}>
        <Layout type="vertical" fit spacingY={52} />
        <node name="panel" width={PANEL_WIDTH}>
          <Sprite frame="texture/ui/panel" type="sliced" />
          <BlockInput />
          <Layout type="vertical" fit spacingY={GAP.far} paddingTop={66} paddingBottom={GAP.far} />
          <Text text="lb_lose_tip" maxWidth={CONTENT_WIDTH} />
          <node name="ways">
            <CentredGrid type="grid" fit columns={3} spacingX={GAP.usual} spacingY={GAP.usual} />
            {SHORTCUTS.map(({ name, icon, method }) => (
              <Card name={`btn_${name}`} width={196} height={176}>
                <Button handlers={[handler(ViewResultLose, method)]} />
                <Icon of={icon} size={96} y={24} />
                <Text text={`lb_lose_${name}`} maxWidth={176} y={-54} />
              </Card>
            ))}
          </node>
        </node>
        <Action name="btn_back" width={360} tap={handler(ViewResultLose, 'onClickBack')} />
      </node>
      <TeamHeading title="title_lose" clip="place2">
        <node y={300}>
          <Sprite frame="texture/ui/travel/night" />
        </node>
      </TeamHeading>
    </node>
  </FullScreen>
));
