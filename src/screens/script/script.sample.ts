import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { engine } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';
import type { Samples } from '../samples.ts';
import { ViewDialog } from './ViewDialog.ts';
import { ViewTouchArea } from './ViewTouchArea.ts';
import { ViewTouchArrow } from './ViewTouchArrow.ts';

const PIP = 10;
const BOSS = -1;
const BUTTON = 'GViewTop/gameUI/ViewConfirm/safe_area/panel/layout/btn_confirm';
const say = (key: string, speaker: number) => () =>
  ViewDialog.showDialog(DictManager.getString(key), 0, -300, true, speaker);

/** Opens a question and then points to its first button. */
const ask = (point: () => void) => () => {
  GViewTop.showBindTip();
  GViewTop.instance?.scheduleOnce(point, 0.5);
};

/** What event scripts show over the game. */
export default {
  ViewDialog: say('notice_none', PIP),
  'ViewDialog-boss': say('notice_questions', BOSS),
  ViewTouchArea: ask(() => ViewTouchArea.showTouch(BUTTON)),
  ViewTouchArrow: ask(() => ViewTouchArrow.showTouchArrow(BUTTON)),
  CptFinger: ask(() => VeskAssetManager.getAndCreateCpt('CptFinger', engine.scene.find(BUTTON))),
} satisfies Samples;
