import { opening, type Samples } from '../../screens/samples.ts';

export default { ViewCode: opening('ViewCode') } satisfies Samples;
