import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import { at, Component, Label, type NodeProps, Shape } from '../../engine/index.ts';
import { Heading, INK, Small, Text, WELL } from '../../screens/kit/index.ts';
import { attributeText } from '../entries/details.ts';

/** Base class of the rows that show one sub-property in the colour of its rarity. */
export abstract class PropertyLine extends Component {
  nameLabel!: Label;
  valueLabel!: Label;
  gradeLabel!: Label;
  badge!: Shape;

  protected showProperty({ propId, value, rare }: EquipPropData, grade: string): void {
    const property = DBManager.getProperty(propId);
    const name = property ? DictManager.getString(property.name) : '';
    this.write({ name, value: attributeText(propId, value), grade, rare });
  }

  protected write({ name, value, grade, rare }: { name: string; value: string; grade: string; rare: number }): void {
    this.nameLabel.text = name;
    this.valueLabel.text = value;
    this.gradeLabel.text = grade;
    this.badge.node.size = grade ? { width: 44, height: 32 } : { width: 18, height: 18 };
    const color = GD.RARE_COLORS[rare];
    for (const coloured of [this.nameLabel, this.valueLabel, this.badge]) coloured.color = color;
  }
}

/** Binds the fields of a `PropertyLine` to the nodes of a `PropertyRow`. */
export const propertyLineFields = () => ({
  nameLabel: at('lb_name', Label),
  valueLabel: at('lb_value', Label),
  gradeLabel: at('lb_grade', Label),
  badge: at('badge', Shape),
});

interface PropertyRowProps extends NodeProps {
  width: number;
  height: number;
  /** The width that stays free for a control at the right end. */
  end?: number;
}

export function PropertyRow({ end = 0, children, ...place }: PropertyRowProps) {
  const { width, height } = place;
  const margin = height / 5;
  const left = margin - width / 2;
  return (
    <node {...place}>
      <Shape color={WELL} radius={22} />
      <node name="badge" x={left + 22} width={44} height={32}>
        <Shape radius={9} />
        <Small name="lb_grade" color={INK} />
      </node>
      <Text name="lb_name" align="left" x={left + 44 + margin} maxWidth={width - end - 140 - 3 * margin} />
      <Heading name="lb_value" align="right" x={width / 2 - 14 - end} maxWidth={90} />
      {children}
    </node>
  );
}
