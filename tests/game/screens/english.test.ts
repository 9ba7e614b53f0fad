import { CD } from '../../../src/base/define/CD.ts';
import { describeSamples } from './describeSamples.ts';

describeSamples(CD.Language.EnUs);
