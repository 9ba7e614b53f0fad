import { at, handler, Label, type NodeProps, ProgressBar, prefab } from '../../engine/index.ts';
import { heroBoxRank } from '../../screens/heroes/CptHeroBoxRank.prefab.tsx';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  Bar,
  CONTENT_WIDTH,
  FitWidth,
  FullScreen,
  GAP,
  Heading,
  Panel,
  QUIET,
  Row,
  SafeArea,
  Section,
  Small,
  Well,
} from '../../screens/kit/index.ts';
import { ViewUserInfo } from './ViewUserInfo.ts';
import { OwnAvatar, OwnNameText } from './widgets.tsx';

const LEFT = -CONTENT_WIDTH / 2;
const HALF = (CONTENT_WIDTH - GAP.near) / 2;

/** A caption with its value on the label "lb_" + name. */
const Fact = ({ name, caption, width = HALF, children }: NodeProps & { caption: string }) => (
  <Well width={width} height={108}>
    <Small text={caption} color={QUIET} align="left" x={GAP.far - width / 2} y={22} maxWidth={HALF - 48} />
    <Heading name={`lb_${name}`} align="left" x={GAP.far - width / 2} y={-16} maxWidth={HALF - 48} />
    {children}
  </Well>
);

export default prefab('game', 'prefab/ui/view/ViewUserInfo', () => (
  <FullScreen>
    <ViewUserInfo
      uid={at('lb_uid', Label)}
      copyButton={at('btn_copy')}
      renameButton={at('btn_rename')}
      area={at('lb_area', Label)}
      level={at('lb_level', Label)}
      power={at('lb_power', Label)}
      experience={at('bar', ProgressBar)}
      experienceText={at('lb_bar', Label)}
      team={at('team')}
      portraitPart={heroBoxRank}
    />
    <SafeArea>
      <Panel title="title_user_info" position="middle" close={handler(ViewUserInfo, 'onClickBack')}>
        <HeroStage height={230}>
          <OwnAvatar scale={1.7} y={28} />
          <OwnNameText y={-78} maxWidth={480} />
        </HeroStage>
        <node width={CONTENT_WIDTH} height={44}>
          <Heading name="lb_level" align="left" x={LEFT} maxWidth={112} />
          <Bar colour="honey" width={500} x={60} />
        </node>
        <Fact name="uid" caption="lb_user_info_uuid" width={CONTENT_WIDTH}>
          <Action
            name="btn_copy"
            text="btn_copy_text"
            colour="sky"
            width={180}
            x={-LEFT - 98}
            tap={handler(ViewUserInfo, 'onClickCopy')}
          />
        </Fact>
        <Row gap={GAP.near}>
          <Fact name="power" caption="lb_power" />
          <Fact name="area" caption="lb_user_info_server" />
        </Row>
        <Section text="lb_user_info_deployed_hero" />
        <Row name="team" height={112} gap={GAP.near}>
          <FitWidth maxWidth={CONTENT_WIDTH} />
        </Row>
        <Action
          name="btn_rename"
          text="btn_change_name"
          width={CONTENT_WIDTH}
          tap={handler(ViewUserInfo, 'onClickRename')}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
