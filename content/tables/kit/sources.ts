import { GD } from '../../../src/base/define/GD.ts';

const { ResPath } = GD;

interface SourceData {
  /** Where its button leads. */
  jumpTo?: GD.ResPath;
  /** It costs money. */
  xjps?: boolean;
}

/** Everywhere that players find resources. The names are those of the texts. */
export const SOURCES = {
  foes: {},
  elites: {},
  bosses: {},
  trees: {},
  ore: {},
  chests: {},
  town: {},
  dispatch: {},
  pond: {},
  expedition: {},
  decompose: {},
  taproom: { jumpTo: ResPath.Pub },
  tasks: { jumpTo: ResPath.Task },
  burrows: { jumpTo: ResPath.Maze },
  vault: { jumpTo: ResPath.Ch_Gold },
  tower: { jumpTo: ResPath.Ch_Tree },
  deep: { jumpTo: ResPath.Ch_Abyss },
  daily_boss: { jumpTo: ResPath.Ch_Boss },
  watch: { jumpTo: ResPath.Ch_Hero },
  forge: { jumpTo: ResPath.Forge },
  workshop: { jumpTo: ResPath.Magic },
  benefits: { jumpTo: ResPath.Benefit },
  supplies: { jumpTo: ResPath.Shop2 },
  diamonds: { jumpTo: ResPath.Shop1, xjps: true },
  daily_gifts: { jumpTo: ResPath.ChargeShop1, xjps: true },
  weekly_gifts: { jumpTo: ResPath.ChargeShop2, xjps: true },
  cellar: { jumpTo: ResPath.PubSelect },
} satisfies Record<string, SourceData>;
export type Source = keyof typeof SOURCES;

const names = Object.keys(SOURCES);
/** The row of `ResPathDetailData`. */
export const sourceId = (source: Source) => names.indexOf(source);
