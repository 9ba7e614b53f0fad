// The pieces that both pages of the talent screen are built of.
import { talentLearnt } from '../../../content/art/looks/screenEffects.ts';
import { screenEffect } from '../../battle/effects/lookNodes.tsx';
import {
  Animation,
  at,
  BlockInput,
  type Child,
  type ComponentHandler,
  Label,
  Layout,
  RichText,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import {
  Action,
  BRIGHT,
  FRAME,
  GAP,
  Heading,
  Icon,
  INK,
  Picture,
  type PictureProps,
  QUIET,
  Text,
  WELL,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';

/** Wider than any window. */
export const FAR = 2880;

export const TalentPicture = ({ of, ...rest }: PictureProps) => <Picture of={`talents/${of}`} {...rest} />;

/** The fields of a `TalentBadge`, bound to the nodes of the `Badge` at a path that ends in a slash, or at the root. */
export const badgeFields = (effect: 'EftTalUp0' | 'EftTalUp1', path = '') => ({
  iconSp: at(`${path}icon`, Sprite),
  shadeNode: at(`${path}shade`),
  onNode: at(`${path}on`),
  offNode: at(`${path}off`),
  effects: [effect, 'EftTalUp10' as const].map((name) => screenEffect(name, talentLearnt[name])),
});

interface BadgeProps {
  picture: 'medal' | 'medal_big' | 'rose';
  size: number;
  /** What lies under the shade with the icon. */
  children?: Child;
}

export const Badge = ({ picture, size, children }: BadgeProps) => (
  <>
    <TalentPicture of={picture} />
    <Icon name="icon" size={size * 0.58} />
    <node name="shade" width={size - 4} height={size - 4} opacity={150}>
      {picture === 'rose' ? <TalentPicture of="rose_shade" /> : <Shape color={INK} round />}
    </node>
    {children}
    <node name="on" x={size * 0.38} y={size * 0.36} active={false}>
      <Sprite frame="texture/ui/arrow_up" />
      <Animation clips={{ hop: bobbing(10, 0.8) }} auto="hop" />
    </node>
    <node name="off" x={size * 0.38} y={size * 0.36} angle={180} active={false}>
      <Sprite frame="texture/ui/arrow_down" />
    </node>
  </>
);

/** The fields of a `TalentInfo`, bound to the nodes of the `Bubble` at a path. */
export const bubbleFields = (path: string) => ({
  body: at(`${path}/panel`),
  nameLb: at(`${path}/panel/lb_name`, Label),
  descLb: at(`${path}/panel/lb_desc`, RichText),
  lockLb: at(`${path}/panel/lb_status`, Label),
  unlockBtnNode: at(`${path}/panel/btn_upgrade`),
  cptCost: at(`${path}/panel/btn_upgrade/face/cost`, CptCost),
});

const TAIL = 20;

export const Bubble = ({ learn }: { learn: ComponentHandler }) => (
  <>
    <node y={TAIL} width={34} height={34} angle={45}>
      <Shape color={FRAME} radius={4} />
    </node>
    <node name="panel" width={400} y={TAIL - 4} anchorY={0}>
      <Shape color={WELL} radius={28} line={6} lineColor={FRAME} />
      <BlockInput />
      <Layout type="vertical" fit spacingY={GAP.near} paddingTop={GAP.usual} paddingBottom={GAP.far} />
      <Heading name="lb_name" color={BRIGHT} maxWidth={350} />
      <Text name="lb_desc" rich wrap={350} />
      <Heading name="lb_status" color={QUIET} maxWidth={350} />
      <Action name="btn_upgrade" text="talent_btn_upgrade" cost="cost" isFinal={false} width={330} tap={learn} />
    </node>
  </>
);
