import { AD } from '../../base/define/AD.ts';
import { opening, type Samples, sampleHero } from '../../screens/samples.ts';

const reveal = (id: number) => opening(AD.CptName.ViewGetNewHero, (view) => view.initViewGetNewHero(sampleHero(id)));

export default {
  ViewGetNewHero: reveal(80),
  'ViewGetNewHero-white': reveal(100),
  'ViewGetNewHero-red': reveal(260),
  'ViewGetNewHero-rainbow': reveal(830),
} satisfies Samples;
