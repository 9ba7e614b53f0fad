import { AD } from '../../base/define/AD.ts';
import { opening, type Samples } from '../samples.ts';

export default {
  ViewBuffInfo: opening(AD.CptName.ViewBuffInfo, (view) => view.initString('buff_info_1')),
} satisfies Samples;
