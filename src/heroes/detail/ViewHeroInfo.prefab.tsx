import { EFFECT_LOOKS } from '../../../content/art/looks/effects.ts';
import { screenEffect } from '../../battle/effects/lookNodes.tsx';
import { at, handler, Label, Layout, type NodeProps, ProgressBar, prefab, Shape, Sprite } from '../../engine/index.ts';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  BackButton,
  Bar,
  Card,
  CONTENT_WIDTH,
  FRAME,
  FullScreen,
  GAP,
  Heading,
  Icon,
  INK,
  JellyButton,
  NextButton,
  OnMap,
  Panel,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Text,
  WELL,
  Well,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { GearSlot, Slot } from '../gear/GearSlot.tsx';
import { milestoneRow } from './CptHeroLvProp.prefab.tsx';
import { HeroFacts } from './HeroFacts.ts';
import { Skill, SkillFace } from './SkillFace.tsx';
import { ViewHeroInfo } from './ViewHeroInfo.ts';

const milestones = listOf(milestoneRow, 'milestones');
const HERO = { y: -102, scale: 1.55 };

const Emblem = ({ name, ...place }: NodeProps) => (
  <node width={56} height={56} x={-270} {...place}>
    <Shape color={WELL} radius={16} line={3} lineColor={FRAME} />
    <Icon name={name} size={42} />
  </node>
);

const Stage = () => (
  <HeroStage height={300}>
    <Saucer {...HERO} />
    <node name="effects" {...HERO} />
    <Emblem name="class" y={110} />
    <Emblem name="camp" y={48} />
    <node height={40} anchorX={0} x={-234} y={118}>
      <Shape color={WELL} radius={16} />
      <Layout fit paddingLeft={14} paddingRight={14} />
      <Small name="lb_tags" maxWidth={260} />
    </node>
    <node name="rarity" x={-178} y={72}>
      <Sprite />
    </node>
    <RoundButton
      name="btn_attributes"
      icon="statistics"
      caption="hero_btn_stats"
      colour="sky"
      x={248}
      y={88}
      tap={handler(ViewHeroInfo, 'onAttrBtnClicked')}
    />
    <BackButton name="btn_left" x={-252} y={-92} tap={handler(ViewHeroInfo, 'onClickLeft')} />
    <NextButton name="btn_right" x={252} y={-92} tap={handler(ViewHeroInfo, 'onClickRight')} />
  </HeroStage>
);

const MainProp = ({ name, text, icon }: { name: string; text: string; icon: string }) => (
  <Well width={200} height={72}>
    <node width={44} height={44} x={-66}>
      <Sprite sizeMode="custom" frame={`texture/ui/${icon}`} />
    </node>
    <Small text={text} color={QUIET} align="left" x={-36} y={16} maxWidth={128} />
    <Heading name={`lb_${name}`} align="left" x={-36} y={-14} maxWidth={128} />
  </Well>
);

const Level = () => (
  <node width={CONTENT_WIDTH} height={52}>
    <node name="level_part">
      <Heading name="lb_level" align="left" x={-310} maxWidth={104} />
      <Bar name="shards" width={470} x={75} />
      <node width={60} height={60} x={-166}>
        <Shape color={WELL} round line={3} lineColor={FRAME} />
        <Icon name="shard_icon" size={54} />
      </node>
    </node>
    <Row name="lock_part" height={52} gap={GAP.near}>
      <node width={44} height={44}>
        <Sprite sizeMode="custom" frame="texture/ui/lock" />
      </node>
      <Heading text="hero_unlock" color={QUIET} />
    </Row>
  </node>
);

const SkillButton = ({ index }: { index: number }) => (
  <node name={`btn_skill${index}`} width={306} height={108}>
    <Sprite frame="texture/ui/button_violet" type="sliced" />
    <JellyButton colour="violet" handlers={[handler(ViewHeroInfo, 'onClickSkill', `${index}`)]} />
    <Skill name={`skill${index}`} color={INK} y={2} />
  </node>
);

const Gear = () => (
  <node width={CONTENT_WIDTH} height={132}>
    <Slot name="slot0" x={-259} y={16} scale={0.84} />
    <Slot name="slot1" x={-143} y={16} scale={0.84} />
    <OnMap text="hero_equip" x={-201} y={-49} />
    <Row anchorX={1} x={CONTENT_WIDTH / 2} height={120} gap={GAP.usual}>
      <RoundButton
        name="btn_weapon"
        icon="forge"
        caption="hero_btn_weapon"
        y={4}
        tap={handler(ViewHeroInfo, 'onClickExWeapon')}
      />
      <Action
        name="btn_auto_equip"
        text="hero_btn_auto_equip"
        colour="sky"
        width={236}
        tap={handler(ViewHeroInfo, 'onClickAutoEquip')}
      />
      <Small name="lb_story" color={QUIET} wrap={236} />
    </Row>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewHeroInfo', () => (
  <FullScreen behind="wall">
    <ViewHeroInfo
      facts={at('', HeroFacts)}
      model={at('model')}
      effects={at('effects')}
      levelUpEffect={screenEffect('EftLevelUp', EFFECT_LOOKS.eft_level_up)}
      slots={[at('slot0', GearSlot), at('slot1', GearSlot)]}
      leftButton={at('btn_left')}
      rightButton={at('btn_right')}
      attributeButton={at('btn_attributes')}
      weaponButton={at('btn_weapon')}
      autoEquipButton={at('btn_auto_equip')}
      levelUpButton={at('btn_level_up', JellyButton)}
      cost={at('cost', CptCost)}
      note={at('note')}
      noteText={at('lb_note', Label)}
    />
    <HeroFacts
      heroName={at('lb_title', Label)}
      tags={at('lb_tags', Label)}
      story={at('lb_story', Label)}
      camp={at('camp', Sprite)}
      weaponClass={at('class', Sprite)}
      rarity={at('rarity', Sprite)}
      mainProps={[at('lb_attack', Label), at('lb_hp', Label), at('lb_power', Label)]}
      levelPart={at('level_part')}
      lockPart={at('lock_part')}
      level={at('lb_level', Label)}
      shardIcon={at('shard_icon', Sprite)}
      shardBar={at('shards', ProgressBar)}
      shards={at('lb_shards', Label)}
      skills={[at('skill0', SkillFace), at('skill1', SkillFace)]}
      milestones={milestones.ref}
    />
    <SafeArea>
      <Panel isName close={handler(ViewHeroInfo, 'onClickBack')} gap={12}>
        <Stage />
        <Row gap={10}>
          <MainProp name="attack" text="pro_name_0" icon="main/hero/hero_tag_attack" />
          <MainProp name="hp" text="pro_name_2" icon="main/hero/hero_tag_hp" />
          <MainProp name="power" text="lb_power" icon="power" />
        </Row>
        <Level />
        <Row gap={GAP.near}>
          <SkillButton index={0} />
          <SkillButton index={1} />
        </Row>
        <Gear />
        <Well height={128}>
          <milestones.Area width={CONTENT_WIDTH} height={126} gap={0} />
        </Well>
        <Action
          name="btn_level_up"
          text="hero_btn_lv_up"
          cost="cost"
          isFinal={false}
          width={CONTENT_WIDTH}
          tap={handler(ViewHeroInfo, 'onClickLvUp')}
        />
        <Card name="note" height={96}>
          <Text name="lb_note" wrap={580} />
        </Card>
      </Panel>
    </SafeArea>
  </FullScreen>
));
