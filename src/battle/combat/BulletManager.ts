import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { error } from '../../base/utils/log.ts';
import { AssetType, instantiate, isValid, type Prefab, resetOnRestart } from '../../engine/index.ts';
import { EffectManager } from '../effects/EffectManager.ts';
import type { Role } from '../fighters/Role.ts';
import { game } from '../running.ts';
import type { Bullet } from './Bullet.ts';
import { patchedBulletIds } from './volley.ts';

/** Loads a bullet's or an effect's prefab. A failure is logged, and the next use tries again. */
const loadEffect = (name: string): Promise<unknown> =>
  new Promise((resolve) => {
    if (name === 'null') resolve(null);
    else CCTools.loadRes(AD.BundleName.Game, AD.Path.PrefabBullet + name, AssetType.Prefab, resolve, resolve);
  });

/** Creates bullets and keeps the list of those in flight. */
export class BulletManager {
  static bullets: Bullet[] = [];
  /** Multiplies the damage of the heroes' side. The developer panel sets it through `Hero.dmgRate`. */
  static heroDamageRate = 1;
  /** Counts the calls of `clear`, so that a bullet that was still loading does not appear on the next map. */
  private static generation = 0;

  /**
   * Puts a bullet of `owner` on the map and has `launch` place it: inside this call if its prefab is loaded, else after
   * the load, unless the map has changed or the owner has fallen by then.
   */
  static addBullet(id: number, owner: Role | null, launch: (bullet: Bullet) => void): void {
    const row = BulletManager.rowOf(id);
    if (!row) return;
    const { generation } = BulletManager;
    let waited = false;
    const create = (prefab: Prefab) => {
      if (waited && !(generation === BulletManager.generation && isValid(owner) && owner.isAlive())) return;
      const node = instantiate(prefab);
      const bullet = node.getComponent<Bullet>('Bullet');
      if (!bullet) throw new Error(`Prefab "${prefab.path}" has no component Bullet`);
      BulletManager.bullets.push(bullet);
      bullet.init(id);
      bullet.role = owner;
      EffectManager.stripTrails(node);
      launch(bullet);
      if (row.dl === 1) game.curMap.addShadow(node);
      else game.curMap.addBullet(node);
    };
    CCTools.loadRes(AD.BundleName.Game, AD.Path.PrefabBullet + row.model, AssetType.Prefab, create);
    waited = true;
  }

  /** The design row of a bullet; a missing one is logged. */
  static rowOf(id: number) {
    const row = DBManager.getBulletData(id);
    if (!row) error(`can not find bullet data ${id}`);
    return row;
  }

  /** Loads a bullet with its hit effect and its whole chain of sub-bullets. */
  static async loadBullet(id: number): Promise<void> {
    const row = DBManager.getBulletData(id);
    if (!row) return;
    await Promise.all([loadEffect(row.model), loadEffect(row.hitEff), BulletManager.loadBullet(row.subId)]);
  }

  /** Loads all bullets of a skill, of its patch and of the skill that is fired along with it. */
  static async loadSkill(skillId: number, patchId = -1): Promise<void> {
    const skill = DBManager.getSkillData(skillId);
    if (!skill) return;
    const patch = DBManager.getSkillData(patchId);
    const ids = skill.sId >= 0 ? [] : patchedBulletIds(skill, patch);
    const extraSkill = patch && patch.exSkill !== -2 ? patch.exSkill : skill.exSkill;
    await Promise.all([...ids.map(BulletManager.loadBullet), BulletManager.loadSkill(extraSkill)]);
  }

  static removeBullet(bullet: Bullet): void {
    const index = BulletManager.bullets.indexOf(bullet);
    if (index >= 0) BulletManager.bullets.splice(index, 1);
  }

  static clearByRole(role: Role): void {
    for (const bullet of BulletManager.bullets) if (bullet.role === role) bullet.node.destroy();
  }

  static clear(): void {
    for (const bullet of BulletManager.bullets) bullet.node.destroy();
    BulletManager.bullets = [];
    BulletManager.generation++;
  }

  static {
    resetOnRestart(this);
  }
}
