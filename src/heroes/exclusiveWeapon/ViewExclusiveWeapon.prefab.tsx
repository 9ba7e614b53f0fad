import { ParticleEffect } from '../../battle/particles/ParticleEffect.ts';
import {
  Animation,
  at,
  handler,
  Label,
  Layout,
  type NodeProps,
  ProgressBar,
  prefab,
  Shape,
  Sprite,
  Toggle,
} from '../../engine/index.ts';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import { bobbing } from '../../screens/heroes/motions.ts';
import {
  Action,
  BRIGHT,
  Card,
  CheckBox,
  CONTENT_WIDTH,
  Column,
  Cost,
  FitWidth,
  FullScreen,
  GAP,
  Heading,
  Icon,
  JellyButton,
  Panel,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Text,
  ThinBar,
  Title,
  WELL,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { LuckMeter } from './LuckMeter.ts';
import { Badge, Sparks, TraitBadge } from './TraitBadge.tsx';
import { traitCard } from './TraitCard.prefab.tsx';
import { ViewExclusiveWeapon } from './ViewExclusiveWeapon.ts';

const FIVE = [0, 1, 2, 3, 4];
/** From one skill to the next on the level bar. */
const SKILL_PITCH = 110;
const BAR_LEFT = -300;
const upgrade = handler(ViewExclusiveWeapon, 'onUpgradeBtnClicked');
const closeInfo = handler(ViewExclusiveWeapon, 'onClickCloseInfo');

/** How much of something the player holds. */
const Stock = ({ name, ...place }: NodeProps) => (
  <node height={48} anchorX={0} x={-296} {...place}>
    <Shape color={WELL} radius={24} />
    <Layout fit spacingX={GAP.near} paddingLeft={6} paddingRight={18} />
    <Icon name={name} size={42} />
    <Heading name={`lb_${name}`} />
  </node>
);

const Showcase = () => (
  <HeroStage height={330}>
    <node x={50} y={24}>
      {[256, 196].map((size) => (
        <node width={size} height={size} opacity={60}>
          <Shape round />
        </node>
      ))}
      <node>
        <Animation clips={{ float: bobbing(12, 2.4) }} auto="float" />
        <Icon name="picture" size={220} />
      </node>
      <Sparks name="sparks" reach={190} />
      <Well y={-146} width={140} height={56}>
        <Heading name="lb_level" color={BRIGHT} />
      </Well>
    </node>
    <Saucer x={-196} y={-120} scale={1.05} />
    <Stock name="chips" y={128} />
    <Stock name="shards" y={74} />
    <RoundButton
      name="btn_info"
      icon="statistics"
      caption="weapon_btn_info"
      colour="sky"
      x={244}
      y={102}
      tap={handler(ViewExclusiveWeapon, 'onClickInfo')}
    />
  </HeroStage>
);

const HoldButton = ({ sign, ...place }: NodeProps & { sign: string }) => (
  <node width={96} height={92} {...place}>
    <Sprite frame="texture/ui/square_teal" />
    <node y={3} scale={1.3}>
      <Sprite frame={`texture/ui/${sign}`} />
    </node>
  </node>
);

const UpgradePanel = () => (
  <Column name="upgrade" width={CONTENT_WIDTH} gap={12}>
    <Row name="luck" height={92}>
      <LuckMeter subtract={at('btn_less_luck')} add={at('btn_more_luck')} />
      <HoldButton name="btn_less_luck" sign="minus" />
      <Well width={396} height={88}>
        <Icon of="lucky_clover" size={52} x={-152} />
        <Text text="weapon_chance" color={QUIET} align="left" x={-114} maxWidth={160} />
        <Title name="lb_chance" color={BRIGHT} align="right" x={168} />
      </Well>
      <HoldButton name="btn_more_luck" sign="plus" />
    </Row>
    <Cost>
      <FitWidth maxWidth={CONTENT_WIDTH} />
    </Cost>
    <Action name="btn_level_up" text="hero_btn_lv_up" width={CONTENT_WIDTH} tap={upgrade} />
    <Action name="btn_activate" text="weapon_btn_activate" width={CONTENT_WIDTH} isFinal tap={upgrade} active={false} />
  </Column>
);

export default prefab('game', 'prefab/ui/view/ViewExclusiveWeapon', () => (
  <FullScreen behind="wall">
    <ViewExclusiveWeapon
      title={at('lb_title', Label)}
      level={at('lb_level', Label)}
      picture={at('picture', Sprite)}
      sparks={at('sparks', ParticleEffect)}
      model={at('model')}
      chipIcon={at('chips', Sprite)}
      chips={at('lb_chips', Label)}
      shardIcon={at('shards', Sprite)}
      shards={at('lb_shards', Label)}
      skin={at('skin', Toggle)}
      properties={FIVE.map((index) => at(`property${index}`, TraitBadge))}
      levelBar={at('level_bar', ProgressBar)}
      skills={FIVE.map((index) => at(`skill${index}`, TraitBadge))}
      upgradePanel={at('upgrade')}
      topLevel={at('top_level')}
      cost={at('cost', CptCost)}
      luckMeter={at('luck', LuckMeter)}
      chance={at('lb_chance', Label)}
      levelUpButton={at('btn_level_up', JellyButton)}
      activateButton={at('btn_activate', JellyButton)}
      infoPanel={at('info')}
      infoContent={at('info_content')}
      traitCard={traitCard}
    />
    <SafeArea>
      <Panel isName close={handler(ViewExclusiveWeapon, 'onClickBack')} gap={GAP.near}>
        <Showcase />
        <CheckBox
          name="skin"
          text="weapon_skin"
          width={CONTENT_WIDTH}
          tap={handler(ViewExclusiveWeapon, 'onClickTgSkin')}
        />
        <Card height={252}>
          <Row y={62} gap={22}>
            {FIVE.map((index) => (
              <Badge
                name={`property${index}`}
                face="square_violet"
                tap={handler(ViewExclusiveWeapon, 'onClickProp', `${index}`)}
              />
            ))}
          </Row>
          <ThinBar name="level_bar" colour="honey" width={5 * SKILL_PITCH} x={BAR_LEFT + 2.5 * SKILL_PITCH} y={-56} />
          {FIVE.map((index) => (
            <Badge
              name={`skill${index}`}
              face="round_honey"
              x={BAR_LEFT + (index + 1) * SKILL_PITCH}
              y={-56}
              scale={0.92}
              tap={handler(ViewExclusiveWeapon, 'onClickSkill', `${index}`)}
            />
          ))}
        </Card>
        <UpgradePanel />
        <Well name="top_level" height={96} active={false}>
          <Heading text="lb_lv_max" color={BRIGHT} />
        </Well>
      </Panel>
    </SafeArea>
    <FullScreen name="info" tap={closeInfo} active={false}>
      <SafeArea>
        <Panel name="info_panel" title="weapon_btn_info" position="middle" close={closeInfo}>
          <Column name="info_content" />
        </Panel>
      </SafeArea>
    </FullScreen>
  </FullScreen>
));
