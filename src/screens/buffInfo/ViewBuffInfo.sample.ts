import { AD } from '../../base/define/AD.ts';
import { opening, type Samples } from '../samples.ts';

export default {
  ViewBuffInfo: opening(AD.CptName.ViewBuffInfo, (view) => view.initString('sk_desc_marrow_1')),
} satisfies Samples;
