import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, Column, FullScreen, GAP, Panel, SafeArea, Text } from '../../screens/kit/index.ts';
import { optionalField } from './CptOptionalField.prefab.tsx';
import { ViewDailyOptional } from './ViewDailyOptional.ts';

export default prefab('game', 'prefab/ui/view/ViewDailyOptional', () => (
  <FullScreen tap={handler(ViewDailyOptional, 'onClickBack')}>
    <ViewDailyOptional
      title={at('lb_title', Label)}
      field={optionalField}
      content={at('fields')}
      getButton={at('btn_get')}
    />
    <SafeArea>
      <Panel close={handler(ViewDailyOptional, 'onClickBack')}>
        <node name="stage">
          <Sprite frame="texture/ui/offer/picnic" />
          <node y={-88}>
            <Sprite frame="texture/ui/offer/basket" />
          </node>
        </node>
        <Text text="lb_daily_optional" maxWidth={CONTENT_WIDTH} />
        <Column name="fields" gap={GAP.near} />
        <Action name="btn_get" text="btn_get_reward" tap={handler(ViewDailyOptional, 'onGetBtnClicked')} width={340} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
