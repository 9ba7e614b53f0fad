import { opening, type Samples } from '../../screens/samples.ts';

export default {
  ViewEfficientCamp: opening('ViewEfficientCamp'),
  ViewMazeCamp: opening('ViewMazeCamp'),
} satisfies Samples;
