import { GD } from '../../base/define/GD.ts';
import { at, Component, type Node, type NodeProps, Sprite } from '../../engine/index.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { createBox } from './boxes.ts';

/** A slot for gear: it shows the worn piece, or a dimmed icon of what fits with a plus. */
export class GearSlot extends Component {
  holder!: Node;
  plus!: Node;

  private created: CptResBox | null = null;

  get box(): CptResBox {
    this.created ??= createBox(this.holder);
    return this.created;
  }

  show(kind: GearKind, piece: Readonly<EquipEntry>, emptyIcon: string): void {
    const { box } = this;
    const id = piece[GD.EqpIdx.Id];
    if (id < 0) box.initShow(emptyIcon);
    else box.initResByParam(kind, id, 1);
    box.mask = id < 0;
    this.plus.active = id < 0;
  }
}

export const Slot = ({ name, children, ...place }: NodeProps & { name: string }) => (
  <node name={name} width={120} height={120} {...place}>
    <GearSlot holder={at(`${name}_box`)} plus={at(`${name}_plus`)} />
    <node name={`${name}_box`} />
    <node name={`${name}_plus`} scale={1.4}>
      <Sprite frame="texture/ui/plus" />
    </node>
    {children}
  </node>
);
