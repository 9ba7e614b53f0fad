import { at, handler, Label, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, Column, FullScreen, GAP, Panel, SafeArea, Section } from '../../screens/kit/index.ts';
import { floorCard } from './CptChTowerItem.prefab.tsx';
import { ViewChTower } from './ViewChTower.ts';

export default prefab('game', 'prefab/ui/view/ViewChTower', () => (
  <FullScreen behind="wall">
    <ViewChTower card={floorCard} cards={at('cards')} towerName={at('lb_section', Label)} />
    <SafeArea>
      <Panel title="lb_title_ch_tower" gap={GAP.near} close={handler(ViewChTower, 'onClickBack')}>
        <Section />
        <Column name="cards" width={CONTENT_WIDTH} gap={2} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
