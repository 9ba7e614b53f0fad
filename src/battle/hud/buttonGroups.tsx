// The groups of round buttons. Each button stands in a node that carries its gates.
import { GD } from '../../base/define/GD.ts';
import {
  Align,
  at,
  BlockInput,
  type ComponentHandler,
  handler,
  Layout,
  type NodeProps,
  NumberLabel,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Count, Fill, FitWidth, Icon, OnMap, RedDot, RoundButton, WELL, WHITE } from '../../screens/kit/index.ts';
import { CptShow } from '../../screens/switches/CptShow.ts';
import { CptFunc } from '../../screens/unlock/CptFunc.ts';
import { BtnGroup } from './BtnGroup.ts';
import { ButtonSlot } from './ButtonSlot.ts';
import { MainUI } from './MainUI.ts';
import { OfferRack } from './OfferRack.ts';
import { TeamMagicBtn } from './TeamMagicBtn.ts';

const { FuncId } = GD;

/** From one button to the next, and the height of a row with its captions. */
const PITCH = 120;
/**
 * Puts a red dot to the upper right of the middle of its button.
 */
const DOT = { x: 38, y: 38 };

/**
 * The flags that CptShow gets for each build. Gate merges those of all the channels it is given,
 * so tapTap and web together make m_bTapTap and m_bWeb true. weChat sets three flags and
 * weChatLive only the first of them, which is how the service button differs from an offer for
 * weChat.
 */
const CHANNELS = {
  web: { m_bWeb: true },
  weChat: { m_bWx: true, m_bWxTest: true, m_bWxToken: true },
  weChatLive: { m_bWx: true },
  byteDance: { m_bByte: true, m_bByteTest: true },
  tapTap: { m_bTapTap: true },
  google: { m_bGoogle: true },
  hykb: { m_bHykb: true },
  qoo: { m_bQoo: true },
  bramor: { m_bBramor: true },
  pelvar: { m_bPelvar: true },
} as const;

/**
 * Whatever is neither a gate nor a child goes to the node as it is, so callers can give a name, a
 * position or active here.
 */
interface GateProps extends NodeProps {
  /** It shows once this function is unlocked. */
  func?: GD.FuncId;
  /** The builds that have it; all unless given. */
  channels?: readonly (keyof typeof CHANNELS)[];
}

/**
 * The place is spread after the default size, so a width or height from the caller wins. func is
 * compared with undefined, because a plain truth test would drop the gate of a function whose id
 * is 0. A gate that isn't asked for adds no component, and then doesn't hold the button back.
 */
const Gate = ({ func, channels, children, ...place }: GateProps) => (
  <node width={PITCH} height={PITCH} {...place}>
    {channels && <CptShow {...Object.assign({}, ...channels.map((channel) => CHANNELS[channel]))} />}
    {func !== undefined && <CptFunc m_iFunc={func} />}
    {children}
  </node>
);

/** The place of a button that a feature brings, by the name of its prefab. */
export const Slot = ({ of, width = PITCH, ...gate }: GateProps & { of: string }) => (
  <Gate {...gate}>
    <ButtonSlot prefabName={of} width={width} />
  </Gate>
);

/**
 * The slots have no positions, because the OfferRack on the same node places them. It hands out
 * places to the visible ones in the order written here, so moving a slot within this list moves
 * its button on the screen. The three gift slots under DiscountGift differ in their channels; web
 * is the one channel they share.
 */
export const Offers = () => (
  <node name="left_top" anchorX={0} anchorY={1}>
    <Fill />
    <OfferRack />
    <Slot name="btn_ns_activity" of="BtnNewServerActivity" func={FuncId.NewServer} />
    <Slot name="btn_shop" of="BtnShop" func={FuncId.Shop} />
    <Slot name="btn_record" of="BtnRecord" channels={['byteDance']} />
    <Slot name="benifit" of="BtnBenifit" func={FuncId.Benifit} />
    <Slot
      name="pack_shop"
      of="BtnChargeShop"
      func={FuncId.ChargeShop}
      channels={['tapTap', 'google', 'hykb', 'qoo', 'bramor', 'pelvar', 'web']}
    />
    <Slot name="btn_battle_pass" of="BtnBattlePass" />
    <Slot
      name="btn_first_discount_gift"
      of="BtnFirstDiscountGift"
      func={FuncId.DiscountGift}
      channels={['tapTap', 'hykb', 'web']}
    />
    <Slot
      name="btn_first_dis_extra_gift"
      of="BtnFirstDisExtraGift"
      func={FuncId.DiscountGift}
      channels={['weChat', 'pelvar', 'web']}
    />
    <Slot name="btn_first_pay_gift" of="BtnFirstPayGift" func={FuncId.DiscountGift} channels={['bramor', 'web']} />
    <Slot name="btn_entrance_gift" of="BtnEntranceGift" channels={['byteDance']} />
    <Slot name="btn_act" of="BtnAct" func={FuncId.Activity} />
    <Slot name="btn_limit_pack" of="BtnLimitPack" />
    <Slot name="btn_vip_shop" of="BtnVIPShop" />
  </node>
);

/**
 * The row has a height but no width of its own, as its Layout fits it to the buttons. The anchorX
 * from the caller therefore decides which end stays in place when a button appears or goes.
 */
const ButtonRow = ({ children, ...place }: NodeProps) => (
  <node height={PITCH} {...place}>
    <Layout fit />
    {children}
  </node>
);

/** The button "More" in the corner. Its row folds out over the function buttons. */
const More = () => (
  <node name="icon_btns">
    <BtnGroup
      m_ndTarget={at('btn_more')}
      ndBtns={at('more_row')}
      ndRed={at('more_red')}
      mailSlot={at('btn_mail')}
      rankSlot={at('btn_rank')}
    />
    <CptFunc m_iFunc={FuncId.BtnMore} />
    <node name="more_row" height={144} anchorX={1} x={4} y={-174}>
      <Sprite frame="texture/ui/card" type="sliced" />
      <BlockInput />
      <Layout fit paddingLeft={12} paddingRight={12} />
      <FitWidth maxWidth={696} />
      <Gate y={6}>
        <RoundButton
          name="btn_setting"
          icon="settings"
          caption="icon_setting"
          tap={handler(MainUI, 'onClickSetting')}
        />
      </Gate>
      <Slot name="btn_mail" of="BtnMail" func={FuncId.Mail} y={6} />
      <Gate y={6}>
        <RoundButton name="btn_bag" icon="bag" caption="icon_bag" tap={handler(MainUI, 'onClickBag')} />
      </Gate>
      <Gate name="btn_rank" func={FuncId.Ranking} y={6}>
        <RoundButton name="rank" icon="ranking" caption="icon_rank" tap={handler(MainUI, 'onClickRank')}>
          <Slot name="rank_dot" of="BtnRank" />
        </RoundButton>
      </Gate>
      <Gate y={6}>
        <RoundButton
          name="btn_statistics"
          icon="statistics"
          caption="icon_statistics"
          tap={handler(MainUI, 'onStatisticsBtnClicked')}
        />
      </Gate>
      <Slot name="btn_service" of="BtnWxService" channels={['weChatLive', 'pelvar']} y={6} />
    </node>
    <RoundButton name="btn_more" icon="more" caption="icon_more" scale={0.9} x={-52} y={-42}>
      <RedDot name="more_red" {...DOT} />
    </RoundButton>
  </node>
);

/**
 * The row of functions is 120 high around y -158, and the row of More is 144 high around y -174,
 * so they take up nearly the same strip. More comes last in order to lie on top when it is open.
 * The invitation starts inactive and shows only after something switches it on.
 */
export const Functions = () => (
  <node name="right_top">
    <Align right={0} top={0} />
    <ButtonRow name="functions" anchorX={1} x={8} y={-158}>
      <FitWidth maxWidth={524} />
      <Slot name="btn_invite" of="BtnInvite" active={false} />
      <Slot name="btn_community" of="BtnCommunity" channels={['tapTap', 'hykb', 'bramor', 'pelvar', 'web']} />
      <Slot name="btn_map" of="BtnMiniMap" func={FuncId.Map} />
      <Slot name="btn_task" of="BtnTask" func={FuncId.Task} />
      <Slot name="btn_bounty" of="BtnBountyTask" func={FuncId.BountyTask} />
      <ButtonRow name="in_town">
        <Slot name="btn_building" of="BtnQuickAccess" func={FuncId.QuickAccess} />
      </ButtonRow>
    </ButtonRow>
    <More />
  </node>
);

/**
 * Anchored at its left end, so that further buttons extend the row towards the middle of the
 * screen.
 */
export const TeamButtons = () => (
  <ButtonRow name="left_bottom" anchorX={0}>
    <Align left={-4} bottom={0} />
    <Slot name="btn_hero_list" of="BtnHeroList" func={FuncId.HeroList} />
    <Slot name="btn_select_hero" of="BtnSelectHero" func={FuncId.SelectHero} />
  </ButtonRow>
);

interface TravelProps {
  /**
   * Serves several purposes: gate is the name of the button's node, the name of both its icons,
   * and the end of the caption's key, icon_gate. A new name needs an icon and a text to match.
   */
  name: string;
  tap: ComponentHandler;
}

/** It looks disabled in the town, where the director refuses it. */
const TravelButton = ({ name, tap }: TravelProps) => (
  <RoundButton name={name} icon={name} colour="sky" tap={tap}>
    <node name="gray" active={false}>
      <Sprite frame="texture/ui/round_disabled" />
      <Icon of={name} size={62} y={4} opacity={130} />
    </node>
    <OnMap name="lb_caption" text={`icon_${name}`} y={-46} maxWidth={PITCH} />
  </RoundButton>
);

/**
 * These buttons are built right here, so they stand in a Gate and not in a Slot, which would bring
 * them from a prefab.
 */
export const TravelButtons = () => (
  <ButtonRow name="right_bottom" anchorX={1}>
    <Align right={-6} bottom={0} />
    <Gate name="btn_gate" func={FuncId.Tp}>
      <TravelButton name="gate" tap={handler(MainUI, 'onClickGate')} />
    </Gate>
    <Gate name="btn_camp" func={FuncId.Camp}>
      <TravelButton name="camp" tap={handler(MainUI, 'onClickCamp')} />
    </Gate>
  </ButtonRow>
);

/**
 * Takes the same corner as the travel buttons and starts inactive; the two rows would overlap if
 * both showed. Each has a node called btn_camp, so a search by that name has to begin at the right
 * row.
 */
export const MazeCamp = () => (
  <ButtonRow name="right_bottom2" anchorX={1} active={false}>
    <Align right={-6} bottom={0} />
    <Slot name="btn_camp" of="BtnMazeCamp" func={FuncId.Camp} />
  </ButtonRow>
);

/**
 * One button of the stack; the id is also the slot whose magic TeamMagicBtn looks up.
 */
const MagicButton = ({ id }: { id: number }) => {
  const name = `magic${id}`;
  // The component refers to its parts by name, so each name must be the same in its props and on
  // the node below. The id keeps the three buttons apart: the mask of the second is magic1_mask.
  const part = (role: string) => `${name}_${role}`;
  // The order of the nodes is the order of the layers: the mask darkens the icon, the flash covers
  // both, and the two numbers stay readable above them. The mask's range and the flash's opacity
  // start at 0, so neither is seen before the first cooldown.
  return (
    <node name={name} width={100} height={100}>
      <CptFunc m_iFunc={FuncId.Magic} />
      <Sprite frame="texture/ui/round_teal" />
      <TeamMagicBtn
        id={id}
        icon={at(part('icon'), Sprite)}
        mask={at(part('mask'), Sprite)}
        flash={at(part('white'))}
        countLabel={at(part('count'), NumberLabel)}
        cooldownLabel={at(part('cooldown'), NumberLabel)}
      />
      <Icon name={part('icon')} size={62} y={3} />
      <node name={part('mask')} scale={0.72} tint={WELL} opacity={180}>
        <Sprite frame="texture/ui/mask_round" type="filled" fillType="radial" fillStart={0.25} fillRange={0} />
      </node>
      <node name={part('white')} width={96} height={96} opacity={0}>
        <Shape color={WHITE} radius={48} />
      </node>
      <Count name={part('cooldown')} size={38} />
      <Count name={part('count')} size={28} anchorX={1} x={48} y={-36} />
    </node>
  );
};

/**
 * Stands on its lower edge and grows upwards. With 128 below it, it clears the row of travel
 * buttons, which is 120 high in the same corner, by 8. Three buttons of 100 with two gaps of 12
 * make it 324 high.
 */
export const Magics = () => (
  <node name="magics" width={100} anchorY={0}>
    <Align right={4} bottom={128} />
    <Layout type="vertical" fit spacingY={12} />
    {[0, 1, 2].map((id) => (
      <MagicButton id={id} />
    ))}
  </node>
);
