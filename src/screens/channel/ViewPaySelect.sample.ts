import { opening, type Samples } from '../samples.ts';

const answers = { paid: () => false, failed: () => false, abandoned() {}, cancelled() {} };

export default {
  ViewPaySelect: opening('ViewPaySelect', (view) =>
    view.init({ productId: 'sample', subId: 0, price: 6, sandbox: false, ...answers }),
  ),
} satisfies Samples;
