import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const pass = (points: number, claimed: number, isOwned: boolean) => () => {
  GRecord.setResItem(GD.ItemId.PassPoint, points, false);
  pretend(GRecord, {
    checkBattlePassBuy: () => !isOwned,
    checkBattlePassReward0: (level) => level >= claimed,
    checkBattlePassReward1: (level) => level >= claimed,
  });
  opening(AD.CptName.ViewBattlePass)();
};

export default {
  ViewBattlePass: pass(940, 9, true),
  'ViewBattlePass-fresh': pass(0, 0, false),
  'ViewBattlePass-finished': pass(5000, 50, true),
} satisfies Samples;
