import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { JSTools } from '../../base/utils/JSTools.ts';

/** Names the power that a maze recommends. */
export const powerAdvice = (mazeId: number): string =>
  DictManager.getFormatString('lb_rec_power', JSTools.numWithComma(DBManager.getMazeData(mazeId)?.power ?? 0));
