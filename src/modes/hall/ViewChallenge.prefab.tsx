import { at, handler, Layout, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, GAP, Panel, SafeArea, ScrollArea } from '../../screens/kit/index.ts';
import { challengeCard } from './CptChallengeItem.prefab.tsx';
import { ViewChallenge } from './ViewChallenge.ts';

export default prefab('game', 'prefab/ui/view/ViewChallenge', () => (
  <FullScreen behind="wall">
    <ViewChallenge card={challengeCard} cards={at('cards')} />
    <SafeArea>
      <Panel title="title_challenge" close={handler(ViewChallenge, 'onClickBack')}>
        <ScrollArea width={CONTENT_WIDTH} height={990} content="cards">
          <Layout type="vertical" fit spacingY={GAP.near} />
        </ScrollArea>
      </Panel>
    </SafeArea>
  </FullScreen>
));
