import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { fillBag } from '../gear/sampleGear.ts';

const { Item, Equip, TreeEquip, RemainsEquip } = GD.ResType;
const { ViewBag, ViewAutoDecompose } = AD.CptName;

export default {
  ViewBag: opening(ViewBag, (view) => view.initViewBag(Item)),
  'ViewBag-leaves': opening(ViewBag, (view) => view.initViewBag(TreeEquip)),
  'ViewBag-empty': opening(ViewBag, (view) => {
    pretend(GRecord, { getResEquip: () => [] });
    view.initViewBag(RemainsEquip);
  }),
  'ViewBag-full': () => {
    fillBag(1000);
    GViewTop.loadView(ViewBag, null, (view) => view.initViewBag(Equip));
  },
  ViewAutoDecompose: opening(ViewAutoDecompose, (view) => view.initViewAutoDecompose(Equip)),
  'ViewAutoDecompose-relic': opening(ViewAutoDecompose, (view) => view.initViewAutoDecompose(RemainsEquip)),
} satisfies Samples;
