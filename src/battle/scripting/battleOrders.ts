import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { ScriptStatus } from '../../scripts/VeskScriptDefine.ts';
import { game } from '../running.ts';
import { enemyOf, heroOf, objectOf } from './actors.ts';
import { SuspendTag } from './GScriptDefine.ts';
import type { OrderHandlers } from './orderHandlers.ts';

/** The tutorial also runs outside the game scene. */
const currentMap = () => game?.curMap;

/** Orders for the hero, enemy or object on the runner's node, and for the map. Without it they do nothing. */
export const battleOrders = {
  hero_setAction: ({ event }, clip, loop) => heroOf(event)?.parseOrder_setAction(clip, loop),
  hero_attack: ({ event }) => heroOf(event)?.parseOrder_attack(),
  hero_attackForce: ({ event }, force) => heroOf(event)?.parseOrder_attack(force),
  hero_attackOver({ event }) {
    event.setStatus(ScriptStatus.End);
    heroOf(event)?.parseOrder_attackOver();
  },
  hero_addEffect: ({ event }, ...values) => heroOf(event)?.parseOrder_addEffect(...values),
  hero_setStatic: ({ event }, isStatic) => heroOf(event)?.parseOrder_setStatic(isStatic),
  hero_rush: ({ event }, ...values) => heroOf(event)?.parseOrder_rush(...values),
  hero_shadow: ({ event }, seconds) => heroOf(event)?.parseOrder_showShadow(seconds),
  hero_hide: ({ event }, seconds) => heroOf(event)?.parseOrder_hide(seconds),

  emy_setAction: ({ event }, ...values) => enemyOf(event)?.parseOrder_setAction(...values),
  emy_attack: ({ event }) => enemyOf(event)?.parseOrder_attack(),
  emy_attackOver({ event }) {
    event.setStatus(ScriptStatus.End);
    enemyOf(event)?.parseOrder_attackOver();
  },
  emy_destroy: ({ event }) => enemyOf(event)?.parseOrder_destroy(),
  emy_showAreaCircle: ({ event }, ...values) => enemyOf(event)?.parseOrder_showAreaCircle(...values),
  emy_showAreaRect: ({ event }, ...values) => enemyOf(event)?.parseOrder_showAreaRect(...values),
  emy_showAreaRectH: ({ event }, ...values) => enemyOf(event)?.parseOrder_showAreaRect2(...values),
  emy_addEffect: ({ event }, ...values) => enemyOf(event)?.parseOrder_addEffect(...values),
  emy_rush: ({ event }, ...values) => enemyOf(event)?.parseOrder_rush(...values),
  emy_rushToAim: ({ event }, seconds) => enemyOf(event)?.parseOrder_rushToAim(seconds),
  emy_hide: ({ event }, seconds) => enemyOf(event)?.parseOrder_hide(seconds),

  ia_setAction: ({ event }, ...values) => objectOf(event)?.parseOrder_setAction(...values),
  ia_interactOver: ({ event }) => objectOf(event)?.parseOrder_interactOver(),
  ia_cameraFocus: ({ event }, on) => objectOf(event)?.parseOrder_cameraFocus(on),
  ia_addEffect: ({ event }, ...values) => objectOf(event)?.parseOrder_addEffect(...values),

  teach_tempHero: (_, ...values) => currentMap()?.parseOrder_tempHero(...values),
  rank_waveStart: (_, countdown) => currentMap()?.parseOrder_waveStart(countdown),
  rank_createEnemy: (_, ...values) => currentMap()?.parseOrder_createEnemy(...values),
  rank_clear({ event }) {
    if (currentMap()) VeskScript.startSuspend(event, SuspendTag.RankClear);
  },
  camera_move: (_, ...values) => currentMap()?.parseOrder_cameraMove(...values),
  obstacle_show(_, name, visible) {
    const obstacle = currentMap()?.getObstacle(name);
    if (obstacle) obstacle.active = visible;
  },
  stage_effect: (_, name, x, y) => GConfig.emitEvent(GD.OnMessage.AddGameEffect, name, { x, y }),
} satisfies Partial<OrderHandlers>;
