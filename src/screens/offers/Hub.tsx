import { Align, at, BlockInput, type ComponentHandler, Layout, type NodeProps, Sprite } from '../../engine/index.ts';
import {
  CloseButton,
  CONTENT_WIDTH,
  GAP,
  PANEL_WIDTH,
  SafeArea,
  ScrollArea,
  TabBar,
  Tabs,
  TitleLabel,
} from '../kit/index.ts';
import { UIPopupAnim } from '../motion/UIPopupAnim.ts';
import { CptHub } from './CptHub.ts';

/** The height of a page on the smallest screen. On taller ones it grows. */
export const PAGE_HEIGHT = 830;

const PANEL_TOP = 160;
const TABS_TOP = 62;
const PAGES_TOP = 188;
const PAGES_BOTTOM = 30;

interface TallPanelProps extends NodeProps {
  /** The key of the title. */
  title: string;
  close: ComponentHandler;
}

/** Its height on the smallest screen. */
export const TALL_PANEL_HEIGHT = PAGES_TOP + PAGE_HEIGHT + PAGES_BOTTOM;

/** A panel that fills the screen below the resource bars. Its children follow its edges with `Align`. */
export const TallPanel = ({ title, close, children }: TallPanelProps) => (
  <SafeArea>
    <node name="panel" width={PANEL_WIDTH} height={TALL_PANEL_HEIGHT}>
      <Sprite frame="texture/ui/panel" type="sliced" />
      <UIPopupAnim />
      <BlockInput />
      <Align top={PANEL_TOP} bottom={0} middleX={0} />
      <node name="head">
        <Align top={0} middleX={0} />
        <TitleLabel text={title} />
        <CloseButton tap={close} x={PANEL_WIDTH / 2 - 45} y={-8} />
      </node>
      {children}
    </node>
  </SafeArea>
);

interface HubProps extends TallPanelProps {
  /** The keys of the tabs' names. */
  tabs: readonly string[];
}

/**
 * A tall panel with tabs. Its children are one `Page` or `ScrollPage` for each tab. The screen holds it as
 * `at('panel', CptHub)` and calls `show` when it starts.
 */
export const Hub = ({ tabs, children, ...panel }: HubProps) => (
  <TallPanel {...panel}>
    <CptHub tabs={at('tabs', TabBar)} pages={at('pages')} />
    <node>
      <Align top={0} middleX={0} />
      <Tabs texts={tabs} y={-TABS_TOP - 57} />
    </node>
    <node name="pages" width={CONTENT_WIDTH} height={PAGE_HEIGHT}>
      <Align top={PAGES_TOP} bottom={PAGES_BOTTOM} middleX={0} />
      {children}
    </node>
  </TallPanel>
);

const FullHeight = () => <Align top={0} bottom={0} middleX={0} />;

/** A page of a hub. Its children follow its edges with `Align`. */
export const Page = ({ children, ...place }: NodeProps & { name: string }) => (
  <node width={CONTENT_WIDTH} height={PAGE_HEIGHT} active={false} {...place}>
    <FullHeight />
    {children}
  </node>
);

/** A page that scrolls a column of its children, on the node of its name + "_content". */
export const ScrollPage = ({ name, children }: NodeProps & { name: string }) => (
  <Page name={name}>
    <ScrollArea
      name={`${name}_view`}
      content={`${name}_content`}
      width={CONTENT_WIDTH + GAP.far}
      height={PAGE_HEIGHT}
      beside={<FullHeight />}
    >
      <Layout type="vertical" fit spacingY={GAP.usual} paddingTop={GAP.near} paddingBottom={GAP.near} />
      {children}
    </ScrollArea>
  </Page>
);

/** The striped roof of a shop, along the top of the screen. */
export const Awning = () => (
  <node name="awning" height={128}>
    <Align left={0} right={0} top={0} />
    <Sprite frame="texture/ui/room/awning" type="tiled" />
  </node>
);
