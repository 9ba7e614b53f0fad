import { AD } from '../../../src/base/define/AD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk, touch, ui, when } from '../kit/index.ts';

const { View } = GD;

const PIP = 'ViewHeroList/hero10';

/** The first level-up, the first gear and the first choice of a team. */
export default [
  lessons({
    [on.mainTask(0)]: lesson(6, [talk(nan('tk_lv_0')), ui.open(AD.CptName.ViewHeroList)]),
    // The idle workshop's scene has the same view id as the roster.
    [on.openView(View.ViewHeroList)]: when(
      `curScene != ${View.ViewHeroList}`,
      when(
        'event[16] == 0',
        // The roster does not scroll before tag 16 is set, so it is set also if the roster opens in another way.
        lesson(16, when('event[6] == 1', touch(PIP, 'ViewHeroInfo/btn_level_up'))),
        lesson(
          14,
          [talk(nan('tk_eq_0')), touch(PIP, 'ViewHeroInfo/slot0')],
          'playerLv >= 4 && isTown == 1 && newWeapon[10] == 1',
        ),
      ),
    ),
    [on.openView(View.ViewSelectHero)]: lesson(15, talk(nan('tk_team_0'), nan('tk_team_1'))),
  }),
];
