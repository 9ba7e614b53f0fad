import { at, handler, prefab } from '../../engine/index.ts';
import { OFFLINE_AFK_NUM_MAX } from '../../record/town/dispatch.ts';
import { heroBox } from '../../screens/heroes/CptHeroBox.prefab.tsx';
import {
  Action,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Icon,
  Panel,
  Picture,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Text,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Outdoors } from '../house/Room.tsx';
import { dispatchSlot, SLOT_WIDTH } from './CptOfflineAfk.prefab.tsx';
import { ViewOfflineAfk } from './ViewOfflineAfk.ts';

const heroes = listOf(heroBox);

/** Each row fills from its middle outward. */
const COLUMNS = [0, 1, -1, 2, -2];
const LIST_HEIGHT = 290;

const placeOf = (index: number) => {
  const column = COLUMNS[index % COLUMNS.length];
  return { x: column * SLOT_WIDTH, y: 140 + 284 * Math.floor(index / COLUMNS.length) + (column % 2 ? 16 : 0) };
};

const Dock = () => (
  <Outdoors floor="house/pier" depth={64} far={<Picture of="house/sun" x={-250} y={500} />}>
    <node name="places">
      {Array.from({ length: OFFLINE_AFK_NUM_MAX }, (_, index) => (
        <node {...placeOf(index)} />
      ))}
    </node>
  </Outdoors>
);

export default prefab('game', 'prefab/ui/view/ViewOfflineAfk', () => (
  <FullScreen behind="wall">
    <ViewOfflineAfk
      posParent={at('places')}
      slotPart={dispatchSlot}
      heroes={heroes.ref}
      nobodyHome={at('nobody_home')}
      gatherButton={at('btn_gather')}
    />
    <Dock />
    <SafeArea>
      <Panel title="title_offline_afk" gap={GAP.near} close={handler(ViewOfflineAfk, 'onClickBack')}>
        <node height={40}>
          <Text text="title_sub_offline_afk" maxWidth={CONTENT_WIDTH} />
          <RoundButton
            name="btn_tip"
            icon="help"
            x={-299}
            y={78}
            scale={0.92}
            tap={handler(ViewOfflineAfk, 'onTipBtnClicked')}
          />
        </node>
        <node height={LIST_HEIGHT}>
          <heroes.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} across={4} />
          <Column name="nobody_home">
            <Icon of="dispatch" size={120} />
            <Text text="lb_offline_all_out" color={QUIET} />
          </Column>
        </node>
        <Row>
          <Action
            name="btn_gather"
            text="hero_btn_auto_gather"
            colour="sky"
            tap={handler(ViewOfflineAfk, 'onAutoGatherClicked')}
          />
          <Action
            name="btn_free"
            text="hero_btn_auto_dispatch"
            tap={handler(ViewOfflineAfk, 'onAutoDispatchClicked')}
          />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
