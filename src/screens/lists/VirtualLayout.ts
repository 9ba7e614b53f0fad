import type { ComponentOf } from '../../base/assets/Components.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import type { AD } from '../../base/define/AD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { type Component, type ListItem, type Node, NodeEvent, type Rect, RowPool } from '../../engine/index.ts';
import { layOutList, type VirtualLayoutConfig } from './layOutList.ts';

/** One element of a long list: its rectangle, its data, and its row component while it is visible. */
interface VirtualLayoutItem<Row extends Component, Data> extends ListItem<Row> {
  data: Data;
}

/** Fills a row with an element; called each time that one comes into view. */
type Init<Row, Data> = (row: Row, data: Data, index: number) => void;

/**
 * A list or grid of any length in a scroll view, for which only the rows that can be seen exist:
 *
 *     new VirtualLayout(content, scrollView, 'CptTask', { dir: GD.Dir.Down, width: 620, height: 136 }, init, tasks)
 *
 * `ScrollArea` of the kit makes the two nodes. The rows go from one element to the next, so `init` has to set all that
 * differs.
 */
export class VirtualLayout<Name extends AD.CptName, Data> {
  private readonly pool: RowPool<ComponentOf<Name>>;
  private m_arrItem: VirtualLayoutItem<ComponentOf<Name>, Data>[] = [];

  constructor(
    private readonly m_ndTarget: Node,
    private readonly m_ndScrollView: Node,
    m_sName: Name,
    /** Without it, `initRect` tells where the elements lie. */
    private m_oConfig: VirtualLayoutConfig | null = null,
    private m_funcInit: Init<ComponentOf<Name>, Data> = JSTools.nullFunction,
    data: readonly Data[] | null = null,
  ) {
    this.pool = new RowPool<ComponentOf<Name>>(
      m_ndTarget,
      m_ndScrollView,
      () => VeskAssetManager.getAndCreateCpt(m_sName, m_ndTarget),
      (row, index) => this.m_funcInit(row, this.m_arrItem[index].data, index),
    );
    if (data) this.arrData = data;
  }

  /** Replaces the elements and shows those that can be seen. */
  set arrData(data: readonly Data[]) {
    this.initData(data);
    this.refresh();
    this.destroy();
    this.m_ndScrollView.on(NodeEvent.Scrolling, this.refresh, this);
    this.m_ndScrollView.on(NodeEvent.Resized, this.refresh, this);
  }

  /** Recomputes the layout; call `refresh` to move the rows. */
  set config(config: VirtualLayoutConfig) {
    this.m_oConfig = config;
    this.initConfig();
  }

  set callbackInit(init: Init<ComponentOf<Name>, Data>) {
    this.m_funcInit = init;
  }

  getItemList(): VirtualLayoutItem<ComponentOf<Name>, Data>[] {
    return [...this.m_arrItem];
  }

  getItem(index: number): VirtualLayoutItem<ComponentOf<Name>, Data> | undefined {
    return this.m_arrItem[index];
  }

  /** Sets the places of the first elements, in the content's space, for lists that follow no grid. */
  initRect(rects: readonly Rect[]): void {
    for (const [index, item] of this.m_arrItem.slice(0, rects.length).entries()) {
      item.rect = rects[index];
      item.show = false; // its row may have to move
    }
  }

  /** Creates or reuses rows for the visible elements. Call it after moving the content by hand. */
  refresh(): void {
    this.pool.refresh(this.m_arrItem);
  }

  /** Unsubscribes from the scroll view. */
  destroy(): void {
    this.m_ndScrollView.events.clearTarget(this);
  }

  private initData(data: readonly Data[]): void {
    for (const surplus of this.m_arrItem.splice(data.length)) this.pool.release(surplus);
    for (const [index, element] of data.entries()) {
      const item = this.m_arrItem[index];
      if (!item) {
        this.m_arrItem.push({ rect: null, data: element, cpt: null, show: false });
        continue;
      }
      item.data = element;
      item.show = false; // its row shows the old one
    }
    this.initConfig();
  }

  private initConfig(): void {
    if (!this.m_oConfig) return;
    const { size, rects } = layOutList(this.m_arrItem.length, this.m_oConfig);
    this.m_ndTarget.size = size;
    this.initRect(rects);
  }
}
