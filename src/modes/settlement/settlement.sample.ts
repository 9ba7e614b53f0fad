import { GD } from '../../base/define/GD.ts';
import { Run } from '../../battle/director/Run.ts';
import { Enemy } from '../../battle/enemies/Enemy.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { inTown } from '../common/inTown.ts';

const { ChallengeType } = GD;

const victory = (curChallenge: GD.ChallengeType, continuousMaze = -1) =>
  opening('ViewMazeWin', (view) => {
    pretend(Enemy, { bossDmg: 1_204_567 });
    pretend(ServerTool, { submitScore() {}, submitChallengeScore2() {} });
    const isSweep = true;
    view.initViewMazeWin(0, new Run(0, { curChallenge, continuousMaze, curChEx: true, curChRate: 4, isSweep }));
  });

const defeat = (isTutorial: boolean) =>
  opening('ViewMazeLose', (view) => {
    pretend(GRecord, { funcIsUnlock: () => !isTutorial });
    view.initViewMazeLose(new Run(0, { isSweep: true }));
  });

export default inTown({
  ViewMazeWin: victory(ChallengeType.Coin),
  'ViewMazeWin-tower': victory(ChallengeType.Tower),
  'ViewMazeWin-abyss': victory(ChallengeType.Abyss),
  'ViewMazeWin-boss': victory(ChallengeType.Boss),
  'ViewMazeWin-continuous': victory(ChallengeType.Null, 10),
  ViewMazeLose: defeat(false),
  'ViewMazeLose-story': defeat(true),
});
