import { opening, type Samples } from '../../screens/samples.ts';

export default {
  ViewShare: opening('ViewShare', (view) => view.initView('My gloobs have lit every lantern in Wickhaven!')),
} satisfies Samples;
