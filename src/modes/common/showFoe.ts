import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { addHeroModel } from '../../battle/enemies/EnemyLook.ts';
import { EnemyType } from '../../battle/enemies/rules.ts';
import { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { Node } from '../../engine/index.ts';

/** Loads a prefab for a new child of `parent`. Nothing is shown if that child is gone by then. */
function addWhenLoaded(parent: Node, path: string, show: (holder: Node, loaded: Node) => void): Node {
  const holder = parent.addChild(new Node('foe'));
  VeskAssetManager.loadAndCreatePf(path, null, (loaded) => {
    if (holder.isValid) show(holder, loaded);
    loaded.destroy();
  });
  return holder;
}

/** Adds the idling figure of an enemy model, facing left, without its body and behaviour. */
export const addFoeModel = (parent: Node, model: string): Node =>
  addWhenLoaded(parent, AD.Path.PrefabEnemy + model, (holder, enemy) => {
    const figure = enemy.child('drawNode');
    if (figure) holder.addChild(figure);
  });

/** Adds the figure of an enemy as it looks in a fight. Null for an empty place of a maze. */
export function addFoe(parent: Node, enemyId: number): Node | null {
  const row = enemyId < 0 ? null : DBManager.getEnemyModuleData(enemyId);
  if (!row) return null;
  if (row.type !== EnemyType.Hero) return addFoeModel(parent, row.model);
  return addWhenLoaded(parent, AD.Path.PrefabHeroModule + row.model, (holder) => {
    addHeroModel(holder, row);
    holder.getComponentInChildren(RoleAnim)?.play(GD.RoleAnimName.Idle, true);
  });
}
