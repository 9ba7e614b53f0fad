/*
 * Opens a panel with a grid of 10,000 boxes to try `VirtualLayout` at length. The view joins the
 * game first; then its scroll nodes are looked up and given to the layout, which creates boxes
 * only for what can be seen.
 */
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { instantiate } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';
import { FullScreen, Panel, SafeArea, ScrollArea } from '../kit/index.ts';
import { closeSample, SampleRoot } from '../SampleRoot.ts';
import type { Samples } from '../samples.ts';
import { VirtualLayout } from './VirtualLayout.ts';

const BOXES = 10_000;

/** A bag with 2,000 rows of five boxes. */
function openList(): void {
  const view = instantiate(
    <FullScreen>
      <SampleRoot />
      <SafeArea>
        <Panel title="lb_level" close={closeSample}>
          <ScrollArea width={640} height={900} />
        </Panel>
      </SafeArea>
    </FullScreen>,
  );
  GViewTop.addGameUI(view, 'long-list');
  const area = view.find('sv');
  const content = area?.child('content');
  if (!area || !content) return;
  const items = [...(DBManager.getDb('CurrencyData')?.keys() ?? [])];
  // Five boxes and four gaps, 5 × 120 + 4 × 10, make the 640 of the scroll area.
  const config = { dir: GD.Dir.Down, width: 120, height: 120, fixedRow: 5, spacingX: 10, spacingY: 10 };
  // The callback's second argument is the element's data, which here equals its index; the modulo
  // repeats the items.
  new VirtualLayout(
    content,
    area,
    'CptResBox',
    { ...config, paddingTop: 20, paddingBottom: 20 },
    (box, index) => box.initResByParam(GD.ResType.Item, items[index % items.length], index + 1),
    Array.from({ length: BOXES }, (_, index) => index),
  );
}

export default { 'long-list': openList } satisfies Samples;
