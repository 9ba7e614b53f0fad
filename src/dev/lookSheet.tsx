// npm run shot -- looks-0 --size 1500x2000 shows bullets and effects as strips of frames; looks-1 and looks-2 the others.
import { EFFECT_LOOKS } from '../../content/art/looks/effects.ts';
import type { Look } from '../../content/art/looks/look.ts';
import { parseBulletModel } from '../../content/art/looks/names.ts';
import { bulletModels } from '../../content/tables/kit/bulletModels.ts';
import { GMusic } from '../base/audio/GMusic.ts';
import { bulletLookOf } from '../battle/effects/effectModels.tsx';
import { lookNodes } from '../battle/effects/lookNodes.tsx';
import { AssetType, assets, instantiate, Label, type Node, Shape, tween } from '../engine/index.ts';
import type { Game } from './startGame.ts';

const CELL = 230;
/** The shares of its time at which a look is pictured. */
const MOMENTS = [0.15, 0.35, 0.6, 0.8];
const STRIPS_IN_A_ROW = 3;
const ROWS = 16;
/** Looks start so that all reach their moment this many seconds after the sheet opens. */
const FREEZE = 1.5;
const FLIGHT_SPEED = 450;

interface Strip {
  name: string;
  /** Shown in the first frame, on its way. */
  body?: Look;
  below?: Look;
  above?: Look;
}

function allStrips(): Strip[] {
  const byLook = new Map(bulletModels().map((model) => [parseBulletModel(model).look, model]));
  const bullets = [...byLook].map(([name, model]): Strip => {
    const { body, burst, ground } = bulletLookOf(model);
    return { name, body, above: burst, below: ground };
  });
  return [...bullets, ...Object.entries(EFFECT_LOOKS).map(([name, above]) => ({ name, above }))];
}

/** Adds a look to a cell in time for it to be `age` seconds old when the sheet freezes. */
function startLook(cell: Node, look: Look, age: number, zIndex: number, speed = 0): void {
  const node = instantiate(
    <node zIndex={zIndex} x={speed && 60 - speed * age}>
      {lookNodes(look)}
    </node>,
  );
  tween(cell)
    .delay(FREEZE - age)
    .call(() =>
      tween(cell.addChild(node))
        .by(age, { x: speed * age })
        .start(),
    )
    .start();
}

export async function openLookSheet(page: number, { engine, play }: Game): Promise<void> {
  GMusic.seSwitch = false;
  const bundle = await assets.loadBundle('game');
  await bundle.load('texture/effect/hit', AssetType.Frame);
  const fighter = await bundle.load('prefab/game/hero/module/pip', AssetType.Prefab);
  const width = CELL * MOMENTS.length * STRIPS_IN_A_ROW;
  const sheet = engine.scene.addChild(
    instantiate(
      <node width={width} height={CELL * ROWS} anchorX={0} anchorY={0}>
        <Shape color={0x95d561} />
      </node>,
    ),
  );
  // Like a camera, so that trails, which are drawn in the world's space, shrink too.
  const zoom = engine.visibleSize.width / width;
  sheet.lens = { a: zoom, b: 0, c: 0, d: zoom, tx: 0, ty: 0 };
  const perPage = STRIPS_IN_A_ROW * ROWS;
  for (const [index, { name, body, below, above }] of allStrips()
    .slice(page * perPage, (page + 1) * perPage)
    .entries()) {
    const seconds = Math.min(FREEZE, Math.max(below?.seconds ?? 0, above?.seconds ?? 0));
    for (const [frame, moment] of MOMENTS.entries()) {
      const x = ((index % STRIPS_IN_A_ROW) * MOMENTS.length + frame + 0.5) * CELL;
      const y = (ROWS - Math.floor(index / STRIPS_IN_A_ROW) - 0.55) * CELL;
      const cell = sheet.addChild(instantiate(<node x={x} y={y} />));
      if (frame === 0)
        cell.addChild(
          instantiate(
            <node y={-92} zIndex={2}>
              <Label text={name} size={26} color={0x2b1d40} />
            </node>,
          ),
        );
      if (body && (frame === 0 || seconds === 0)) {
        startLook(cell, body, 0.3 + moment, 1, frame % 2 ? 0 : FLIGHT_SPEED);
        continue;
      }
      cell.addChild(instantiate(<node y={-34} scale={0.85} />)).addChild(instantiate(fighter));
      if (below) startLook(cell, below, moment * seconds, -1);
      if (above) startLook(cell, above, moment * seconds, 1);
    }
  }
  await play(FREEZE);
  engine.timeScale = 0;
}
