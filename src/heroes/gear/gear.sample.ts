import { fruitId, gearId, leafId } from '../../../content/tables/kit/gearIds.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { FIRST_HERO } from '../../record/defaultGameRecord.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { fillBag, givePiece, giveRefinable, giveRelicParts } from './sampleGear.ts';

const { Equip, TreeEquip, RemainsEquip } = GD.ResType;
const { Show, UD } = GD.ViewEquipType;
const { ViewEquipList, ViewSSEquipTip } = AD.CptName;

export default {
  ViewEquipList: opening(ViewEquipList, (view) => {
    fillBag(140);
    GRecord.setHeroLv(FIRST_HERO, 32);
    GRecord.setHeroEquip0(FIRST_HERO, givePiece(Equip, gearId(10, 0, 0, GD.Rare.Blue))[0]);
    view.initViewEquipList(Equip, FIRST_HERO, 0);
    view.equip = giveRefinable();
  }),
  'ViewEquipList-leaf': opening(ViewEquipList, (view) => {
    const [uuid] = givePiece(TreeEquip, leafId(100, 4, GD.Rare.Orange));
    GRecord.setTreeEquip(4, uuid);
    GRecord.setEnhanceEqpLvE(TreeEquip, uuid, 100);
    view.initViewEquipList(TreeEquip, -1, 4);
  }),
  'ViewEquipList-relic': opening(ViewEquipList, (view) => {
    giveRelicParts(1);
    view.initViewEquipList(RemainsEquip, 1, 2);
  }),
  'ViewEquipList-empty': opening(ViewEquipList, (view) => {
    const pieces = [givePiece(TreeEquip, leafId(10, 1, GD.Rare.White))];
    pretend(EquipManager, {
      getAllTreeEquipByType: () => pieces.filter(([uuid]) => GRecord.findTypeEquip(TreeEquip, uuid)),
    });
    view.initViewEquipList(TreeEquip, -1, 1);
    view.onClickDecompose();
  }),
  'ViewEquipList-fruit': opening(ViewEquipList, (view) =>
    view.initViewEquipInfo(TreeEquip, Show, givePiece(TreeEquip, fruitId(80))[0], fruitId(80)),
  ),
  'ViewEquipList-design': opening(ViewEquipList, (view) =>
    view.initViewEquipInfo(Equip, UD, -1, gearId(100, 2, 1, GD.Rare.Red)),
  ),
  ViewSSEquipTip: opening(ViewSSEquipTip, (view) => view.init(2)),
  'ViewSSEquipTip-none': opening(ViewSSEquipTip, (view) => view.init(0)),
  'ViewSSEquipTip-all': opening(ViewSSEquipTip, (view) => view.init(4)),
} satisfies Samples;
