import { at, handler, Label, prefab } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import { Action, CONTENT_WIDTH, FullScreen, Grid, Panel, SafeArea, Text } from '../../screens/kit/index.ts';
import { Picture } from './parts.tsx';
import { ViewChAbyssAward } from './ViewChAbyssAward.ts';

export default prefab('game', 'prefab/ui/view/ViewChAbyssAward', () => (
  <FullScreen>
    <ViewChAbyssAward title={at('lb_title', Label)} text={at('lb_text', Label)} boxes={at('boxes')} />
    <SafeArea>
      <Panel position="middle">
        <HeroStage height={270}>
          <Picture of="clam" y={-96} />
        </HeroStage>
        <Text name="lb_text" wrap={580} />
        <Grid name="boxes" columns={4} />
        <Action name="btn_get" text="btn_get" width={CONTENT_WIDTH} tap={handler(ViewChAbyssAward, 'onClickGet')} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
