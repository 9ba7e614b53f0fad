import { AD } from '../../base/define/AD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { opening, type Samples, sampleHero } from '../../screens/samples.ts';
import { EntryDetailType } from './EntryDetailType.ts';

const { ViewEntryDetail } = AD.CptName;

export default {
  ViewEntryDetail: opening(ViewEntryDetail, (view) => view.initView(sampleHero(80), EntryDetailType.Hero)),
  'ViewEntryDetail-tree': opening(ViewEntryDetail, (view) =>
    view.initView(GRecord.gameRecord.resTreeEqp, EntryDetailType.Tree),
  ),
  'ViewEntryDetail-empty': opening(ViewEntryDetail, (view) =>
    view.initView(rowsOf('RemainsData')[5], EntryDetailType.Remains),
  ),
} satisfies Samples;
