import { handler, prefab } from '../../engine/index.ts';
import { FullScreen, Panel, SafeArea } from '../../screens/kit/index.ts';
import { AdfreeController, AdfreeOffer } from './AdfreeOffer.tsx';
import { ViewAdfreePop } from './ViewAdfreePop.ts';

const close = handler(ViewAdfreePop, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewAdfreePop', () => (
  <FullScreen tap={close}>
    <AdfreeController isPageMode={false} />
    <SafeArea>
      <Panel title="card_free_title" close={close}>
        <AdfreeOffer />
      </Panel>
    </SafeArea>
  </FullScreen>
));
