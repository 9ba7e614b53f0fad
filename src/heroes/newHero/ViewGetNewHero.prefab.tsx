import { RARITY } from '../../../content/art/palette.ts';
import { GD } from '../../base/define/GD.ts';
import {
  Align,
  Animation,
  at,
  type Clip,
  handler,
  type Key,
  Label,
  Layout,
  type NodeProps,
  prefab,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Saucer } from '../../screens/heroes/HeroStage.tsx';
import { SkillIcon } from '../../screens/heroes/SkillIcon.tsx';
import {
  BRIGHT,
  Card,
  Confetti,
  colour,
  FullScreen,
  GAP,
  Heading,
  Icon,
  QUIET,
  Rays,
  Row,
  Text,
  Title,
  TitleLabel,
  WELL,
} from '../../screens/kit/index.ts';
import { ENTRANCE_SECONDS, ViewGetNewHero } from './ViewGetNewHero.ts';

const { Blue, Purple, Orange, Red } = GD.Rare;
const DECORATED = [Blue, Purple, Orange, Red];
const LIGHT_Y = 235;
const LANDING = 0.3;

const grow: Key[] = [
  [LANDING, 0],
  [ENTRANCE_SECONDS, 1, 'backOut'],
];
const squash = (scale: number): Key[] => [
  [LANDING, 2 - scale],
  [LANDING + 0.08, scale],
  [ENTRANCE_SECONDS, 1],
];

/** The hero drops onto the saucer; the light bursts out and the texts follow. */
const entrance: Clip = {
  seconds: ENTRANCE_SECONDS,
  tracks: {
    model: {
      y: [
        [0, 320],
        [LANDING, 0, 'quadIn'],
      ],
      scaleX: squash(1.25),
      scaleY: squash(0.75),
    },
    light: { scaleX: grow, scaleY: grow },
    facts: {
      opacity: [
        [LANDING, 0],
        [ENTRANCE_SECONDS, 255],
      ],
    },
  },
};

/** A glow in the colour of a rarity, with a ring of stars that grows with it. */
const Decoration = ({ rarity }: { rarity: number }) => {
  const stars = 1 + 2 * rarity;
  return (
    <node name={`rarity${rarity}`} active={false}>
      <node width={480} height={480} opacity={200}>
        <Shape color={colour(RARITY[rarity].inside)} round />
      </node>
      {Array.from({ length: stars }, (_, index) => (
        <node angle={(index - (stars - 1) / 2) * 22}>
          <node y={240} scale={1.3}>
            <Sprite frame="texture/ui/star_on" />
          </node>
        </node>
      ))}
    </node>
  );
};

const Fact = ({ name, children }: NodeProps) => (
  <node height={60}>
    <Shape color={WELL} radius={30} line={3} lineColor={QUIET} />
    <Layout fit spacingX={GAP.near} paddingLeft={22} paddingRight={22} />
    {children}
    <Heading name={`lb_${name}`} />
  </node>
);

const Skill = ({ index }: { index: number }) => (
  <Card width={310} height={112}>
    <SkillIcon icon={`skill${index}`} x={-100} />
    <Text name={`lb_skill${index}`} align="left" x={-46} maxWidth={190} />
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewGetNewHero', () => (
  <FullScreen behind="wall" tap={handler(ViewGetNewHero, 'onClickBack')}>
    <ViewGetNewHero
      entrance={at('middle', Animation)}
      heroName={at('lb_name', Label)}
      rarity={at('lb_rarity', Label)}
      story={at('lb_story', Label)}
      decorations={DECORATED.map((rarity) => at(`rarity${rarity}`))}
      model={at('model')}
      skillIcons={[at('skill0', Sprite), at('skill1', Sprite)]}
      skillNames={[at('lb_skill0', Label), at('lb_skill1', Label)]}
      campIcon={at('camp', Sprite)}
      campName={at('lb_camp', Label)}
      classIcon={at('class', Sprite)}
      className={at('lb_class', Label)}
    />
    <node name="middle">
      <Align middleX={0} middleY={0} />
      <Animation clips={{ get_new_hero_1: entrance }} />
      <Rays y={LIGHT_Y} />
      <node name="light" y={LIGHT_Y}>
        {DECORATED.map((rarity) => (
          <Decoration rarity={rarity} />
        ))}
        <node scale={1.4} tint={BRIGHT}>
          <Sprite frame="texture/ui/room/burst" />
        </node>
      </node>
      <Confetti y={850} />
      <Saucer y={70} scale={2.3} />
      <TitleLabel text="title_new_hero" y={552} />
      <node name="facts">
        <node y={-58} height={92}>
          <Sprite frame="texture/ui/name_label" type="sliced" />
          <Layout fit paddingLeft={46} paddingRight={46} />
          <Title name="lb_name" maxWidth={480} y={2} />
        </node>
        <Row y={-156}>
          <Fact name="rarity" />
          <Fact name="camp">
            <Icon name="camp" size={40} />
          </Fact>
          <Fact name="class">
            <Icon name="class" size={40} />
          </Fact>
        </Row>
        <Text name="lb_story" y={-262} wrap={640} />
        <Row y={-400}>
          <Skill index={0} />
          <Skill index={1} />
        </Row>
        <Heading text="fdg_hint_4" color={QUIET} maxWidth={640} y={-545} />
      </node>
    </node>
  </FullScreen>
));
