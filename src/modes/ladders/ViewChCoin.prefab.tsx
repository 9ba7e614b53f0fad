import { ITEM_ICONS } from '../../../content/art/names.ts';
import { GD } from '../../base/define/GD.ts';
import { at, prefab, Shape } from '../../engine/index.ts';
import { FullScreen, WELL } from '../../screens/kit/index.ts';
import { ChallengePlace } from '../common/ChallengePlace.tsx';
import { LADDER_FEET, LadderPanel, ladderFields } from './LadderPanel.tsx';
import { ViewChCoin } from './ViewChCoin.ts';

export default prefab('game', 'prefab/ui/view/ViewChCoin', () => (
  <FullScreen behind="nothing">
    <ViewChCoin {...ladderFields} foePlace={at('foe_place')} />
    <ChallengePlace of="vault" feet={LADDER_FEET}>
      <node width={230} height={50} opacity={70}>
        <Shape color={WELL} round />
      </node>
      <node name="foe_place" scale={1.5} />
    </ChallengePlace>
    <LadderPanel
      screen={ViewChCoin}
      title="lb_title_ch_coin"
      hint="lb_ch_coin_hint"
      ticketIcon={ITEM_ICONS[GD.ItemId.ChCoinTicket]}
    />
  </FullScreen>
));
