import { GD } from '../../base/define/GD.ts';
import type { TalentTopData } from '../../base/tables/town.ts';
import { GRecord } from '../../record/GRecord.ts';

/** A row of either track. */
export type Talent = TalentTopData;

/** One of the two lines of talents that are learnt in order. */
export interface Track {
  /** Its number in analytics. */
  readonly type: number;
  readonly currency: number;
  readonly sound: string;
  /** How many talents are learnt, which is also the id of the next one. */
  count(): number;
  /** Counts one more as learnt, and saves. */
  advance(): void;
}

export const TOP_TRACK: Track = {
  type: 0,
  currency: GD.ItemId.Crystal,
  sound: GD.SoundName.LvUp,
  count: () => GRecord.getCurTopTal(),
  advance: () => GRecord.addTopTal(),
};

export const BOTTOM_TRACK: Track = {
  type: 1,
  currency: GD.ItemId.RedCrystal,
  sound: GD.SoundName.HeroG,
  count: () => GRecord.getCurBomTal(),
  advance: () => GRecord.addBomTal(),
};

export const hasLevelFor = ({ level }: Talent): boolean => GRecord.getUserLv() >= level;

/** Whether the player has the level and the crystals for a talent. */
export const canAfford = ({ currency }: Track, talent: Talent): boolean =>
  hasLevelFor(talent) && GRecord.checkResItem(currency, talent.cost);
