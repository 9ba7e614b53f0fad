import { at, handler, Layout, prefab } from '../../engine/index.ts';
import { Card, CONTENT_WIDTH, FullScreen, Panel, SafeArea, ScrollArea } from '../../screens/kit/index.ts';
import { NoHeroes } from './NoHeroes.tsx';
import { ViewChooseHero } from './ViewChooseHero.ts';

const close = handler(ViewChooseHero, 'onClickBack');
const HEIGHT = 530;
const PADDING = 28;

export default prefab('game', 'prefab/ui/view/ViewChooseHero', () => (
  <FullScreen tap={close}>
    <ViewChooseHero list={at('sv')} content={at('content')} empty={at('empty')} />
    <SafeArea>
      <Panel title="title_choose_hero" close={close}>
        <Card height={HEIGHT}>
          <ScrollArea width={CONTENT_WIDTH} height={HEIGHT - 8}>
            <Layout
              type="grid"
              fit
              columns={4}
              spacingX={PADDING}
              spacingY={PADDING}
              paddingTop={PADDING}
              paddingBottom={PADDING}
            />
          </ScrollArea>
          <NoHeroes text="choose_hero_empty" />
        </Card>
      </Panel>
    </SafeArea>
  </FullScreen>
));
