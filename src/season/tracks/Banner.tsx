import { Align, Button, type ComponentHandler, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, GAP, Icon, INK, Title, TOUCH, WELL } from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';

export const BANNER_HEIGHT = 216;
/** The dark strip along the lower edge, for a sentence or a date. */
export const STRIP = { y: -72, left: -CONTENT_WIDTH / 2 + 26, width: CONTENT_WIDTH - 52 };
/** Where a hero stands. */
export const HERO_PLACE = { x: 96, y: -38, scale: 0.95 };

const LEFT = -CONTENT_WIDTH / 2 + GAP.far;

interface BannerProps extends NodeProps {
  /** Its picture below "texture/ui/passes/". */
  picture: string;
  /** The key of the title. */
  title?: string;
  hero?: number;
  /** What the help button calls; without it there is none. */
  help?: ComponentHandler;
}

/** The framed scene at the top of a pass's page. */
export const Banner = ({ picture, title, hero, help, children, ...place }: BannerProps) => (
  <node name="banner" width={CONTENT_WIDTH} height={BANNER_HEIGHT} {...place}>
    <Sprite frame={`texture/ui/passes/${picture}`} />
    {hero !== undefined && (
      <node name="host" {...HERO_PLACE}>
        <Keeper hero={hero} />
      </node>
    )}
    <node width={CONTENT_WIDTH - 24} height={48} y={STRIP.y} opacity={225}>
      <Shape color={WELL} radius={18} />
    </node>
    {title !== undefined && (
      <node name="heading" x={LEFT} y={60} anchorX={0} width={help ? 250 : 310} height={64}>
        <Sprite frame="texture/ui/tag" type="sliced" />
        <Title text={title} color={INK} x={help ? 125 : 155} y={2} maxWidth={help ? 222 : 282} />
      </node>
    )}
    {help && (
      <node name="btn_tip" width={TOUCH} height={TOUCH} x={LEFT + 284} y={60}>
        <Button handlers={[help]} />
        <Icon of="help" size={52} />
      </node>
    )}
    {children}
  </node>
);

/** Makes its node as high as its parent, less the given distances from the edges. */
export const Stretch = ({ top = 0, bottom = 0 }) => <Align top={top} bottom={bottom} middleX={0} />;

/** Keeps its node at a distance below its parent's upper edge. */
export const FromTop = ({ distance = 0 }) => <Align top={distance} middleX={0} />;

/** Pennants along the top of the screen. */
export const Garland = () => (
  <node name="garland" height={96}>
    <Align left={0} right={0} top={0} />
    <Sprite frame="texture/ui/passes/garland" type="tiled" />
  </node>
);
