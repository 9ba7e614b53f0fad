import { at, Button, handler, type NodeProps } from '../../engine/index.ts';
import { Heading, type TextProps, TOUCH } from '../../screens/kit/index.ts';
import { Avatar } from '../../screens/ranking/Avatar.ts';
import { AvatarFrame } from '../../screens/ranking/rankParts.tsx';
import { CptAvatar } from './CptAvatar.ts';
import { OwnName } from './OwnName.ts';

/** The player's picture; a clickable one opens the profile. */
export const OwnAvatar = ({ isClickable = false, ...place }: NodeProps & { isClickable?: boolean }) => (
  <node name="own_avatar" width={TOUCH} height={TOUCH} {...place}>
    <CptAvatar picture={at('avatar', Avatar)} />
    {isClickable && <Button handlers={[handler(CptAvatar, 'onClickNode', '', 'own_avatar')]} />}
    <AvatarFrame />
  </node>
);

export const OwnNameText = (text: TextProps & { maxWidth: number }) => (
  <Heading name="lb_own_name" {...text}>
    <OwnName />
  </Heading>
);
