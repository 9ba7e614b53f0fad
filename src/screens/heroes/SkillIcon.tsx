import { MATTER } from '../../../content/art/palette.ts';
import { type NodeProps, Shape } from '../../engine/index.ts';
import { colour, Icon } from '../kit/index.ts';

/** A skill's icon, on the sprite of the node `icon`. The plate is light because some icons are dark. */
export const SkillIcon = ({ icon, children, ...place }: NodeProps & { icon: string }) => (
  <node width={76} height={76} {...place}>
    <Shape color={colour(MATTER.cloth[0])} round line={4} />
    <Icon name={icon} size={52} />
    {children}
  </node>
);
