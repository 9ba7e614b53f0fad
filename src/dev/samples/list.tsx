import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, handler, instantiate } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { FullScreen, Panel, SafeArea, ScrollArea } from '../../screens/kit/index.ts';
import { VirtualLayout } from '../../screens/lists/VirtualLayout.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';

const BOXES = 10_000;

class LongList extends Component {
  close(): void {
    this.node.destroy();
  }
}

/** A bag with 2,000 rows of five boxes. */
function openList(): void {
  const view = instantiate(
    <FullScreen>
      <LongList />
      <SafeArea>
        <Panel title="lb_level" close={handler(LongList, 'close')}>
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
  const config = { dir: GD.Dir.Down, width: 120, height: 120, fixedRow: 5, spacingX: 10, spacingY: 10 };
  new VirtualLayout<CptResBox, number>(
    content,
    area,
    'CptResBox',
    { ...config, paddingTop: 20, paddingBottom: 20 },
    (box, index) => box.initResByParam(GD.ResType.Item, items[index % items.length], index + 1),
    Array.from({ length: BOXES }, (_, index) => index),
  );
}

export const listSamples = { 'long-list': openList };
