import { EMBER } from '../../../content/art/palette.ts';
import { GLOOBS } from '../../../content/art/rigs.ts';
import { GD } from '../../base/define/GD.ts';
import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import {
  BackButton,
  BRIGHT,
  CONTENT_WIDTH,
  Column,
  colour,
  FullScreen,
  GAP,
  Icon,
  NextButton,
  Panel,
  Picture,
  ResourceBox,
  SafeArea,
  TabBar,
  Tabs,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { CptLevelUp } from '../house/CptLevelUp.ts';
import { CptRecipe } from '../house/CptRecipe.ts';
import { Keeper } from '../house/Keeper.ts';
import { Glow, Room, rising } from '../house/Room.tsx';
import { LevelUp, RECIPE_HEIGHT, Recipe } from '../house/widgets.tsx';
import { relicRecipe } from './CptRelicRecipe.prefab.tsx';
import { ViewForge } from './ViewForge.ts';

const relics = listOf(relicRecipe);

const PRODUCTS = [
  { icon: 'soup_ladle', rarity: GD.Rare.White },
  { icon: 'ring', rarity: GD.Rare.White },
  { icon: 'rolling_pin', rarity: GD.Rare.Blue },
];
const PAGE_HEIGHT = 572;
/** From the middle of the gear page up to the title. */
const TITLE_Y = PAGE_HEIGHT / 2 + 188;
const SWING_SECONDS = 1.2;

const Smithy = () => (
  <Room wall="room/bricks" floor="house/forge_floor" depth={108}>
    <Glow x={-190} y={30} scale={5} tint={colour(EMBER.glow)} />
    <node x={-190} y={-14} scale={0.92}>
      <node y={360} width={176} height={900} anchorY={0}>
        <Sprite frame="texture/ui/house/chimney" type="tiled" />
      </node>
      <Picture of="room/hearth" />
    </node>
    <Picture of="house/tool_rack" x={250} y={190} />
    <Picture of="house/coal_bucket" x={300} y={-14} scale={0.9} />
    <node x={40} y={-36} scale={1.15}>
      <Keeper hero={GLOOBS.tinker.id} workSeconds={SWING_SECONDS} />
    </node>
    <node name="anvil" x={170} y={-36}>
      <Picture of="room/anvil" scale={1.6} />
      {[-50, -15, 25, 60].map((way, index) => (
        <Picture of="house/spark" y={70} opacity={0} motion={rising(way, 70 + 30 * (index % 2), SWING_SECONDS, 0.2)} />
      ))}
    </node>
  </Room>
);

export default prefab('game', 'prefab/ui/view/ViewForge', () => (
  <FullScreen behind="wall">
    <ViewForge
      lbTitle={at('lb_title', Label)}
      ndLeft={at('btn_left')}
      ndRight={at('btn_right')}
      tcTab={at('tabs', TabBar)}
      ndLock={at('lock')}
      ndEquip={at('equip')}
      ndRelic={at('relic')}
      ndSaleTip={at('sale_tip')}
      saleTip={at('lb_sale_tip', Label)}
      gearRecipes={PRODUCTS.map((_, index) => at(`forge${index}`, CptRecipe))}
      relicRecipes={relics.ref}
      levelUp={at('level_up', CptLevelUp)}
      anvil={at('anvil')}
    />
    <Smithy />
    <SafeArea>
      <Panel gap={GAP.near} close={handler(ViewForge, 'onClickBack')}>
        <node height={114}>
          <Tabs texts={['tab_forge_equip', 'tab_forge_relic']} />
          <node name="lock" x={62} y={2} scale={0.8}>
            <Sprite frame="texture/ui/lock" />
          </node>
        </node>
        <node name="equip" height={PAGE_HEIGHT}>
          <BackButton name="btn_left" x={-208} y={TITLE_Y} tap={handler(ViewForge, 'onClickLeft')} />
          <NextButton name="btn_right" x={208} y={TITLE_Y} tap={handler(ViewForge, 'onClickRight')} />
          <Column name="equip" gap={GAP.near}>
            {PRODUCTS.map((product, index) => (
              <Recipe name={`forge${index}`} button="btn_forge" tap={handler(ViewForge, 'onClickForge', String(index))}>
                <ResourceBox {...product} />
              </Recipe>
            ))}
            <LevelUp goodsKey="lb_forge_equip_lv" tap={handler(ViewForge, 'onClickLevelUp')} />
          </Column>
        </node>
        <Column name="relic" gap={GAP.near} active={false}>
          <relics.Area width={CONTENT_WIDTH} height={3.6 * RECIPE_HEIGHT} />
          <Well name="sale_tip" height={104}>
            <Icon of="smiths_seal" size={64} x={-258} />
            <Text name="lb_sale_tip" color={BRIGHT} align="left" x={-212} wrap={504} />
          </Well>
        </Column>
      </Panel>
    </SafeArea>
  </FullScreen>
));
