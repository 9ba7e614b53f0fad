import { getValueFromHexStr } from '../../base/utils/tools/hexFields.ts';
import { gameRecord } from '../live.ts';

export const isTalAdvUnlocked = (id: number): boolean => getValueFromHexStr(gameRecord.talAdv, id) === 1;
