import { at, handler, prefab } from '../../engine/index.ts';
import { heroBox } from '../../screens/heroes/CptHeroBox.prefab.tsx';
import { bobbing } from '../../screens/heroes/motions.ts';
import { Action, CONTENT_WIDTH, FullScreen, GAP, Panel, Picture, SafeArea, Text } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Outdoors } from '../house/Room.tsx';
import { pondSlot } from './CptAshram.prefab.tsx';
import { ViewAshram } from './ViewAshram.ts';

const heroes = listOf(heroBox);

const PLACES = [
  { x: -130, y: -134 },
  { x: 160, y: -134 },
  { x: -160, y: -364 },
  { x: 130, y: -364 },
];

const Pond = () => (
  <Outdoors depth={520}>
    <Picture of="house/tree" x={-300} y={-30} scale={1.1} />
    <Picture of="house/pine" x={20} y={-12} scale={0.8} />
    <Picture of="house/bush" x={306} y={-36} />
    <Picture of="house/pond" y={-256} />
    <Picture of="house/reeds" x={-318} y={-190} />
    <Picture of="house/reeds" x={322} y={-420} />
    <Picture of="house/lotus" x={10} y={-262} motion={bobbing(4, 4)} />
    <Picture of="house/lotus" x={292} y={-256} scale={0.8} motion={bobbing(4, 3)} />
    <Picture of="house/stones" x={-326} y={-486} scale={0.6} />
    <node name="places">
      {PLACES.map((place) => (
        <node {...place} />
      ))}
    </node>
  </Outdoors>
);

export default prefab('game', 'prefab/ui/view/ViewAshram', () => (
  <FullScreen behind="wall">
    <ViewAshram m_ndCptAshram={at('places')} slotPart={pondSlot} heroes={heroes.ref} />
    <Pond />
    <SafeArea>
      <Panel title="title_ashram" gap={GAP.near} close={handler(ViewAshram, 'onClickBack')}>
        <Text text="building_ashram_tips" maxWidth={CONTENT_WIDTH} />
        <heroes.Area width={CONTENT_WIDTH} height={290} across={4} />
        <Action name="btn_get" text="btn_get_reward" width={340} tap={handler(ViewAshram, 'onClickGetAllReward')} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
