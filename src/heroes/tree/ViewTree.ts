import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { game } from '../../battle/running.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import type { Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import { markedEquips } from '../../record/gear/uuidSets.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { EntryDetailType } from '../entries/EntryDetailType.ts';
import type { GearSlot } from '../gear/GearSlot.tsx';

const { TreeEquip } = GD.ResType;
const { UUid } = GD.EqpIdx;

/** The tree with the eight slots of gear that strengthens the whole team. */
export class ViewTree extends GameScreen {
  protected override readonly view = GD.View.ViewTree;

  slots!: GearSlot[];
  levelLabel!: Label;
  powerLabel!: Label;

  protected override start(): void {
    for (const [index, slot] of this.slots.entries()) slot.box.onClickFunc = () => this.openSlot(index);
    this.refresh();
    this.subscribe(GD.OnMessage.ChangeView, (_top, closed) => {
      if (closed === GD.View.ViewEquipList) this.refresh();
    });
  }

  private refresh(): void {
    const designs = rowsOf('TreeEquipData');
    const marked = new Set(markedEquips(TreeEquip));
    for (const [index, worn] of GRecord.getAllTreeEquip().entries()) {
      const slot = this.slots[index];
      slot.show(TreeEquip, worn, designs.find(({ typeId }) => typeId === index)?.icon ?? 'null');
      slot.box.red = EquipManager.getAllTreeEquipByType(index).some(
        (piece) => worn[UUid] < 0 || marked.has(piece[UUid]),
      );
    }
    game.refreshWeapon();
    this.levelLabel.text = DictManager.getFormatString('hero_level', GRecord.getUserLv());
    this.powerLabel.text = JSTools.numWithComma(MainHeroManager.getTeamPower());
  }

  private openSlot(index: number): void {
    GMusic.playSE(GD.SoundName.Click);
    VeskScript.endSuspend(SuspendTag.TeachStep);
    GViewTop.loadView(AD.CptName.ViewEquipList, null, (view) => view.initViewEquipList(TreeEquip, -1, index));
  }

  onClickedEntryDetail(): void {
    GViewTop.loadView(AD.CptName.ViewEntryDetail, null, (view) =>
      view.initView(GRecord.getAllTreeEquip(), EntryDetailType.Tree),
    );
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTree: ViewTree;
  }
}
