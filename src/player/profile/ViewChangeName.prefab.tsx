import { at, EditBox, handler, prefab } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, GAP, Panel, QUIET, SafeArea, TextField } from '../../screens/kit/index.ts';
import { ServiceText } from '../../screens/language/ServiceText.tsx';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { ViewChangeName } from './ViewChangeName.ts';

export default prefab('game', 'prefab/ui/view/ViewChangeName', () => (
  <FullScreen tap={handler(ViewChangeName, 'onClickBack')}>
    <ViewChangeName field={at('field', EditBox)} price={at('price', CptCost)} />
    <SafeArea>
      <Panel title="title_change_name" position="middle" gap={GAP.far} close={handler(ViewChangeName, 'onClickBack')}>
        <ServiceText text="lb_change_name_tip" field="kf2" color={QUIET} wrap={CONTENT_WIDTH} />
        <TextField />
        <Action
          name="btn_ok"
          text="btn_change_name"
          cost="price"
          width={CONTENT_WIDTH}
          tap={handler(ViewChangeName, 'onClickRename')}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
