// The parts of the first screens. They use only the small bundle "load", unlike the interface kit.
import {
  Align,
  at,
  BlockInput,
  Button,
  type ComponentHandler,
  Label,
  Layout,
  type NodeProps,
  RichText,
  Shape,
  Sprite,
} from '../engine/index.ts';
import { Fill } from '../screens/kit/Fill.tsx';
import { GAP, INK, PANEL_WIDTH, TYPE, WELL, WHITE } from '../screens/kit/style.ts';
import { Scenery } from './Scenery.ts';
import { StartLabel, type StartTextKey } from './startText.ts';

const FIREFLIES = 14;

/** A sliced picture of the bundle "load". */
export const Frame = ({ of }: { of: string }) => <Sprite frame={`load:texture/ui/${of}`} type="sliced" />;

/** The town at night below the logo. */
export const Backdrop = () => (
  <node name="backdrop">
    <Fill />
    <Scenery picture={at('picture')} fireflies={at('fireflies')} />
    <node name="picture" width={720} height={1560}>
      <Sprite frame="load:texture/background" />
      <node name="fireflies" y={-40}>
        {Array.from({ length: FIREFLIES }, (_, index) => (
          <node scale={0.6 + (index % 3) * 0.25}>
            <Sprite frame="load:texture/firefly" />
          </node>
        ))}
      </node>
    </node>
    <node name="logo_place" height={200}>
      <Align middleX={0} top={84} safe />
      <node name="logo" scale={1.3}>
        <Sprite frame="load:texture/logo" />
      </node>
    </node>
  </node>
);

interface CaptionProps extends NodeProps {
  /** Without one the scene writes the text. */
  text?: StartTextKey;
  look?: keyof typeof TYPE;
  color?: number;
  /** Sets the text in lines as wide as this. */
  wrap?: number;
  maxWidth?: number;
  rich?: boolean;
}

export const Caption = ({
  text,
  look = 'text',
  color = WHITE,
  wrap,
  maxWidth,
  rich,
  children,
  ...place
}: CaptionProps) => {
  const { size, outline } = TYPE[look];
  const font = look === 'text' || look === 'small' ? 'load:font/text' : 'load:font/title';
  const overflow = wrap ? 'resize-height' : 'none';
  const fields = { size, outline, color, font, overflow, align: 'center', maxWidth: maxWidth ?? 0 } as const;
  return (
    <node {...(wrap && { width: wrap })} {...place}>
      {rich ? <RichText {...fields} /> : <Label {...fields} />}
      {text && <StartLabel textKey={text} />}
      {children}
    </node>
  );
};

interface StartButtonProps extends NodeProps {
  text: StartTextKey;
  colour?: 'honey' | 'sky';
  tap: ComponentHandler;
}

export const StartButton = ({ text, colour = 'honey', tap, width = 400, ...place }: StartButtonProps) => (
  <node width={width} height={96} {...place}>
    <Frame of={`button_${colour}`} />
    <Button handlers={[tap]} />
    <Caption text={text} look="button" color={INK} maxWidth={width - 56} y={4} />
  </node>
);

/** Things one below the other, as high as they are together. */
export const Stack = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <Layout type="vertical" fit spacingY={GAP.usual} />
    {children}
  </node>
);

/** A panel with a title in the middle of the screen. */
export const Dialog = ({ title, children, ...place }: NodeProps & { title: StartTextKey }) => (
  <node width={PANEL_WIDTH} {...place}>
    <Frame of="panel" />
    <BlockInput />
    <Layout type="vertical" fit spacingY={GAP.far} paddingTop={42} paddingBottom={34} />
    <node name="head">
      <node width={460} height={84} y={42}>
        <Frame of="title" />
        <Caption text={title} look="button" color={INK} maxWidth={390} y={2} />
      </node>
    </node>
    {children}
  </node>
);

/** Darkens what lies behind its children and keeps touches from it. */
export const Overlay = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <Fill />
    <BlockInput />
    <node name="shade" opacity={190}>
      <Fill />
      <Shape color={WELL} />
    </node>
    {children}
  </node>
);
