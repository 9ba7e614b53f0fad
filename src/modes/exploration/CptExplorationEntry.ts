import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { ExplorationEntryData } from '../../base/tables/world.ts';
import { ObjectAction } from '../../battle/objects/ids.ts';
import { Component, type Label, type Node, type ProgressBar, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EntryKind } from '../../record/world/exploration.ts';

/** The icon and the text key of an entry. A single object goes by its own name. */
function lookOf({ type, params }: ExplorationEntryData): [icon: string, hint: string] {
  if (type === EntryKind.Map) return ['map', 'lb_explored_area'];
  if (type === EntryKind.Boss) return ['boss', 'lb_tg_boss'];
  const single = params.length === 1 ? DBManager.getInteractData(params[0]) : null;
  if (!single) return ['portal', 'lb_explored_portals'];
  return [single.iaId === ObjectAction.Maze ? 'burrow' : 'gate', single.name];
}

/** One kind of thing to find in a region, and how many of them are found. */
export class CptExplorationEntry extends Component {
  icon!: Sprite;
  hint!: Label;
  bar!: ProgressBar;
  count!: Label;
  doneMark!: Node;

  init(entry: ExplorationEntryData): void {
    const [icon, hint] = lookOf(entry);
    const total = entry.params.length;
    const found = Math.min(GRecord.getExploredEntry(entry.id), total);
    VeskAssetManager.setIcon(this.icon, icon);
    this.hint.text = DictManager.getString(hint);
    this.bar.progress = found / total;
    this.count.text = `${found}/${total}`;
    this.doneMark.active = found === total;
  }
}
