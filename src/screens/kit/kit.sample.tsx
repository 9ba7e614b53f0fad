/*
 * Builds two sample screens from the kit's widgets and exports each as a function under its sample
 * name. `things` and `buttons` describe the content of a panel, and `show` turns either one into a
 * full screen: it loads the pictures, creates the tree, fills in values that a real screen would
 * set, and hands the result to `GViewTop`. `Kit` sits on the root of that tree and receives the
 * taps of the widgets.
 */
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import {
  AssetType,
  assets,
  type Child,
  Component,
  handler,
  instantiate,
  NumberLabel,
  ProgressBar,
  Sprite,
} from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';
import { CptCost } from '../resources/CptCost.ts';
import type { Samples } from '../samples.ts';
import {
  Action,
  BackButton,
  Bar,
  Card,
  CheckBox,
  Column,
  Cost,
  FullScreen,
  Heading,
  LevelBadge,
  NextButton,
  OnMap,
  Panel,
  QUIET,
  RedDot,
  ResourceBox,
  ResourcePill,
  RoundButton,
  Row,
  SafeArea,
  Section,
  Small,
  SmallPill,
  Space,
  Tabs,
  Text,
  ThinBar,
  Well,
} from './index.ts';

class Kit extends Component {
  close(): void {
    // `show` puts this component on the root node, so the backdrop and the panel go together.
    this.node.destroy();
  }

  /**
   * Does nothing; it gives the sample buttons a method to name.
   */
  press(): void {}
}

const press = handler(Kit, 'press');
/**
 * A box of 120 scaled by 0.8 is 96 wide, so six of them with five gaps of 8 take 616 of the 620 in
 * `CONTENT_WIDTH`.
 */
const RARITIES = [GD.Rare.White, GD.Rare.Blue, GD.Rare.Purple, GD.Rare.Orange, GD.Rare.Red, GD.Rare.Rainbow];
const COLOURS = ['honey', 'sky', 'coral', 'teal'] as const;

const things = () => (
  <Panel title="lb_remains_max_title" close={handler(Kit, 'close')}>
    <Tabs texts={['eqp_type_0', 'eqp_type_1', 'lb_tree_max_title']} />
    <Section text="lb_level" />
    <Row gap={8}>
      {RARITIES.map((rarity) => (
        <node width={96} height={96}>
          <ResourceBox rarity={rarity} icon="crystal" count="12.4k" scale={0.8} />
        </node>
      ))}
    </Row>
    <Card height={136}>
      <Row width={580}>
        <ResourceBox icon="scrap" />
        <Column gap={4} align="left">
          <Heading text="eqp_type_0" align="left" />
          <Small text="toast_hero_lv_not_enough" color={QUIET} align="left" maxWidth={200} />
        </Column>
        <Space />
        <Action width={180} text="btn_ok" tap={press} />
      </Row>
    </Card>
    <Well height={70}>
      <Text text="toast_hero_exp_not_enough" maxWidth={580} />
    </Well>
    <Row>
      <CheckBox text="lb_rare_0" tap={press} isChecked />
      <CheckBox text="toast_hero_exp_not_enough" name="other" tap={press} />
    </Row>
    <Bar colour="teal" />
    <ThinBar colour="honey" name="thin" />
  </Panel>
);

const buttons = () => (
  <Panel title="eqp_type_0" isName close={handler(Kit, 'close')}>
    <Row gap={8}>
      {COLOURS.map((colour) => (
        <Action width={148} text="btn_cancel" colour={colour} tap={press} />
      ))}
    </Row>
    <Row gap={8}>
      <Action width={200} text="lb_sale_out" colour="disabled" tap={press} />
      <Action width={200} text="btn_ok" icon="heroes" tap={press} />
      <Action width={200} text="btn_ok" colour="off" tap={press} />
    </Row>
    <Action width={620} text="btn_bind_account" cost="price" tap={press} />
    <Row>
      <Action text="btn_ok" cost="price" tap={press} />
      <Action text="btn_ok" cost="price" colour="sky" tap={press} />
    </Row>
    <Row gap={24}>
      {(['violet', 'honey', 'sky', 'teal'] as const).map((colour) => (
        <RoundButton icon="shop" caption="eqp_type_1" colour={colour} tap={press}>
          <RedDot x={38} y={38} />
        </RoundButton>
      ))}
    </Row>
    <Row>
      <BackButton tap={press} />
      <OnMap text="toast_no_slot" />
      <NextButton tap={press} />
    </Row>
    <Row>
      <LevelBadge />
      <ResourcePill icon="coin" />
      <ResourcePill icon="diamond" />
      <SmallPill icon="wood" />
      <Cost />
    </Row>
  </Panel>
);

/** Amounts of coins and diamonds. */
const PRICES = [[240], [37_500], [1200, 80]];

/** Shows parts of the kit side by side, filled with anything. */
const show = (parts: () => Child) => async (): Promise<void> => {
  // Sprites name their frames by path, so the folder is loaded before the tree is created. Without
  // the bundle, `?.` skips the load and the screen is still built.
  await assets.bundle(AD.BundleName.Game)?.loadDir('texture/ui/', AssetType.Frame);
  const view = instantiate(
    <FullScreen behind="wall">
      <Kit />
      <SafeArea>{parts()}</SafeArea>
    </FullScreen>,
  );
  // `RedDot` starts inactive, so this search has to reach inactive nodes too.
  for (const { node } of view.getComponentsInChildren(Sprite)) if (node.name === 'red') node.active = true;
  // Fills only empty numbers: "12.4k" and the "0" of the pills are non-empty strings and stay,
  // while the level badge gets "32".
  for (const number of view.getComponentsInChildren(NumberLabel)) number.text ||= '32';
  for (const bar of view.getComponentsInChildren(ProgressBar)) bar.progress = 0.6;
  // Prices repeat when there are more costs than entries: index 3 gets 240 again.
  for (const [index, price] of view.getComponentsInChildren(CptCost).entries()) {
    // The position in a price becomes the item id, so [1200, 80] means 1200 of id 0 and 80 of id
    // 1.
    price.cost = PRICES[index % PRICES.length].map((count, id) => ({ type: GD.ResType.Item, id, count }));
  }
  GViewTop.addGameUI(view, 'kit');
};

/**
 * Nothing is loaded or built until the returned function is called.
 */
const showThings = show(things);
const showButtons = show(buttons);

export default { 'kit-things': showThings, 'kit-buttons': showButtons } satisfies Samples;
