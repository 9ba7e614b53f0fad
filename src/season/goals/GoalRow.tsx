import { at, type Child, type ComponentHandler, Label, ProgressBar, Sprite } from '../../engine/index.ts';
import { Action, Bar, Card, CONTENT_WIDTH, GAP, Text } from '../../screens/kit/index.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { CptGoalRow } from './CptGoalRow.ts';

const BOX_SCALE = 0.8;
const LEFT = -CONTENT_WIDTH / 2 + 14;
const BUTTON = { x: 222, width: 152 };
const TEXT_RIGHT = 134;

interface GoalRowProps {
  /** How many reward boxes it has space for. */
  boxes?: number;
  /** What the bar leaves free at its right. */
  besideBar?: number;
  claim: ComponentHandler;
  go: ComponentHandler;
  /** The key of the go button's text. */
  goText?: string;
  children?: Child;
}

/** The root of a row's prefab. Its component holds the row as `at('goal', CptGoalRow)`. */
export const GoalRow = ({ boxes = 1, besideBar = 0, claim, go, goText = 'btn_go', children }: GoalRowProps) => {
  const goodsWidth = boxes * (120 + GAP.near) - GAP.near;
  const textLeft = LEFT + goodsWidth * BOX_SCALE + 14;
  const barWidth = TEXT_RIGHT - textLeft - besideBar;
  return (
    <Card width={CONTENT_WIDTH} height={124}>
      <node name="goal">
        <CptGoalRow
          text={at('lb_text', Label)}
          goods={at('goods')}
          bar={at('bar', ProgressBar)}
          barLabel={at('lb_bar', Label)}
          controls={[at('btn_claim'), at('btn_go'), at('claimed')]}
          lock={at('locked')}
        />
        <node x={LEFT} scale={BOX_SCALE}>
          <Goods anchorX={0} maxWidth={goodsWidth} />
        </node>
        <Text name="lb_text" align="left" x={textLeft} maxWidth={TEXT_RIGHT - textLeft} />
        <Bar x={textLeft + barWidth / 2} y={-25} width={barWidth} />
        <Action name="btn_claim" text="btn_get_reward" {...BUTTON} tap={claim} />
        <Action name="btn_go" text={goText} colour="sky" {...BUTTON} tap={go} />
        <node name="claimed" x={BUTTON.x} scale={1.6}>
          <Sprite frame="texture/ui/tick" />
        </node>
        <node name="locked" x={BUTTON.x}>
          <Sprite frame="texture/ui/lock" />
        </node>
      </node>
      {children}
    </Card>
  );
};
