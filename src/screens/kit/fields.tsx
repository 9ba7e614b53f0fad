import { at, EditBox, Label, type NodeProps, Sprite } from '../../engine/index.ts';
import { CptVeskLabel } from '../language/CptVeskLabel.ts';
import { CONTENT_WIDTH, GAP, TOUCH, TYPE } from './style.ts';

/** A line that the player types into. The node carries an `EditBox`. */
export const TextField = ({ name = 'field', width = CONTENT_WIDTH, ...place }: NodeProps) => (
  <node name={name} width={width} height={TOUCH} {...place}>
    <Sprite frame="texture/ui/edit_field" type="sliced" />
    <EditBox label={at(`lb_${name}`, Label)} />
    <node name={`lb_${name}`} width={width - 2 * GAP.far} height={60}>
      <Label size={TYPE.heading.size} overflow="clamp" />
      <CptVeskLabel />
    </node>
  </node>
);
