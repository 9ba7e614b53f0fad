import { GD } from '../../../src/base/define/GD.ts';
import { buildingIcon } from '../../art/names.ts';

const { ResPath } = GD;

interface SourceData {
  icon: string;
  /** Where its button leads. */
  jumpTo?: GD.ResPath;
  /** It costs money. */
  xjps?: boolean;
}

/** Everywhere that players find resources. The names are those of the texts. */
export const SOURCES = {
  foes: { icon: 'foe' },
  far_foes: { icon: 'foe' },
  elites: { icon: 'elite' },
  bosses: { icon: 'boss' },
  hardest_bosses: { icon: 'boss' },
  trees: { icon: 'wood' },
  ore: { icon: 'crystal' },
  chests: { icon: 'chest' },
  town: { icon: 'building' },
  dispatch: { icon: buildingIcon(16) },
  pond: { icon: buildingIcon(15) },
  expedition: { icon: 'expedition' },
  decompose: { icon: 'recycle' },
  taproom: { icon: buildingIcon(2), jumpTo: ResPath.Pub },
  tasks: { icon: buildingIcon(3), jumpTo: ResPath.Task },
  burrows: { icon: buildingIcon(4), jumpTo: ResPath.Maze },
  friend_burrows: { icon: buildingIcon(4), jumpTo: ResPath.Maze },
  vault: { icon: 'vault_key', jumpTo: ResPath.Ch_Gold },
  tower: { icon: buildingIcon(7), jumpTo: ResPath.Ch_Tree },
  deep: { icon: 'deep_lamp', jumpTo: ResPath.Ch_Abyss },
  daily_boss: { icon: 'boss_horn', jumpTo: ResPath.Ch_Boss },
  watch: { icon: 'watch_whistle', jumpTo: ResPath.Ch_Hero },
  forge: { icon: buildingIcon(6), jumpTo: ResPath.Forge },
  workshop: { icon: buildingIcon(9), jumpTo: ResPath.Magic },
  benefits: { icon: 'benefits', jumpTo: ResPath.Benefit },
  supplies: { icon: 'shop', jumpTo: ResPath.Shop2 },
  diamonds: { icon: 'charge', jumpTo: ResPath.Shop1, xjps: true },
  daily_gifts: { icon: 'discount', jumpTo: ResPath.ChargeShop1, xjps: true },
  weekly_gifts: { icon: 'sign_in', jumpTo: ResPath.ChargeShop2, xjps: true },
  cellar: { icon: 'smiths_seal', jumpTo: ResPath.PubSelect },
  new_day: { icon: 'sign_in' },
} satisfies Record<string, SourceData>;
export type Source = keyof typeof SOURCES;

const names = Object.keys(SOURCES);
/** The row of `ResPathDetailData`. */
export const sourceId = (source: Source) => names.indexOf(source);
