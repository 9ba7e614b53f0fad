import { AD } from '../../base/define/AD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { opening, type Samples, sampleHero } from '../../screens/samples.ts';
import { equipBest } from './equipBest.ts';

const atLevel = (id: number, level: number) =>
  opening(AD.CptName.ViewHeroInfo, (view) => {
    GRecord.setHeroLv(id, level);
    if (level > 1) equipBest(id);
    MainHeroManager.calcAllProp();
    view.browseOrder = rowsOf('HeroData');
    view.initViewHeroInfo(sampleHero(id));
  });

export default {
  ViewHeroInfo: atLevel(80, 24),
  'ViewHeroInfo-new': atLevel(10, 1),
  'ViewHeroInfo-levelUp': opening(AD.CptName.ViewHeroInfo, (view) => {
    GRecord.setHeroLv(30, 1);
    view.initViewHeroInfo(sampleHero(30));
    view.schedule(view.onClickLvUp, 0.5, 6, 0.3);
  }),
  'ViewHeroInfo-top': atLevel(90, 100),
  'ViewHeroInfo-locked': opening(AD.CptName.ViewHeroInfo, (view) => view.initViewHeroInfo(sampleHero(260), false)),
  ViewSkillInfo: opening(AD.CptName.ViewSkillInfo, (view) => view.initViewSkillInfo(sampleHero(80), true)),
  'ViewSkillInfo-top': opening(AD.CptName.ViewSkillInfo, (view) => {
    GRecord.setHeroLv(90, 100);
    MainHeroManager.calcAllProp();
    view.initViewSkillInfo(sampleHero(90), false);
  }),
} satisfies Samples;
