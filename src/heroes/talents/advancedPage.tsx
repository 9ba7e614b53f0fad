import { JELLY, MATTER } from '../../../content/art/palette.ts';
import {
  Animation,
  at,
  Button,
  type Clip,
  degrees,
  handler,
  Mask,
  type NodeProps,
  ScrollView,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Backdrop } from '../../screens/kit/Backdrop.ts';
import { colour, OnMap } from '../../screens/kit/index.ts';
import { CptAdvInfo } from './CptAdvInfo.ts';
import { CptAdvTal } from './CptAdvTal.ts';
import { CptAdvTalSv } from './CptAdvTalSv.ts';
import { dreamTree, TREE_HEIGHT, type TreeNode, WORLDS } from './dreamTree.ts';
import { Badge, Bubble, badgeFields, bubbleFields, FAR, TalentPicture } from './talentParts.tsx';

const PAGE = 'advanced';
/** The gate of world 1, which bears its name; the others follow. */
const FIRST_WORLD_GATE = 991;

const draw: Clip = {
  seconds: 0.4,
  tracks: {
    '': {
      scaleX: [
        [0, 0],
        [0.4, 1, 'quadOut'],
      ],
    },
  },
};

const isTrunk = ({ id }: TreeNode): boolean => id < WORLDS;

/** The wood between two talents, and the sap that lights it once the upper one is bought. */
const Limb = ({ from, to }: { from: TreeNode; to: TreeNode }) => {
  const [across, up] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(across, up);
  const thickness = isTrunk(to) ? 64 : 32;
  return (
    <node x={from.x} y={from.y} angle={degrees(Math.atan2(up, across))}>
      <node anchorX={0} width={length} height={thickness}>
        <Shape color={colour(MATTER.darkWood[0])} line={5} />
      </node>
      <node name={`line${to.id}`} anchorX={0} width={length} height={thickness * 0.36} active={false}>
        <Shape color={colour(JELLY.honey[0])} />
        <Animation clips={{ draw }} />
      </node>
      {isTrunk(to) && (
        <TalentPicture of="leaves" x={length * 0.47} y={to.id % 2 ? 32 : -32} angle={to.id % 2 ? 0 : 180} />
      )}
    </node>
  );
};

const TreeTalent = ({ talent }: { talent: TreeNode }) => {
  const { id, x, y, before } = talent;
  const name = `talent${id}`;
  const size = isTrunk(talent) ? 144 : 116;
  const link = before && { lastTalCpt: at(`talent${before.id}`, CptAdvTal), lastLineAnim: at(`line${id}`, Animation) };
  return (
    <node name={name} x={x} y={y} width={size} height={size}>
      <CptAdvTal id={id} {...link} {...badgeFields('EftTalUp1', `${PAGE}/tree/${name}/`)} />
      <Button handlers={[handler(CptAdvTal, 'onClicked', '', name)]} />
      <Badge picture={isTrunk(talent) ? 'medal_big' : 'medal'} size={size}>
        {isTrunk(talent) && <OnMap text={`ia_name_${FIRST_WORLD_GATE + id}`} y={-74} maxWidth={200} />}
      </Badge>
    </node>
  );
};

/** The second page of the talent screen. Its children place it. */
export const AdvancedPage = ({ children }: NodeProps) => {
  const talents = dreamTree();
  return (
    <node name={PAGE} active={false}>
      {children}
      <Mask />
      <ScrollView content={at('tree')} />
      <CptAdvTalSv
        cptAdvInfo={at('tree_info', CptAdvInfo)}
        cptAdvTalParent={at('tree')}
        scrollView={at(PAGE, ScrollView)}
      />
      <node name="tree" width={720} height={TREE_HEIGHT} anchorY={0}>
        <node width={FAR} height={TREE_HEIGHT} anchorY={0}>
          <Sprite frame="texture/ui/talents/night" type="tiled" />
          <Backdrop silent handlers={[handler(CptAdvTalSv, 'onClicked', '', PAGE)]} />
        </node>
        <TalentPicture of="hill" />
        {talents.flatMap((talent) => (talent.before ? <Limb from={talent.before} to={talent} /> : []))}
        {talents.map((talent) => (
          <TreeTalent talent={talent} />
        ))}
        <node name="tree_info" active={false}>
          <CptAdvInfo {...bubbleFields(`${PAGE}/tree/tree_info`)} />
          <Bubble learn={handler(CptAdvInfo, 'onUpgradeBtnClicked', '', 'tree_info')} />
        </node>
      </node>
    </node>
  );
};
