import { CCD } from '../../../src/base/define/CCD.ts';

const { ChannelId } = CCD;

/** The builds for trying things out: every purchase succeeds for nothing. Players in a browser get Bramor's. */
export const WITHOUT_STORE: readonly number[] = [ChannelId.Null, ChannelId.LocalTest];

/** The others. Only they sell diamonds and limited packs. */
export const WITH_PURCHASES: readonly number[] = Object.values(ChannelId).filter(
  (channel) => channel !== ChannelId.Unknown && !WITHOUT_STORE.includes(channel),
);
