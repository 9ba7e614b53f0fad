import { GD } from '../../base/define/GD.ts';
import type { ChallengeData } from '../../base/tables/challenges.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import { type CptChallengeItem, STORY } from './CptChallengeItem.ts';

/** The story comes first, and only from its level until it is finished. */
function shownChallenges(): ChallengeData[] {
  const rows = rowsOf('ChallengeData');
  const isStory = ({ id }: ChallengeData) => id === GD.ChallengeType.Story;
  const isDue = ({ level }: ChallengeData) => GRecord.getUserLv() >= level && !GRecord.getChStory(STORY);
  return [...rows.filter((row) => isStory(row) && isDue(row)), ...rows.filter((row) => !isStory(row))];
}

/** The challenge hall: one card for each mode. */
export class ViewChallenge extends GameScreen {
  protected override readonly view = GD.View.ViewChallenge;

  card!: Part<CptChallengeItem>;
  cards!: Node;

  protected override onLoad(): void {
    showParts(this.card, this.cards, shownChallenges(), (card, { id }) => {
      card.initChallengeData(id);
      card.closeHall = () => this.node.destroy();
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChallenge: ViewChallenge;
  }
}
