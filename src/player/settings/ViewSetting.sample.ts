import { GMusic } from '../../base/audio/GMusic.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const settings = (isVisitor: boolean, nickname: string) => () => {
  pretend(GMusic, { soundSwitch: !isVisitor });
  pretend(FirstScene, { isVisitor });
  pretend(ServerTool, { uid: 100_042, nickname });
  opening('ViewSetting')();
};

export default {
  ViewSetting: settings(false, 'Marigold'),
  'ViewSetting-visitor': settings(true, ''),
} satisfies Samples;
