import { Align, type ComponentHandler, type NodeProps } from '../../engine/index.ts';
import { BRIGHT, MARGIN } from '../../screens/kit/style.ts';
import { Caption, Stack, StartButton } from '../parts.tsx';
import type { StartTextKey } from '../startText.ts';

interface SignInProps extends NodeProps {
  loginText?: StartTextKey;
  login: ComponentHandler;
  visitor: ComponentHandler;
}

/** The foot of a launch scene, with the nodes "failure", "jump", "buttons" and "btn_visitor". */
export const SignIn = ({ loginText = 'start_sign_in', login, visitor, ...place }: SignInProps) => (
  <Stack name="sign_in" anchorY={0} {...place}>
    <Align middleX={0} bottom={MARGIN.bottom} safe />
    <Caption name="failure" look="map" color={BRIGHT} wrap={620} active={false} />
    <node name="jump" height={208} active={false}>
      <Caption text="start_signing_in" look="heading" />
    </node>
    <Stack name="buttons">
      <StartButton name="btn_login" text={loginText} tap={login} />
      <StartButton name="btn_visitor" text="start_visitor" colour="sky" tap={visitor} />
    </Stack>
  </Stack>
);
