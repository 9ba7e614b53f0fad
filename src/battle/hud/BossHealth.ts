import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, type Label, type Node, type ProgressBar } from '../../engine/index.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { distance } from '../fighters/geometry.ts';
import { game, heroMgr, isBattleRunning } from '../running.ts';

/** A boss that is this near to the leader is on the screen, or about to be. */
const NEAR = 620;

/** A maze has no function buttons, so the plate moves up to the middle of their row. */
const IN_MAZE = { x: -162, y: 222 };

const isNearBoss = (enemy: Enemy): boolean =>
  enemy.isBoss && enemy.mapId === game.curMap.id && enemy.isAlive() && distance(enemy.node, heroMgr.node) < NEAR;

/** The name and health of the boss that the team faces. Boss and guard runs have displays of their own in its place. */
export class BossHealth extends Component {
  plate!: Node;
  nameLabel!: Label;
  bar!: ProgressBar;

  protected override update(): void {
    const hasOwnDisplay = game.curChallenge === GD.ChallengeType.Boss || game.curChallenge === GD.ChallengeType.Guard;
    const boss = isBattleRunning() && !hasOwnDisplay ? EnemyManager.enemys.find(isNearBoss) : undefined;
    this.plate.active = boss !== undefined;
    if (!boss) return;
    this.plate.position = game.isMaze ? IN_MAZE : { x: 0, y: 0 };
    this.nameLabel.text = DictManager.getString(boss.dbMdData.name);
    this.bar.progress = boss.hp / boss.hpMax;
  }
}
