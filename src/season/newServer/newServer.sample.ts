import { GD } from '../../base/define/GD.ts';
import type { GameRecord } from '../../record/GameRecord.ts';
import { GRecord } from '../../record/GRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { openBountyChests } from '../../record/season/newServerRewards.ts';
import { opening, type Samples } from '../../screens/samples.ts';

type Page = `ViewNewServer${'Activity' | 'Bounty' | 'Gift' | 'SignIn' | 'Payback'}`;

const claimed = (count: number): number[] => Array(count).fill(GD.TaskComplete);

const onDay =
  (page: Page, nsDay: number, changes: Partial<GameRecord> = {}, prepare?: () => void) =>
  () => {
    Object.assign(gameRecord, { nsDay, nsSignIn: 0, nsPaybackDay: 0, nsBountyCount: [], nsBountyReward: '' });
    GRecord.refreshNewServerGiftCount();
    Object.assign(gameRecord, { dayCharge: 0 }, changes);
    prepare?.();
    opening(page)();
  };

export default {
  ViewNewServerActivity: onDay('ViewNewServerActivity', 2),
  'ViewNewServerActivity-late': onDay('ViewNewServerActivity', 29, { nsSignIn: 8, nsPaybackDay: 15 }),
  ViewNewServerBounty: onDay('ViewNewServerBounty', 2, { nsBountyCount: [...claimed(5), 2, 8, 0, 0, 0, -1, 8, 1, 12] }),
  'ViewNewServerBounty-empty': onDay('ViewNewServerBounty', 0),
  'ViewNewServerBounty-max': onDay('ViewNewServerBounty', 9, { nsBountyCount: claimed(35) }, openBountyChests),
  ViewNewServerGift: onDay('ViewNewServerGift', 0),
  'ViewNewServerGift-soldOut': onDay('ViewNewServerGift', 4, { nsGiftCount: [0, 0, 0, 0, 0, 0, 1, 0, 1, 1] }),
  ViewNewServerSignIn: onDay('ViewNewServerSignIn', 2, { nsSignIn: 2 }),
  'ViewNewServerSignIn-max': onDay('ViewNewServerSignIn', 9, { nsSignIn: 7.5 }),
  ViewNewServerPayback: onDay('ViewNewServerPayback', 0),
  'ViewNewServerPayback-finished': onDay('ViewNewServerPayback', 20, { nsPaybackDay: 14.5 }),
  'ViewNewServerPayback-paid': onDay('ViewNewServerPayback', 20, { nsPaybackDay: 13 }, () =>
    GRecord.addTotalCharge(30),
  ),
} satisfies Samples;
