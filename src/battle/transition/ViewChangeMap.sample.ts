import { opening, type Samples } from '../../screens/samples.ts';

export default {
  ViewChangeMap: opening('ViewChangeMap', (view) => view.initView(() => {})),
} satisfies Samples;
