import { Button, Component, instantiate, Label, type Node, tween } from '../../engine/index.ts';
import type { Area } from './areas.ts';

/** The height of an entry with its gap, and how many are seen without scrolling. */
const ROW = 112;
const MAX_ROWS = 5.5;

/** Lets the player choose a server area. */
export class ServerAreaPanel extends Component {
  /** The parent of the entries; its first child is the template. */
  ndServers!: Node;
  /** The window in which they scroll. */
  ndWindow!: Node;

  private areas: readonly Area[] = [];
  private onChosen: ((area: Area) => void) | null = null;

  /** Shows the panel until the player has chosen. */
  choose(areas: readonly Area[]): Promise<Area> {
    this.areas = areas;
    const [template] = this.ndServers.children;
    for (const [index, area] of areas.entries()) {
      this.fill(this.ndServers.children[index] ?? this.ndServers.addChild(instantiate(template)), area, index);
    }
    this.ndWindow.height = ROW * Math.min(areas.length, MAX_ROWS);
    this.ndServers.y = this.ndWindow.height / 2;
    this.node.active = true;
    this.node.scale = 0;
    tween(this.node).to(0.3, { scale: 1 }, 'backOut').start();
    return new Promise((resolve) => {
      this.onChosen = resolve;
    });
  }

  private fill(entry: Node, { name = '', tag }: Area, index: number): void {
    const label = entry.child('lb_name')?.getComponent(Label);
    if (label) label.text = name;
    for (const [position, marker] of (entry.child('tags')?.children ?? []).entries()) marker.active = position === tag;
    const button = entry.getComponent(Button);
    const data = String(index);
    if (button) button.handlers = [{ target: this.node, component: ServerAreaPanel, method: 'onClickServer', data }];
  }

  onClickServer(_button: Button, index: string): void {
    this.node.active = false;
    this.onChosen?.(this.areas[Number(index)]);
  }
}
