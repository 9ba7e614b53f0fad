import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { ScrollViewItem } from '../../screens/lists/ScrollViewItem.ts';
import { compareHeroes } from '../roster/groups.ts';

/** Lets the player pick one hero. */
export class ViewChooseHero extends GameScreen {
  protected override readonly view = GD.View.ViewSelectHero;

  list!: Node;
  content!: Node;
  empty!: Node;

  private onCancel: () => void = () => {};

  protected override get resBar(): readonly number[] {
    return [];
  }

  initViewChooseHero(
    heroes: readonly HeroData[] = GRecord.getAllOwnHero(),
    currentId = -1,
    onChoose: (heroId: number) => void = () => {},
    onCancel: () => void = () => {},
  ): void {
    this.onCancel = onCancel;
    this.empty.active = heroes.length === 0;
    for (const { id } of heroes.toSorted(compareHeroes)) {
      const box = VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, this.content);
      if (!box) continue;
      box.node.name = `hero${id}`;
      box.initResByParam(GD.ResType.Hero, id, 1);
      box.equipped = id === currentId;
      box.node.addComponent(ScrollViewItem).initScrollViewItem(this.list);
      box.onClickFunc = () => {
        if (!this.isValid) return;
        onChoose(id);
        this.node.destroy();
      };
    }
  }

  protected override onBack(): void {
    this.onCancel();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChooseHero: ViewChooseHero;
  }
}
