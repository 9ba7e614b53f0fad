import type { GameRecord } from '../../record/GameRecord.ts';
import { GRecord } from '../../record/GRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { findVisible } from '../../screens/script/findVisible.ts';
import { CptAdvTal } from './CptAdvTal.ts';
import { TrackTalent } from './TrackTalent.ts';
import type { ViewTalent } from './ViewTalent.ts';

const talents = (level: number, fields: Partial<GameRecord>, then?: (view: ViewTalent) => void) =>
  opening('ViewTalent', (view) => {
    pretend(GRecord, { getUserLv: () => level, funcIsUnlock: () => true });
    pretend(gameRecord, fields);
    view.scheduleOnce(() => then?.(view));
  });

const select = (name: string) => () => findVisible(name)?.getComponent(TrackTalent)?.onClick();

export default {
  ViewTalent: talents(5, { talTop: 10, talBom: 3 }, select('CptTopTal10')),
  'ViewTalent-new': talents(1, { talTop: 0, talBom: 0 }, select('CptBomTal0')),
  'ViewTalent-tip': talents(10, { talTop: 26, talBom: 2 }),
  'ViewTalent-max': talents(100, { talTop: 270, talBom: 35 }, select('CptTopTal269')),
  'ViewTalent-advanced': talents(60, { talAdv: '802800000000' }, (view) => {
    view.tabs.toggles[1].tap();
    view.scheduleOnce(() => findVisible('talent1')?.getComponent(CptAdvTal)?.onClicked(), 0.05);
  }),
  'ViewTalent-advancedNew': talents(50, { talAdv: '' }, (view) => view.tabs.toggles[1].tap()),
  'ViewTalent-advancedMax': talents(100, { talAdv: 'f'.repeat(14) }, (view) => view.tabs.toggles[1].tap()),
} satisfies Samples;
