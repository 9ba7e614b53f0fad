import { CCD } from '../base/define/CCD.ts';
import { replaceMembers } from '../base/utils/replaceMembers.ts';
import { ChannelConfig } from '../online/channel/ChannelConfig.ts';

/** Lets a picture show the offers of another build: `channel` is a `ChannelId`, `prices` 1 for yuan, 2 for dollars. */
export function pretendBuild(settings: URLSearchParams): void {
  const channel = Object.values(CCD.ChannelId).find((id) => String(id) === settings.get('channel'));
  if (channel !== undefined) ChannelConfig.channel = channel;
  const priceId = Number(settings.get('prices'));
  if (priceId) replaceMembers(ChannelConfig, { config: { ...ChannelConfig.config, priceId } });
}
