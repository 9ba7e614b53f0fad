import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { opening, type Samples } from '../samples.ts';

const text = (key: string) => DictManager.getString(key);

export default {
  ViewUnlockFunc: opening(AD.CptName.ViewUnlockFunc, (view) =>
    view.initViewUnlockFunc(GD.FuncId.Camp, text('func_name_7'), text('func_text_7'), 'camp'),
  ),
  'ViewUnlockFunc-challenge': opening(AD.CptName.ViewUnlockFunc, (view) =>
    view.initViewUnlockFuncCh(GD.ChallengeType.Coin, text('ch_name1'), text('ch_unlock_1')),
  ),
} satisfies Samples;
