/*
 * Defines three sample states of the notice board: without news, with an event, and on the
 * questions page. Each entry is a function that sets up the channel and then loads the view.
 */
import { CCD } from '../../base/define/CCD.ts';
import { Toggle } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GViewTop } from '../GViewTop.ts';
import type { Samples } from '../samples.ts';
import { pretend } from '../samples.ts';

const news = 'The lamps of Hearthwold are lit again.\nWhoever brings ten glints home until Sunday gets a gift.\n\n';

/**
 * The tab is tapped 0.1 seconds after loading, because taps reach changePage only once the view's
 * start has set onSelect.
 */
function openBoard(channel: CCD.ChannelId, mode: Partial<typeof ChannelConfig.chMode>, page = 0) {
  return () => {
    pretend(ChannelConfig, { channel, chMode: mode });
    GViewTop.loadView('ViewNotice', GViewTop.instance?.gonggaoUI, (view) =>
      view.scheduleOnce(() => view.node.getComponentsInChildren(Toggle)[page].tap(), 0.1),
    );
  };
}

/**
 * The url brings up the event button on the Tap channel, but not on page 1.
 */
const event = { gg: news.repeat(5), url: 'https://example.com/event' };

export default {
  ViewNotice: openBoard(CCD.ChannelId.Null, {}),
  'ViewNotice-event': openBoard(CCD.ChannelId.Tap, { ...event, ggImg1: 'https://example.com/none.png' }),
  'ViewNotice-questions': openBoard(CCD.ChannelId.Tap, event, 1),
} satisfies Samples;
