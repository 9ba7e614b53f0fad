import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { RemainsData } from '../../base/tables/gear.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptEntryDetail } from './CptEntryDetail.ts';
import { heroLines, type Line, relicLines, treeLines } from './details.ts';
import { EntryDetailType } from './EntryDetailType.ts';
import { shrinkToContent } from './shrinkToContent.ts';

type Source =
  | [hero: HeroData, type: typeof EntryDetailType.Hero]
  | [pieces: readonly EquipEntry[], type: typeof EntryDetailType.Tree]
  | [relic: RemainsData, type: typeof EntryDetailType.Remains];

/** Lists the attributes of a hero, or the bonuses from the gear of the tree or of a relic, as they are when it opens. */
export class ViewEntryDetail extends GameScreen {
  title!: Label;
  model!: Node;
  emblem!: Sprite;
  list!: Node;
  content!: Node;
  row!: Part<CptEntryDetail>;
  empty!: Node;

  initView(...[data, type]: Source): void {
    if (type === EntryDetailType.Hero) {
      showHero(this.model, data);
      this.show('title_detail_hero', heroLines(data));
    } else if (type === EntryDetailType.Tree) {
      VeskAssetManager.setIcon(this.emblem, 'any_leaf');
      this.show('title_detail_tree', treeLines(data));
    } else {
      VeskAssetManager.setSpriteFrame(this.emblem, AD.Path.RemainsIcon + data.id);
      this.show('title_detail_remains', relicLines(data.id));
    }
  }

  private show(titleKey: string, lines: readonly Line[]): void {
    this.title.text = DictManager.getString(titleKey);
    this.list.active = lines.length > 0;
    this.empty.active = lines.length === 0;
    showParts(this.row, this.content, lines, (row, [nameKey, value]) =>
      row.setCpt(`${DictManager.getString(nameKey)}:`, value),
    );
    shrinkToContent(this.list, this.content);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewEntryDetail: ViewEntryDetail;
  }
}
