import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GViewTop } from '../GViewTop.ts';
import type { Samples } from '../samples.ts';

const { Item, Hero, Equip } = GD.ResType;
/** A box from which the player chooses. */
const CHOICE = 210;
const mixed: readonly ResInfo[] = [
  { type: Item, id: GD.ItemId.Coin, count: 5000 },
  { type: Item, id: GD.ItemId.Diamond, count: 120 },
  { type: Item, id: CHOICE, count: 1 },
  { type: Hero, id: 200, count: 6 },
  { type: Equip, id: 1, count: 1 },
];

/** So many gains of all kinds. */
function gains(count: number): ResInfo[] {
  const items = [...(DBManager.getDb('CurrencyData')?.keys() ?? [])].map((id) => ({
    type: Item,
    id,
    count: id * 7 + 1,
  }));
  return [...mixed, ...items.slice(3)].slice(0, count);
}

const reveal = (count: number) => () =>
  GViewTop.loadView('ViewGetRes', null, (view) => view.initViewGetRes(gains(count)));

export default {
  ViewGetRes: reveal(10),
  'ViewGetRes-1': reveal(1),
  'ViewGetRes-4': reveal(4),
  'ViewGetRes-40': reveal(40),
} satisfies Samples;
