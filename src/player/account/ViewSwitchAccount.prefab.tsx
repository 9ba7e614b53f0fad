import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab, Shape } from '../../engine/index.ts';
import { Saucer } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  Card,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  HONEY,
  Panel,
  QUIET,
  Row,
  SafeArea,
  Small,
  Tag,
  Text,
} from '../../screens/kit/index.ts';
import { CptVeskLabel } from '../../screens/language/CptVeskLabel.ts';
import { Keeper } from '../../town/house/Keeper.ts';
import { CptSwitchAccount } from './CptSwitchAccount.ts';
import { ViewSwitchAccount } from './ViewSwitchAccount.ts';

const HALF = (CONTENT_WIDTH - GAP.usual) / 2;
const CARD = { width: HALF, height: 560 };
const FACTS = ['lb_level', 'lb_account_power', 'lb_account_time', 'lb_account_last_login'];

const SlotCard = ({ slot, hero }: { slot: number; hero: number }) => {
  const name = `slot${slot}`;
  const fact = (index: number) => at(`${name}_fact${index}`, Label);
  return (
    <Card name={name} {...CARD}>
      <CptSwitchAccount
        userLvLb={fact(0)}
        powerLb={fact(1)}
        timeLb={fact(2)}
        loginLb={fact(3)}
        selectNode={at(`${name}_selected`)}
        tickNode={at(`${name}_current`)}
      />
      <node name={`${name}_selected`} {...CARD}>
        <Shape color={null} line={6} lineColor={HONEY} radius={26} />
      </node>
      <node y={244}>
        <Label size={30} />
        <CptVeskLabel m_sKey="lb_account_slot" m_sFormat={String(slot)} />
      </node>
      <Saucer y={84} model={`${name}_model`} />
      <node y={84}>
        <Keeper hero={hero} />
      </node>
      {FACTS.flatMap((caption, index) => [
        <Small text={caption} color={QUIET} y={20 - 76 * index} maxWidth={HALF - 32} />,
        <Heading name={`${name}_fact${index}`} y={-12 - 76 * index} maxWidth={HALF - 32} />,
      ])}
      <Tag name={`${name}_current`} text="lb_account_current" x={-92} y={190} angle={10} />
    </Card>
  );
};

export default prefab('game', 'prefab/ui/view/ViewSwitchAccount', () => (
  <FullScreen>
    <ViewSwitchAccount cptArray={[at('slot1', CptSwitchAccount), at('slot2', CptSwitchAccount)]} />
    <SafeArea>
      <Panel title="title_switch_account" position="middle" close={handler(ViewSwitchAccount, 'onClickBack')}>
        <Text text="lb_account_slots" color={QUIET} maxWidth={CONTENT_WIDTH} />
        <Row>
          <SlotCard slot={1} hero={GLOOBS.pip.id} />
          <SlotCard slot={2} hero={GLOOBS.sprout.id} />
        </Row>
        <Row>
          <Action
            name="btn_logout"
            text="lb_logout"
            colour="sky"
            width={HALF}
            tap={handler(ViewSwitchAccount, 'onLogoutAccountClicked')}
          />
          <Action
            name="btn_switch"
            text="btn_switch_account"
            width={HALF}
            tap={handler(ViewSwitchAccount, 'onClickSwitch')}
          />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
