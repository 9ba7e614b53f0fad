import { at, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, Panel, part, QUIET, Rays, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import card from './CptMazeHero.prefab.tsx';
import { CptMazeHero } from './CptMazeHero.ts';
import { ViewMazeHero } from './ViewMazeHero.ts';

export default prefab('game', 'prefab/ui/view/ViewMazeHero', () => (
  <FullScreen>
    <ViewMazeHero card={part(CptMazeHero, card)} cards={at('cards')} />
    <SafeArea>
      <Rays />
      <Panel title="title_hero_select" position="middle">
        <Text text="lb_hero_select_tip" color={QUIET} maxWidth={CONTENT_WIDTH} />
        <Row name="cards" gap={10} height={470} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
