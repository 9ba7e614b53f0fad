import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const { ViewSelectHero, ViewChooseHero } = AD.CptName;

export default {
  ViewSelectHero: opening(ViewSelectHero, (view) => view.initViewSelectHero()),
  'ViewSelectHero-full': opening(ViewSelectHero, (view) => {
    const members = GRecord.getAllOwnHeroId().slice(0, 10);
    pretend(GRecord, { getTeamSize: () => members.length, getSelectedHero: () => members });
    view.initViewSelectHero(GD.TeamId.All, () => {});
  }),
  'ViewSelectHero-empty': opening(ViewSelectHero, (view) => {
    pretend(GRecord, { getAllOwnHero: () => [] });
    view.initViewSelectHero(GD.TeamId.Three, () => {});
  }),
  ViewChooseHero: opening(ViewChooseHero, (view) => view.initViewChooseHero(undefined, 80)),
  'ViewChooseHero-empty': opening(ViewChooseHero, (view) => view.initViewChooseHero([])),
  'ViewChooseHero-full': opening(ViewChooseHero, (view) => view.initViewChooseHero(rowsOf('HeroData'), 80)),
} satisfies Samples;
