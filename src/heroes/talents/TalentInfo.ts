import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { arrangeNow, Component, type Label, type Node, type RichText, stopTweens, tween } from '../../engine/index.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';

/** How far from the middle of the screen the bubble may reach. */
const REACH = 344;

/** What the rows of all three talent tables share. */
interface Described {
  readonly proId: number;
  readonly proValue: number;
  readonly cost: number;
}

type TalentStatus = 'learnt' | 'next' | 'locked';

/** The bubble that explains a talent and offers to learn it. It lies in the scrolled content, with its tail at the origin. */
export class TalentInfo extends Component {
  body!: Node;
  nameLb!: Label;
  descLb!: RichText;
  lockLb!: Label;
  unlockBtnNode!: Node;
  cptCost!: CptCost;

  /** The height of its upper edge in the content. */
  get top(): number {
    return this.node.y + this.body.y + this.body.height;
  }

  /** Pops up above a talent's node. */
  show(talent: Node, { proId, proValue, cost }: Described, currency: number, status: TalentStatus): void {
    const { node, body } = this;
    node.active = true;
    const property = DBManager.getProperty(proId);
    if (property) {
      const { name, desc } = property;
      this.nameLb.text = DictManager.getString(name);
      this.descLb.text = proValue > 0 ? DictManager.getFormatString(desc, proValue) : DictManager.getString(desc);
    }
    this.unlockBtnNode.active = status === 'next';
    this.cptCost.cost = [{ type: GD.ResType.Item, id: currency, count: cost }];
    this.lockLb.node.active = status !== 'next';
    this.lockLb.text = DictManager.getString(status === 'learnt' ? 'talent_has_upgrade' : 'talent_not_upgrade');

    node.worldPosition = talent.worldPosition;
    node.y += talent.height / 2;
    const furthest = REACH - body.width / 2;
    body.x = Math.max(-furthest, Math.min(node.x, furthest)) - node.x;
    arrangeNow();
    stopTweens(node);
    node.scale = 0.3;
    tween(node).to(0.1, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
  }

  hide(): void {
    const { node } = this;
    if (!node.active) return;
    stopTweens(node);
    tween(node).to(0.05, { scale: 1.2 }).to(0.1, { scale: 0 }).set({ active: false }).start();
  }
}
