import { at, handler, Layout, prefab, RichText, Sprite } from '../../engine/index.ts';
import { CptClickText } from '../../screens/display/CptClickText.ts';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import { Card, Count, FullScreen, GAP, Panel, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import { SKILL_LEVELS, Skill, SkillFace } from './SkillFace.tsx';
import { ViewSkillInfo } from './ViewSkillInfo.ts';

const close = handler(ViewSkillInfo, 'onClickBack');

const Level = ({ index }: { index: number }) => (
  <Card>
    <Layout type="vertical" fit paddingTop={GAP.usual} paddingBottom={GAP.usual} />
    <Row>
      <node width={60} height={60}>
        <node scale={1.5}>
          <Sprite frame="texture/ui/star_on" />
        </node>
        <Count text={`${index + 1}`} size={26} y={-3} />
      </node>
      <Text name={`lb_level${index}`} rich align="left" wrap={450}>
        <CptClickText />
      </Text>
      <node width={44} height={44}>
        <node name={`complete${index}`}>
          <Sprite frame="texture/ui/tick" />
        </node>
        <node name={`lock${index}`} scale={0.65}>
          <Sprite frame="texture/ui/lock" />
        </node>
      </node>
    </Row>
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewSkillInfo', () => (
  <FullScreen tap={close}>
    <ViewSkillInfo
      model={at('model')}
      face={at('skill', SkillFace)}
      descriptions={SKILL_LEVELS.map((index) => at(`lb_level${index}`, RichText))}
      locks={SKILL_LEVELS.map((index) => at(`lock${index}`))}
      completeMarks={SKILL_LEVELS.map((index) => at(`complete${index}`))}
    />
    <SafeArea>
      <Panel title="title_hero_skill" close={close} position="middle">
        <HeroStage height={250}>
          <Saucer x={-176} y={-82} scale={1.2} />
          <Card width={310} height={112} x={136}>
            <Skill name="skill" />
          </Card>
        </HeroStage>
        {SKILL_LEVELS.map((index) => (
          <Level index={index} />
        ))}
      </Panel>
    </SafeArea>
  </FullScreen>
));
