import type { Samples } from '../screens/samples.ts';

const files = import.meta.glob<Samples>('../**/*.sample.{ts,tsx}', { eager: true, import: 'default' });

/** All samples by name: what the developer's list, `npm run shot -- NAME` and the all-screens test open. */
export const screens: Samples = Object.assign({}, ...Object.values(files));
