import { at, handler, Label, Layout, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, GAP, Panel, SafeArea, ScrollArea } from '../../screens/kit/index.ts';
import { traitCard } from './TraitCard.prefab.tsx';
import { ViewExWeaponInfo } from './ViewExWeaponInfo.ts';

const close = handler(ViewExWeaponInfo, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewExWeaponInfo', () => (
  <FullScreen tap={close}>
    <ViewExWeaponInfo title={at('lb_title', Label)} list={at('sv')} content={at('content')} traitCard={traitCard} />
    <SafeArea>
      <Panel isName close={close}>
        <ScrollArea width={CONTENT_WIDTH} height={858}>
          <Layout type="vertical" fit spacingY={GAP.near} />
        </ScrollArea>
      </Panel>
    </SafeArea>
  </FullScreen>
));
