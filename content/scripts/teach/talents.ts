import { GD } from '../../../src/base/define/GD.ts';
import {
  announce,
  isUnlocked,
  lesson,
  lessons,
  nan,
  on,
  type Step,
  talk,
  touch,
  wait,
  withoutInput,
} from '../kit/index.ts';

const { FuncId, View } = GD;

/** Until a track has grown to the talent that was learnt. */
const GROWING_SECONDS = 1.4;

/** The first talents are at the bottom of the screen, where lines usually stand. */
const ABOVE_TALENTS = 150;

const learnFirst = (line: string, talent: string): Step => [
  talk(nan(line, ABOVE_TALENTS)),
  touch(`ViewTalent/${talent}`, 'ViewTalent/info_panel/btn_upgrade'),
  withoutInput(wait(GROWING_SECONDS)),
];

const teleport = lesson(25, announce(FuncId.Tp), isUnlocked(FuncId.Tp));

export default [
  lessons({
    [on.openView(View.ViewTalent)]: [
      lesson(11, learnFirst('tk_tal_0', 'CptTopTal0'), 'topTalentCount == 0'),
      // A player without crystals is now looking at where to find some.
      lesson(12, [learnFirst('tk_tal_1', 'CptBomTal0'), teleport], 'bomTalentCount == 0 && topTalentCount > 0'),
    ],
    [on.closeView(View.ViewTalent)]: [
      teleport,
      lesson(13, [talk(nan('tk_camp_0')), announce(FuncId.Camp)], isUnlocked(FuncId.Camp)),
    ],
  }),
];
