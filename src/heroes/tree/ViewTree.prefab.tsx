import { Animation, at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import { Action, FullScreen, GAP, Panel, Picture, QUIET, Row, Text } from '../../screens/kit/index.ts';
import { GearSlot, Slot } from '../gear/GearSlot.tsx';
import { EVERYWHERE, Figure, SceneAbove } from '../gear/layout.tsx';
import { Onlooker } from '../gear/Onlooker.ts';
import { ViewTree } from './ViewTree.ts';

/** Where the slots hang: leaves of attack at the sides, of hp below, the blossom on top, the fruit in the middle. */
const PLACES = [
  [-226, 500],
  [-146, 664],
  [146, 664],
  [226, 500],
  [-120, 366],
  [120, 366],
  [0, 726],
  [0, 536],
];

const Band = ({ of, y, height }: { of: string; y: number; height: number }) => (
  <node width={EVERYWHERE} height={height} anchorY={0} y={y}>
    <Sprite frame={`texture/ui/house/${of}`} type="tiled" />
  </node>
);

const Scene = () => (
  <node>
    <Band of="sky" y={0} height={EVERYWHERE / 2} />
    <Picture of="house/cloud" x={-270} y={810} />
    <Picture of="house/cloud" x={290} y={880} scale={0.8} />
    <Band of="hills" y={150} height={170} />
    <Band of="grass" y={-420} height={580} />
    <Picture of="house/bush" x={-310} y={140} />
    <Picture of="house/fence" x={290} y={150} />
    <Picture of="gear/leaf_tree" y={86} />
    <node x={-200} y={62}>
      <Onlooker />
    </node>
    <node x={226} y={66} scaleX={-1}>
      <Onlooker place={1} />
    </node>
    {PLACES.map(([x, y], index) => (
      <node x={x} y={y}>
        <Animation clips={{ sway: bobbing(5, 2.2 + 0.23 * index) }} auto="sway" />
        <Slot name={`slot${index}`} />
      </node>
    ))}
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewTree', () => (
  <FullScreen behind="wall">
    <ViewTree
      slots={PLACES.map((_, index) => at(`slot${index}`, GearSlot))}
      levelLabel={at('lb_level', Label)}
      powerLabel={at('lb_power', Label)}
    />
    <SceneAbove scene={<Scene />}>
      <Panel title="title_tree" close={handler(ViewTree, 'onClickBack')}>
        <Text text="lb_tree_hint" color={QUIET} maxWidth={620} />
        <Row gap={GAP.near}>
          <Figure caption="lb_team_level" value="lb_level" width={176} />
          <Figure caption="lb_power" value="lb_power" width={196} />
          <Action
            name="btn_entries"
            text="btn_gear_bonuses"
            colour="sky"
            width={232}
            tap={handler(ViewTree, 'onClickedEntryDetail')}
          />
        </Row>
      </Panel>
    </SceneAbove>
  </FullScreen>
));
