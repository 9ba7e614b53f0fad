import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Opens the team selection. It shows how full the team is, with a red dot while a place is free. */
export class BtnSelectHero extends CptButton {
  count!: Label;
  red!: Node;

  protected override start(): void {
    this.subscribe(GD.OnMessage.ChangeHero, this.refresh);
    this.subscribe(GD.OnMessage.ChangeView, this.refresh);
    // A run may have had a team of its own.
    this.subscribe(GD.OnMessage.ExitMaze, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const [members, size] = [MainHeroManager.getSelectedHeroCount(), GRecord.getTeamSize()];
    this.count.text = `${members}/${size}`;
    this.red.active = members < size;
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewSelectHero, null, (view) => view.initViewSelectHero());
  }
}
