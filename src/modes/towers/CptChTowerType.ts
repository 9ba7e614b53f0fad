import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { WHITE } from '../../screens/kit/style.ts';
import { isTowerOpenToday, nextTowerFloor } from '../common/towerFloors.ts';
import { showTowerCamp } from './floors.ts';

/** A closed tower and its sky lie in the dark. */
const NIGHT_TINT = 0x6a5f9a;

/** A tower's card in the choice of towers. */
export class CptChTowerType extends Component {
  scene!: Node;
  picture!: Sprite;
  camp!: Sprite;
  title!: Label;
  floor!: Label;
  days!: Label;
  lock!: Node;

  onPick: (floorId: number) => void = () => {};
  private floorId = 0;

  initChTowerData(id: number): void {
    const tower = DBManager.getChTowerTypeData(DBManager.getChTowerData(id)?.type ?? -1);
    if (!tower) return;
    const isOpen = isTowerOpenToday(tower.id);
    const next = nextTowerFloor(tower.id);
    this.floorId = id;
    this.node.name = `tower${tower.id}`;
    showTowerCamp(this.camp, tower);
    this.title.text = DictManager.getString(tower.name);
    VeskAssetManager.setSpriteFrameR(this.picture, AD.Path.Challenge + tower.img);
    this.scene.tint = isOpen ? WHITE : NIGHT_TINT;
    this.lock.active = !isOpen;
    this.floor.text = next
      ? DictManager.getFormatString('lb_ch_floor_to', next.floor)
      : DictManager.getString('lb_ch_tower_top');
    this.days.text = DictManager.getString(tower.dayStr);
  }

  onClick(): void {
    if (this.lock.active) GViewTop.showDictToast('toast_not_open_today');
    else this.onPick(this.floorId);
  }
}
