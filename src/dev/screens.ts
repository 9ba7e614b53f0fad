import { type Samples, stopPretending } from '../screens/samples.ts';

export const sampleFiles = import.meta.glob<Samples>('../**/*.sample.{ts,tsx}', { eager: true, import: 'default' });

const afresh = (open: () => unknown) => () => {
  stopPretending();
  return open();
};

/** All samples by name: what the developer panel, `npm run shot -- NAME` and the all-screens test open. */
export const screens: Samples = Object.fromEntries(
  Object.values(sampleFiles).flatMap((samples) => Object.entries(samples).map(([name, open]) => [name, afresh(open)])),
);
