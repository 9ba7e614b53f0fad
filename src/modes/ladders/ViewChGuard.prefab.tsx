import { ITEM_ICONS } from '../../../content/art/names.ts';
import { GD } from '../../base/define/GD.ts';
import { TeamFigures } from '../../battle/heroes/TeamFigures.ts';
import { prefab } from '../../engine/index.ts';
import { FullScreen } from '../../screens/kit/index.ts';
import { ChallengePlace } from '../common/ChallengePlace.tsx';
import { LADDER_FEET, LadderPanel, ladderFields } from './LadderPanel.tsx';
import { ViewChGuard } from './ViewChGuard.ts';

export default prefab('game', 'prefab/ui/view/ViewChGuard', () => (
  <FullScreen behind="nothing">
    <ViewChGuard {...ladderFields} />
    <ChallengePlace of="watch" feet={LADDER_FEET}>
      <node scale={1.2}>
        <TeamFigures maxCount={2} spacing={220} />
      </node>
    </ChallengePlace>
    <LadderPanel
      screen={ViewChGuard}
      title="lb_title_ch_guard"
      hint="lb_ch_guard_hint"
      ticketIcon={ITEM_ICONS[GD.ItemId.ChGuardTicket]}
    />
  </FullScreen>
));
