import { JELLY } from '../../../content/art/palette.ts';
import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Column, colour, FullScreen, GAP, Panel, Picture, QUIET, SafeArea, Small } from '../../screens/kit/index.ts';
import { CptLevelUp } from '../house/CptLevelUp.ts';
import { CptRecipe } from '../house/CptRecipe.ts';
import { Keeper } from '../house/Keeper.ts';
import { Glow, Room, rising } from '../house/Room.tsx';
import { LevelUp, Recipe } from '../house/widgets.tsx';
import { ViewMagic } from './ViewMagic.ts';

const SLOTS = [0, 1, 2];

const Laboratory = () => (
  <Room wall="house/magic_wall" floor="room/floor" depth={150}>
    <Picture of="house/moon_window" x={226} y={196} />
    <Picture of="house/potions_0" x={-236} y={196} />
    <Picture of="house/potions_1" x={-216} y={90} />
    <Picture of="house/rug" y={-56} />
    <Picture of="house/books" x={262} y={-20} />
    <Glow x={40} y={92} scale={3.6} tint={colour(JELLY.teal[0])} />
    <Picture of="house/cauldron" x={40} y={-58} />
    <node name="cauldron" x={40} y={72}>
      {[-44, 30, -12, 50, 8].map((x, index) => (
        <Picture
          of="house/bubble"
          x={x}
          opacity={0}
          scale={0.8 + 0.3 * (index % 3)}
          motion={rising(x / 3, 130, 3, 0.35 * index)}
        />
      ))}
    </node>
    <node x={-150} y={-66} scale={1.2}>
      <Keeper hero={GLOOBS.dewey.id} workSeconds={3} />
    </node>
  </Room>
);

export default prefab('game', 'prefab/ui/view/ViewMagic', () => (
  <FullScreen behind="wall">
    <ViewMagic
      lbTitle={at('lb_title', Label)}
      recipes={SLOTS.map((slot) => at(`magic${slot}`, CptRecipe))}
      stocks={SLOTS.map((slot) => at(`lb_stock${slot}`, Label))}
      levelUp={at('level_up', CptLevelUp)}
      cauldron={at('cauldron')}
    />
    <Laboratory />
    <SafeArea>
      <Panel gap={GAP.near} close={handler(ViewMagic, 'onClickBack')}>
        <Column name="magic" gap={GAP.near}>
          {SLOTS.map((slot) => (
            <Recipe
              name={`magic${slot}`}
              button="btn_make"
              text="btn_magic_make"
              tap={handler(ViewMagic, 'onClickMagic', String(slot))}
              beside={<Small name={`lb_stock${slot}`} color={QUIET} align="right" x={102} y={-22} />}
            />
          ))}
        </Column>
        <LevelUp goodsKey="lb_magic_lv" tap={handler(ViewMagic, 'onClickLevelUp')} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
