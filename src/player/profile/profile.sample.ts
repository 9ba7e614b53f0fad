import { ServerTool } from '../../online/server/ServerTool.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const profile = (nickname: string) => () => {
  pretend(ServerTool, { uid: 100_042, nickname, areaName: 'Lantern Lane' });
  opening('ViewUserInfo')();
};

export default {
  ViewUserInfo: profile('Marigold'),
  'ViewUserInfo-max': profile('Marigold the Magnificent '.repeat(8)),
  ViewChangeName: opening('ViewChangeName'),
} satisfies Samples;
