import { AD } from '../../base/define/AD.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isBountyRewardWaiting, isPaybackWaiting, isSignInWaiting } from '../../record/season/newServerRewards.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { NEW_SERVER_EVENTS } from '../buttons/BtnNewServerActivity.ts';
import { calculateTime } from './countdowns.ts';
import { NewServerScreen } from './NewServerScreen.ts';

const { CptName } = AD;

const never = () => false;

const PAGES = [
  {
    screen: CptName.ViewNewServerBounty,
    isFinished: GRecord.checkNewServerBountyFinished,
    isWaiting: isBountyRewardWaiting,
  },
  { screen: CptName.ViewNewServerGift, isFinished: never, isWaiting: never },
  { screen: CptName.ViewNewServerSignIn, isFinished: GRecord.checkNewServerSignInFinished, isWaiting: isSignInWaiting },
  {
    screen: CptName.ViewNewServerPayback,
    isFinished: GRecord.checkNewServerPaybackFinished,
    isWaiting: isPaybackWaiting,
  },
];

/** The hub of the new-server event. Its four pages open above it. */
export class ViewNewServerActivity extends NewServerScreen {
  /** One for each page. */
  entries: Node[] = [];
  dots: Node[] = [];
  countdowns: CptCountdown[] = [];

  protected override start(): void {
    for (const event of NEW_SERVER_EVENTS) this.subscribe(event, this.refreshDots);
    // A page that is finished meanwhile keeps its entry, so that nothing moves under the player's finger.
    for (const [index, entry] of this.entries.entries()) entry.active = !PAGES[index].isFinished();
  }

  protected override refresh(): void {
    for (const countdown of this.countdowns) calculateTime(countdown);
    this.refreshDots();
  }

  private refreshDots(): void {
    for (const [index, dot] of this.dots.entries()) dot.active = PAGES[index].isWaiting();
  }

  onClick(_button: unknown, page: string): void {
    GViewTop.loadView(PAGES[Number(page)].screen);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewNewServerActivity: ViewNewServerActivity;
  }
}
