import { channelSettings } from './online/channel/channelSettings.ts';
import { startInPage } from './startInPage.ts';

startInPage(channelSettings.channel);
