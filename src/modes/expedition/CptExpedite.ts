import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { Component, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

interface ExpeditionSlot {
  world: number;
  index: number;
  isLocked: boolean;
  /** -1 for none. */
  hero: number;
  canEdit: boolean;
}

/** One place in the party of an expedition. A tap takes its hero out again. */
export class CptExpedite extends Component {
  model!: Node;
  lock!: Node;
  waiting!: Node;

  private slot: ExpeditionSlot | null = null;

  setCpt(slot: ExpeditionSlot): void {
    const { index, isLocked, hero, canEdit } = slot;
    this.node.name = `slot${index}`;
    if (hero !== this.slot?.hero) {
      const row = DBManager.getHeroData(hero);
      if (row) showHero(this.model, row);
      else this.model.destroyChildren();
    }
    this.slot = slot;
    this.lock.active = isLocked;
    this.waiting.active = canEdit && !isLocked && hero < 0;
  }

  onBtnClicked(): void {
    if (!this.slot?.canEdit) return;
    GRecord.removeExpediteHeroId(this.slot.world, this.slot.index);
    GConfig.emitEvent(GD.OnMessage.RefreshExpedite);
  }
}
