import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { heroMgr, isBattleRunning } from '../../battle/running.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';

const { OnMessage } = GD;

/** Opens the roster. It counts the living heroes, and tells of new gear and of levels that can be bought. */
export class BtnHeroList extends CptButton {
  count!: Label;
  red!: Node;
  canLevelTag!: Node;

  protected override start(): void {
    this.subscribe(OnMessage.RefreshEquip, this.refreshMarks);
    this.subscribe(OnMessage.ChangeView, (top) => {
      if (top === GD.View.SceneStage) this.refreshMarks();
    });
    this.subscribe(OnMessage.HeroAliveChange, this.refreshCount);
    this.subscribe(OnMessage.ChangeHero, this.refreshCount);
    this.refreshMarks();
    this.refreshCount();
  }

  private refreshMarks(): void {
    this.red.active = GRecord.checkSomeEquipRed() || EquipManager.checkRemainsRed();
    this.canLevelTag.active = GRecord.getAllOwnHeroId().some((id) => MainHeroManager.checkLevelUp(id));
  }

  private refreshCount(): void {
    const alive = isBattleRunning() ? heroMgr.aliveCount : 0;
    this.count.text = `${alive}/${MainHeroManager.getSelectedHeroCount()}`;
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewHeroList);
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }
}
