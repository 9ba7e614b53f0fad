import { GViewTop } from '../../screens/GViewTop.ts';
import type { Samples } from '../../screens/samples.ts';

export default {
  ViewChangeMap: () =>
    GViewTop.loadView('ViewChangeMap', GViewTop.instance?.topGameUI, (view) => view.initView(() => {})),
} satisfies Samples;
