import { AD } from '../../base/define/AD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { opening, type Samples } from '../../screens/samples.ts';
import { giveRelicParts } from '../gear/sampleGear.ts';

const relicAt = (relic: number, level: number, hero = -1) =>
  opening(AD.CptName.ViewRemains, (view) => {
    const worn = giveRelicParts(relic).slice(0, level > 0 ? 4 : 1);
    for (const [slot, [uuid]] of worn.entries()) GRecord.setRemainsEquip(relic, slot, uuid);
    GRecord.setRemainsLv(relic, level);
    GRecord.setRemainsHero(relic, hero);
    view.initViewRemainsEquip(rowsOf('RemainsData')[relic]);
  });

export default {
  ViewRemains: relicAt(0, 7, 10),
  'ViewRemains-asleep': relicAt(1, 0),
  'ViewRemains-top': relicAt(3, 50),
} satisfies Samples;
