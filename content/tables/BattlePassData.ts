import { GD } from '../../src/base/define/GD.ts';
import { pubHeroes } from './kit/pubHeroes.ts';
import { diamonds, hero, item, rosedrops } from './kit/rewards.ts';
import { seasons } from './kit/seasons.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;
/** Each season ends with another of them. */
const heroes = [...pubHeroes(Rare.Orange), ...pubHeroes(Rare.Red)];

export default table('BattlePassData', (row) => {
  for (const [id, days] of seasons(42).entries()) {
    row({
      id,
      ...days,
      reward0A: rosedrops(5),
      reward0B: item(ItemId.WhiteGold, 2),
      reward50A: diamonds(200),
      reward50B: hero(heroes[id % heroes.length], 10),
    });
  }
});
