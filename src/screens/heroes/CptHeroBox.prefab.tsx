import { JELLY } from '../../../content/art/palette.ts';
import {
  Animation,
  at,
  Button,
  handler,
  Label,
  Layout,
  ProgressBar,
  prefab,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Bar, colour, FitWidth, Icon, OnMap, part, QUIET, RedDot, Small, WELL } from '../kit/index.ts';
import { CptHeroBox } from './CptHeroBox.ts';
import { CptHeroBoxRank } from './CptHeroBoxRank.ts';
import { HeroPortrait } from './HeroPortrait.tsx';
import { bobbing, shimmer } from './motions.ts';

const PORTRAIT_Y = 22;
const FOOT = { y: -68, width: 128, height: 38 };

const box = prefab('game', 'prefab/ui/part/CptHeroBox', () => (
  <node width={148} height={192}>
    <CptHeroBox
      portrait={at('portrait', CptHeroBoxRank)}
      rainbow={at('rainbow')}
      lock={at('lock')}
      levelPlate={at('level', Shape)}
      level={at('lb_level', Label)}
      shardBar={at('shards', ProgressBar)}
      shards={at('lb_shards', Label)}
      powerPart={at('power')}
      power={at('lb_power', Label)}
      shardsFullTag={at('shards_full')}
      canLevelTag={at('can_level')}
      redTag={at('red')}
      selectedFrame={at('selected')}
    />
    <Button handlers={[handler(CptHeroBox, 'onClick')]} />
    <node name="selected" width={148} height={192} active={false}>
      <Shape color={colour(JELLY.teal[0])} radius={26} line={4} />
    </node>
    <HeroPortrait y={PORTRAIT_Y}>
      <node name="rainbow" width={96} height={96} active={false}>
        <Shape color={colour(JELLY.pink[0])} radius={20} />
        <Animation clips={{ shimmer }} auto="shimmer" />
      </node>
    </HeroPortrait>
    <Bar name="shards" y={FOOT.y} width={FOOT.width} />
    <node name="power" {...FOOT}>
      <Shape color={WELL} radius={19} />
      <node height={FOOT.height}>
        <Layout fit spacingX={4} />
        <FitWidth maxWidth={FOOT.width - 12} />
        <node width={28} height={28}>
          <Sprite sizeMode="custom" frame="texture/ui/power" />
        </node>
        <OnMap name="lb_power" />
      </node>
    </node>
    <node name="level" y={-35} height={30}>
      <Shape color={WELL} radius={15} line={3} />
      <Layout fit paddingLeft={11} paddingRight={11} />
      <Small name="lb_level" />
    </node>
    <node name="lock" {...FOOT} active={false}>
      <Shape color={WELL} radius={19} />
      <Small text="hero_unlock" color={QUIET} maxWidth={FOOT.width - 12} />
      <node x={46} y={52} scale={0.65}>
        <Sprite frame="texture/ui/lock" />
      </node>
    </node>
    <Icon name="shards_full" of="piece" size={38} x={56} y={36} active={false} />
    <node name="can_level" x={56} y={36} active={false}>
      <Sprite frame="texture/ui/arrow_up" />
      <Animation clips={{ bob: bobbing(6, 0.8) }} auto="bob" />
    </node>
    <RedDot x={54} y={76} />
  </node>
));

/** 148 by 192; four stand side by side in a panel. */
export const heroBox = part(CptHeroBox, box);
export default box;
