import { Align, type ComponentHandler, type NodeProps } from '../../engine/index.ts';
import { BRIGHT, MARGIN } from '../../screens/kit/style.ts';
import { Caption, Stack, StartButton } from '../parts.tsx';

interface SignInProps extends NodeProps {
  login: ComponentHandler;
  visitor: ComponentHandler;
}

/** The foot of a launch scene, with the nodes "failure", "jump", "buttons" and "btn_visitor". */
export const SignIn = ({ login, visitor, ...place }: SignInProps) => (
  <Stack name="sign_in" anchorY={0} {...place}>
    <Align middleX={0} bottom={MARGIN.bottom} safe />
    <Caption name="failure" look="map" color={BRIGHT} wrap={620} active={false} />
    <node name="jump" height={208} active={false}>
      <Caption text="start_signing_in" look="heading" />
    </node>
    <Stack name="buttons">
      <StartButton name="btn_login" text="start_sign_in" tap={login} />
      <StartButton name="btn_visitor" text="start_visitor" colour="sky" tap={visitor} />
    </Stack>
  </Stack>
);
