import { at, type Child, type ComponentHandler, Label, type NodeProps, Shape } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  Cost,
  FitWidth,
  GAP,
  GOOD,
  Heading,
  JellyButton,
  QUIET,
  Row,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { CptGrowth } from './CptGrowth.ts';
import { CptLevelUp } from './CptLevelUp.ts';
import { CptRecipe } from './CptRecipe.ts';

const LEFT = -CONTENT_WIDTH / 2;
const ARROW = [
  { x: -7, y: 10 },
  { x: 8, y: 0 },
  { x: -7, y: -10 },
];

/** A row of a `CptGrowth`, named on the left, with its values on the right. Each needs a name of its own. */
export const Growth = ({ name, width, ...place }: NodeProps & { name: string; width: number }) => (
  <node name={name} width={width} height={40} {...place}>
    <CptGrowth
      caption={at(`${name}_name`, Label)}
      present={at(`${name}_present`, Label)}
      arrow={at(`${name}_arrow`)}
      next={at(`${name}_next`, Label)}
    />
    <Text name={`${name}_name`} color={QUIET} align="left" x={-width / 2} maxWidth={width * 0.55} />
    <Row gap={GAP.near} anchorX={1} x={width / 2} height={40}>
      <Heading name={`${name}_present`} />
      <node name={`${name}_arrow`} width={20} height={20}>
        <Shape color={GOOD} points={ARROW} />
      </node>
      <Heading name={`${name}_next`} color={GOOD} />
    </Row>
  </node>
);

const BUTTON_WIDTH = 216;
const VALUES = { width: 330, x: LEFT + GAP.far + 165 };

/** The node "level_up", with a `CptLevelUp`. */
export const LevelUp = ({ goodsKey, tap }: { goodsKey: string; tap: ComponentHandler }) => (
  <Well name="level_up" height={164}>
    <CptLevelUp
      houseLevel={at('house_lv', CptGrowth)}
      goodsLevel={at('goods_lv', CptGrowth)}
      requirement={at('lb_require_lv', Label)}
      price={at('res', CptCost)}
      button={at('btn_level_up', JellyButton)}
      goodsKey={goodsKey}
    />
    <Growth name="house_lv" y={50} {...VALUES} />
    <Growth name="goods_lv" y={10} {...VALUES} />
    <Text name="lb_require_lv" color={BRIGHT} align="left" x={LEFT + GAP.far} y={-44} maxWidth={VALUES.width} />
    <Cost name="res" anchorX={0} x={LEFT + GAP.usual} y={-44}>
      <FitWidth maxWidth={VALUES.width + GAP.far} />
    </Cost>
    <Action
      name="btn_level_up"
      text="btn_house_upgrade"
      colour="sky"
      width={BUTTON_WIDTH}
      x={-LEFT - GAP.usual - BUTTON_WIDTH / 2}
      tap={tap}
    />
  </Well>
);

interface RecipeProps extends NodeProps {
  /** The name of its button, which is also the key of the button's text unless `text` is given. */
  button: string;
  text?: string;
  tap: ComponentHandler;
  /** More nodes for the row. */
  beside?: Child;
}

export const RECIPE_HEIGHT = 128;
const TEXT_X = LEFT + 132;

/** A row with a `CptRecipe`. Its picture, 120 wide, is its children or is added to `icon`. As the root of a prefab it has no name. */
export const Recipe = ({ name, button, text = button, tap, beside, children, ...place }: RecipeProps) => {
  const own = (child: string) => `${name ?? 'recipe'}_${child}`;
  return (
    <Card {...(name && { name })} height={RECIPE_HEIGHT} {...place}>
      <CptRecipe icon={at(own('picture'))} caption={at(own('name'), Label)} price={at(own('cost'), CptCost)} />
      <node name={own('picture')} x={LEFT + 68} scale={0.84}>
        {children}
      </node>
      <Text name={own('name')} align="left" x={TEXT_X} y={28} maxWidth={284} />
      <Cost name={own('cost')} anchorX={0} x={TEXT_X} y={-22} />
      {beside}
      <Action name={button} text={text} width={176} x={-LEFT - GAP.usual - 88} tap={tap} />
    </Card>
  );
};
