import { AD } from '../../base/define/AD.ts';
import { opening, type Samples } from '../../screens/samples.ts';

export default { ViewStatistics: opening(AD.CptName.ViewStatistics) } satisfies Samples;
