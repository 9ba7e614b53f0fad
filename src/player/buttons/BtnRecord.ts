import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { pauseWorld } from '../../base/events/worldPause.ts';
import { engine, type Sprite } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Milliseconds that the platform gets to finish the video. */
const FINISHING_TIME = 1000;

function offerRecording(): void {
  if (!Channel.instance.hasGameRecorder()) {
    GViewTop.showDictToast('toast_share_record_error');
    return;
  }
  GViewTop.loadPausingView(AD.CptName.ViewConfirm, (view) => {
    view.tips = DictManager.getString('lb_share_recording');
    view.confirmFunc = () => ChannelConfig.shareGameRecord(undefined, pauseWorld());
  });
}

/** Starts and stops the platform's screen recorder, and offers to share the video. */
export class BtnRecord extends CptButton {
  icon!: Sprite;

  private isRecording = false;

  override onClick(): void {
    this.isRecording = !this.isRecording;
    VeskAssetManager.setSpriteFrame(this.icon, `texture/ui/icon/${this.isRecording ? 'recording' : 'record'}`);
    if (this.isRecording) {
      Channel.instance.startGameRecorder();
      return;
    }
    const endWaiting = GViewTop.holdInputAndWait();
    Channel.instance.stopGameRecorder();
    const resume = pauseWorld();
    engine.platform.setTimer(() => {
      endWaiting();
      offerRecording();
      resume();
    }, FINISHING_TIME);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnRecord: BtnRecord;
  }
}
