import { Align, at, BlockInput, handler, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { Action, CONTENT_WIDTH, Count, FullScreen, PANEL_WIDTH, Text } from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { TeamHeading } from './parts.tsx';
import { ViewRevive } from './ViewRevive.ts';

export default prefab('game', 'prefab/ui/view/ViewRevive', () => (
  <FullScreen>
    <ViewRevive
      nPanel={at('panel')}
      spCd={at('ring', Sprite)}
      lbCd={at('seconds', NumberLabel)}
      cptCost={at('price', CptCost)}
      nGiveUp={at('btn_give_up')}
    />
    <node name="middle">
      <Align middleX={0} middleY={0} />
      <node name="panel">
        <node width={PANEL_WIDTH} height={470} y={-115}>
          <Sprite frame="texture/ui/panel" type="sliced" />
          <BlockInput />
        </node>
        <TeamHeading title="title_revive" clip="place2" y={120} />
        <node y={-26} scale={1.6}>
          <Sprite frame="texture/ui/level_ring" />
          <node name="ring">
            <Sprite
              frame="texture/ui/level_ring_fill"
              type="filled"
              fillType="radial"
              fillStart={0.25}
              fillRange={-1}
            />
          </node>
          <Count name="seconds" size={42} />
        </node>
        <Text text="lb_revive_tip" wrap={CONTENT_WIDTH} y={-158} />
        <Action
          name="btn_diamond"
          text="btn_revive"
          colour="sky"
          cost="price"
          width={330}
          x={-145}
          y={-270}
          tap={handler(ViewRevive, 'onClickDiamond')}
        />
        <Action
          name="btn_ad"
          text="btn_revive_free"
          width={274}
          isFinal
          x={173}
          y={-270}
          tap={handler(ViewRevive, 'onClickAd')}
        >
          <AdMark x={116} />
        </Action>
      </node>
      <Action
        name="btn_give_up"
        text="btn_give_up"
        colour="coral"
        y={-430}
        tap={handler(ViewRevive, 'onClickGiveUp')}
      />
    </node>
  </FullScreen>
));
