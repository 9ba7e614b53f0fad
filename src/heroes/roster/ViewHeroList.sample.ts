import { AD } from '../../base/define/AD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { FIRST_LESSON, type ViewHeroList } from './ViewHeroList.ts';

const roster = (setUp?: (view: ViewHeroList) => void) =>
  opening(AD.CptName.ViewHeroList, (view) => {
    VeskScript.setEventTag(FIRST_LESSON, 1);
    setUp?.(view);
  });

export default {
  ViewHeroList: roster(),
  'ViewHeroList-first': roster(() => {
    pretend(GRecord, { hasHero: (id) => id === 10, getHeroLv: (id) => (id === 10 ? 1 : 0) });
    pretend(MainHeroManager, { heroIsSelected: () => true, getSelectedHeroCount: () => 1 });
  }),
  'ViewHeroList-full': roster(() => {
    pretend(GRecord, { hasHero: () => true, getHeroLv: (id) => 75 - (id % 7), getHeroExp: (id) => id });
    pretend(MainHeroManager, { heroIsSelected: (id) => id >= 180, getSelectedHeroCount: () => 10 });
  }),
  'ViewHeroList-relics': roster((view) => view.scheduleOnce(() => view.tabs.toggles[1].tap())),
} satisfies Samples;
