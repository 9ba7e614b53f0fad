import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { getRandomItemByWeight, randomArray, randomByWeight, randomInt } from '../../base/utils/tools/random.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { gameRecord } from '../live.ts';
import { rowsOf } from '../rowsOf.ts';
import { saveGameRecord } from '../saving/save.ts';
import type { PubWeaponOffer } from '../shapes.ts';
import { BONUS_COUNT, bonusAfter, filledWeapons, OFFER_TIME, OFFERS } from './pools.ts';

const { ItemId, ResType } = GD;

/** Generates three new offers of weapons and their materials. Each batch counts towards the bonus, like a recruit. */
export function refreshPubWeapon(save = true): void {
  gameRecord.pubWCount++;
  const offers: PubWeaponOffer[] = [];
  for (let place = 0; place < OFFERS; place++) {
    const rolled = randomByWeight(DbHelper.getConstArray('PUB_REF_PROP_W'));
    const draw = KINDS[randomByWeight(DbHelper.getConstArray('PUB_REF_PROP_W2'))];
    const offer = draw(place === OFFERS - 1 ? withBonus(rolled) : rolled);
    if (offer) offers.push(offer);
  }
  gameRecord.pubWeapon = filledWeapons(randomArray(offers));
  gameRecord.pubWTime = ServerTool.timestamp + OFFER_TIME;
  saveGameRecord(save);
}

/** The rarity, or that of the bonus when it is due and higher. */
function withBonus(rare: number): number {
  const bonus = gameRecord.pubWBonus;
  if (gameRecord.pubWCount < BONUS_COUNT) return rare;
  gameRecord.pubWCount = 0;
  gameRecord.pubWBonus = bonusAfter(bonus);
  return Math.max(rare, bonus);
}

const KINDS = [drawWeapon, drawStone, drawLuck];

const countOf = (kind: 'WEAPON' | 'STONE' | 'LUCK', rare: number): number => {
  const [min, max] = DbHelper.getConstArray(`PUB_${kind}_${rare}`);
  return randomInt(min, max);
};

/** Chips of a weapon; none when the design has no weapons. */
function drawWeapon(rare: number): PubWeaponOffer | null {
  const weapons = rowsOf('ExclusiveWeaponData').map(({ id }) => id);
  if (weapons.length === 0) return null;
  const featured = DbHelper.getConstArray('PUB_UP_WEAPON');
  const weights = weapons.map((id) => (featured.includes(id) ? DbHelper.getConstNumber('PUB_WEAPON_UP') : 1));
  return [ResType.ExWeapon, getRandomItemByWeight(weapons, weights), countOf('WEAPON', rare), rare];
}

function drawStone(rare: number): PubWeaponOffer {
  const count = countOf('STONE', rare);
  return [ResType.Item, randomInt(ItemId.ExWeaponStone0, ItemId.ExWeaponStone2), count, rare];
}

function drawLuck(rare: number): PubWeaponOffer {
  return [ResType.Item, ItemId.ExWeaponLuck, countOf('LUCK', rare), rare];
}
