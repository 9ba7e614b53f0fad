import { GRecord } from '../../record/GRecord.ts';
import { lineOf, PLACE_COUNT, placeRow, placeState, type Rank, WORKSHOPS } from './rules.ts';

export interface Progress {
  /** Open places, by workshop. */
  places: readonly number[];
  factoryLevel?: number;
  /** By the place within its workshop. */
  rankOf?: (place: number) => Rank;
}

/** Writes workshops that are built so far into the record, for samples and tests. */
export function buildWorkshops({ places, factoryLevel = 1, rankOf = () => ({ level: 1, grade: 0 }) }: Progress): void {
  const states = WORKSHOPS.flatMap((workshop) =>
    Array.from({ length: PLACE_COUNT }, (_, place) =>
      place < places[workshop]
        ? placeState(placeRow(PLACE_COUNT * workshop + place), rankOf(place), factoryLevel)
        : null,
    ),
  );
  GRecord.setWorkplaceDataArr(states);
  GRecord.setWorkplaceNumArr([...places]);
  GRecord.setWorklineNumArr(places.map((count) => lineOf(placeRow(Math.max(0, count - 1))) + 1));
  GRecord.setWorkshopLv(WORKSHOPS.map(() => factoryLevel));
  GRecord.setTimeTag();
}
