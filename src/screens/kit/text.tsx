import { Label, type NodeProps, RichText } from '../../engine/index.ts';
import { CptVeskLabel } from '../language/CptVeskLabel.ts';
import { type TextLook, TYPE, WHITE } from './style.ts';

export interface TextProps extends NodeProps {
  /** Its key in the dictionary. Without one the screen writes the text, on the label of this node. */
  text?: string;
  color?: number;
  /** The alignment, which is also the node's anchor; centred by default. */
  align?: 'left' | 'right';
  /** A longer text first shrinks, then wraps. */
  maxWidth?: number;
  /** Wraps the text at this width; the node's height follows. */
  wrap?: number;
  /** Whether the text may hold colours and links. */
  rich?: boolean;
}

const SIDES = { left: 0, right: 1 } as const;

function written(look: TextLook) {
  const { size, font, outline } = TYPE[look];
  return ({ text = 'null', color = WHITE, align, maxWidth, wrap, rich, children, ...place }: TextProps) => {
    const fields = {
      size,
      color,
      outline,
      maxWidth: maxWidth ?? 0,
      minSize: TYPE.small.size,
      align: align ?? 'center',
      overflow: wrap ? 'resize-height' : 'none',
    } as const;
    return (
      <node anchorX={align ? SIDES[align] : 0.5} {...(wrap && { width: wrap })} {...place}>
        {rich ? <RichText {...fields} /> : <Label {...fields} />}
        <CptVeskLabel m_sKey={text} m_iFont={font} />
        {children}
      </node>
    );
  };
}

/** On title labels. */
export const Title = written('title');
/** On buttons. */
export const ButtonText = written('button');
/** Names of things and of parts of a screen, and tabs. */
export const Heading = written('heading');
/** Sentences. */
export const Text = written('text');
/** The smallest text there is. */
export const Small = written('small');
/** White letters in an ink line, for everything that lies on the map, on pictures and on bars. */
export const OnMap = written('map');
