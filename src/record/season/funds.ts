import type { FundRecruitData } from '../../base/tables/season.ts';

/** The running season of the recruit fund; a new one clears what the last one left. Not built yet. */
export const getCurFundRecruitData = (): FundRecruitData | null => null;

/** One more recruit for the recruit fund. Not built yet. */
export function addFundRecruitCount(): void {}
