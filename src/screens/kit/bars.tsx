import { at, type NodeProps, ProgressBar, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH } from './style.ts';
import { OnMap } from './text.tsx';

interface BarProps extends NodeProps {
  colour?: 'honey' | 'sky' | 'coral' | 'teal' | 'violet';
}

const bar = (frame: string, high: number, ink: number) => {
  return ({ colour = 'teal', width = CONTENT_WIDTH, name = 'bar', children, ...place }: BarProps) => (
    <node name={name} width={width} height={high} {...place}>
      <Sprite frame={`texture/ui/${frame}`} type="sliced" />
      <ProgressBar bar={at(`${name}_fill`, Sprite)} />
      <node name={`${name}_fill`} width={width - 2 * ink} height={high - 2 * ink} anchorX={0} x={ink - width / 2}>
        <Sprite frame={`texture/ui/${frame}_fill_${colour}`} type="sliced" />
      </node>
      {children}
    </node>
  );
};

const PlainBar = bar('bar', 38, 5);

/** A progress bar. The node carries a `ProgressBar`; the screen may write on the label "lb_" + its name. */
export const Bar = ({ name = 'bar', children, ...place }: BarProps) => (
  <PlainBar name={name} {...place}>
    <OnMap name={`lb_${name}`} />
    {children}
  </PlainBar>
);

/** A thin progress bar without a label. */
export const ThinBar = bar('bar_thin', 18, 4);
