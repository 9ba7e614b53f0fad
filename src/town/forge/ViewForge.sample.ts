import { GD } from '../../base/define/GD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { samplePurse } from '../house/sampleSetup.ts';
import type { ViewForge } from './ViewForge.ts';

const MATERIALS = [GD.ItemId.ForgeRes0, GD.ItemId.ForgeRes1, GD.ItemId.ForgeRes2];

const forge = (level: number, teamLevel: number, materials: number, setUp?: (view: ViewForge) => void) => () => {
  samplePurse(teamLevel, MATERIALS, materials);
  GRecord.setForgeLv(level);
  opening('ViewForge', setUp)();
};

function showRelics(view: ViewForge): void {
  pretend(ChannelConfig, { channel: 0 });
  pretend(ServerTool, { nowDate: new Date(2026, 5, 3) });
  view.scheduleOnce(() => {
    view.tcTab.selected = 1;
    view.onClickTabRelic();
  }, 0.1);
}

export default {
  ViewForge: forge(4, 42, 340, (view) => view.scheduleOnce(() => view.onClickLeft(), 0.1)),
  'ViewForge-empty': forge(1, 7, 0),
  'ViewForge-max': forge(11, 100, 99_999),
  'ViewForge-relics': forge(6, 55, 340, showRelics),
} satisfies Samples;
