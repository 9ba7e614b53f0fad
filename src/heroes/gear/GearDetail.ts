import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { createBox } from './boxes.ts';
import type { CptEquipProp } from './CptEquipProp.ts';
import type { GearSummary } from './GearSummary.ts';
import { type MainLine, mainLineOf } from './mainLine.ts';
import { designOf, MOST_PROPERTIES, subPropertiesOf } from './pieces.ts';

const { GreenChar, WhiteChar, RedChar } = GD.Color;

interface DetailOptions {
  /** The piece whose score this one's is compared with. */
  worn: Readonly<EquipEntry>;
  /** Shows a design whose sub-properties have not been rolled. */
  isPreview: boolean;
}

/** The upper half of the gear screen: one piece with its main value and its sub-properties. */
export class GearDetail extends Component {
  summary!: GearSummary;
  properties!: Node;
  propertyRow!: Part<CptEquipProp>;
  mainLine!: Node;
  mainIcon!: Sprite;
  mainName!: Label;
  mainValue!: Label;
  mainBonus!: Label;
  heroHolder!: Node;

  private heroBox: CptResBox | null = null;

  show(kind: GearKind, piece: EquipEntry, { worn, isPreview }: DetailOptions): void {
    const row = designOf(kind, piece);
    if (!row) return;
    const { summary } = this;
    summary.show(kind, piece);
    summary.box.showLock();
    const gain = EquipManager.getEquipScore(piece, kind) - EquipManager.getEquipScore(worn, kind);
    summary.scoreLabel.color = [RedChar, WhiteChar, GreenChar][Math.sign(gain) + 1];
    this.showMainLine(mainLineOf(row, piece));

    const unrolled = Array.from({ length: Math.min(row.rare + 1, MOST_PROPERTIES) }, () => null);
    const rows = isPreview ? unrolled : subPropertiesOf(kind, piece);
    this.properties.active = rows.length > 0;
    showParts(this.propertyRow, this.properties, rows, (line, property) =>
      property ? line.initCptEquipProp(property) : line.initCptUD(),
    );
  }

  private showMainLine(line: MainLine | null): void {
    this.mainLine.active = line !== null;
    if (!line) return;
    const { name, icon, value, bonus = 0, hero } = line;
    this.mainName.text = name === null ? '????' : DictManager.getString(name);
    this.mainValue.node.active = value !== undefined;
    this.mainValue.text = `${value ?? ''}`;
    this.mainBonus.node.active = bonus > 0;
    this.mainBonus.text = `(+${bonus})`;
    this.mainIcon.node.active = hero === undefined;
    VeskAssetManager.setSpriteFrame(this.mainIcon, icon);
    this.heroHolder.active = hero !== undefined;
    if (hero === undefined) return;
    this.heroBox ??= createBox(this.heroHolder);
    this.heroBox.initResByParam(GD.ResType.Hero, hero, 1);
  }
}
