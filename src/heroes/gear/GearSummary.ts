import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, type Label, type Node, type RichText, stopTweens, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { createBox } from './boxes.ts';
import { designOf } from './pieces.ts';

const { Color, EqpIdx } = GD;

/** What every screen tells about a piece: its box, name, rarity, level, enhance level and score. */
export class GearSummary extends Component {
  boxHolder!: Node;
  nameLabel!: Label;
  kindText!: RichText;
  levelLabel!: Label;
  enhanceLabel!: Label;
  scoreLabel!: Label;

  private created: CptResBox | null = null;

  get box(): CptResBox {
    this.created ??= createBox(this.boxHolder);
    return this.created;
  }

  show(kind: GearKind, piece: EquipEntry): void {
    const row = designOf(kind, piece);
    if (!row) return;
    const uuid = piece[EqpIdx.UUid];
    this.box.initResByParam(kind, row.id, 1, uuid < 0 ? null : piece);
    this.nameLabel.text = DictManager.getString(row.name);
    this.nameLabel.color = GD.RARE_COLORS[row.rare];

    const rarity = DictManager.addColor(DictManager.getString(`lb_rare_${row.rare}`), GD.RARE_COLORS_STR[row.rare]);
    const use = 'job' in row ? [`hero_type_${row.job}`, `eqp_type_${row.typeId}`] : [];
    this.kindText.text = [rarity, ...use.map((key) => DictManager.getString(key))].join(' ');

    this.levelLabel.text = row.isMax ? `${row.level}(MAX)` : `${row.level}`;
    this.levelLabel.color = row.isMax ? Color.GoldenChar : Color.WhiteChar;
    const enhanced = GRecord.getEnhanceEqpLvE(kind, uuid);
    this.enhanceLabel.text = enhanced > 0 ? `+${enhanced}` : '';
    this.scoreLabel.text = `${EquipManager.getEquipScore(piece, kind)}`;
  }

  /** Makes the box jump, to show that the piece has changed. */
  bounce(): void {
    const { boxHolder } = this;
    stopTweens(boxHolder);
    boxHolder.scale = 1.25;
    tween(boxHolder).to(0.12, { scale: 0.94 }).to(0.1, { scale: 1 }).start();
  }
}
