import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResPathData } from '../../base/tables/items.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import type { Label, Node, RichText } from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';

const { CptName } = AD;
const { Rare, ResType } = GD;

/** Sources of heroes are listed for rainbow ones (1) and for all others (0). */
const heroKind = (id: number): number => (DBManager.getHeroData(id)?.rare === Rare.Rainbow ? 1 : 0);

/** Lists the sources of an item, or of the pieces of a hero or a weapon. */
export class ViewResSupply extends GameScreen {
  ndRes!: Node;
  lbName!: Label;
  rtDesc!: RichText;
  ndPath!: Node;
  dbPath: ResPathData | null = null;

  initViewResSupply(type: GD.ResType, id: number): void {
    this.dbPath = this.getDb(type, id);
    if (!this.dbPath) {
      CCTools.error('initViewResSupply error!!!!', type, id);
      this.node.destroy();
      return;
    }
    const box = VeskAssetManager.getAndCreateCpt(CptName.CptResBox, this.ndRes);
    box?.initResByParam(type, id, 1);
    box?.hideCount();
    for (const source of this.dbPath.path) {
      VeskAssetManager.getAndCreateCpt(CptName.CptResPath, this.ndPath)?.initCptResPath(source);
    }
    this.describe(type, id);
  }

  /** The sources of a resource. The last matching row wins. */
  getDb(type: GD.ResType, id: number): ResPathData | null {
    const wanted = type === ResType.Hero ? heroKind(id) : id;
    const isListed = type === ResType.Item || type === ResType.Hero;
    const rows = [...(DbHelper.getDbResPath()?.values() ?? [])];
    return rows.findLast((row) => row.resType === type && (!isListed || row.resId.includes(wanted))) ?? null;
  }

  private describe(type: GD.ResType, id: number): void {
    const item = type === ResType.Item ? DBManager.getCurrencyData(id) : null;
    const hero = type === ResType.Hero ? DBManager.getHeroData(id) : null;
    const weapon = type === ResType.ExWeapon ? DBManager.getExclusiveWeaponData(id) : null;
    const owner = hero ?? weapon;
    if (item) {
      this.lbName.text = DictManager.getString(item.name);
      this.rtDesc.text = DictManager.getString(item.desc);
    } else if (owner) {
      this.lbName.text = DictManager.getFormatString('lb_hero_part', DictManager.getString(owner.name));
      this.rtDesc.text = DictManager.getString(hero ? 'lb_hero_part_use' : 'lb_weapon_part_use');
    }
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewResSupply: ViewResSupply;
  }
}
