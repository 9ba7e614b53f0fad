import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';

const WORLDS = 10;
const TOWERS = 4;

export interface Statistic {
  name: string;
  value: string;
  icon: string;
}

/** How many heroes there are to collect in this build. */
export const getAllHeroNum = (): number =>
  rowsOf('HeroData').filter((hero) => hero.heroType === 0 && isAvailable(hero)).length;

const entry = (key: string, value: string | number, icon: string): Statistic => ({
  name: DictManager.getString(key),
  value: typeof value === 'number' ? JSTools.numWithComma(value) : value,
  icon,
});

/** The player's lifetime statistics in the order shown. */
export const listStatistics = (): Statistic[] => [
  entry('lb_online_sec', GRecord.getOnlineSecStr(), 'time'),
  { name: DictManager.getFormatString('lb_user_lv', '').trim(), value: String(GRecord.getUserLv()), icon: 'goal' },
  entry('lb_power_max', GRecord.getPowerMax(), 'ranking'),
  entry('lb_team_num', MainHeroManager.getAllProp(GD.Prop.SelectHeroMax), 'team'),
  entry('lb_hero_num', `${GRecord.getAllOwnHero().length}/${getAllHeroNum()}`, 'heroes'),
  entry('lb_title_chest', GRecord.getTotalChest(), 'chest'),
  entry('lb_get_wood', GRecord.getTotalWood(), itemIcon(GD.ItemId.Wood)),
  entry('lb_get_mine', GRecord.getTotalMine(), itemIcon(GD.ItemId.Crystal)),
  entry('lb_kill_minion', GRecord.getTotalMinion(), 'foe'),
  entry('lb_kill_elite', GRecord.getTotalElite(), 'elite'),
  entry('lb_kill_boss', GRecord.getTotalBoss(), 'boss'),
  ...Array.from({ length: WORLDS }, (_, world) => entry(`ia_name_${990 + world}`, GRecord.getDiffMax(world), 'map')),
  ...Array.from({ length: TOWERS }, (_, tower) =>
    entry(`tower_name_${tower}`, GRecord.getChTowerLv(tower), 'building'),
  ),
  entry('ch_name1', GRecord.getChCoinLv(), 'coins'),
  entry('ch_name2', GRecord.getChGuardLv(), 'camp'),
  entry('ch_name3', GRecord.getChAbyssLvMax(), 'burrow'),
];

const itemIcon = (item: number): string => DBManager.getCurrencyData(item)?.icon ?? '';
