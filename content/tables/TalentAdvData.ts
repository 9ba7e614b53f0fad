import { GD } from '../../src/base/define/GD.ts';
import { DreamEffect, expeditionPlaces, expeditionYield, glowLimit } from './kit/dreamTree.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { FuncId } = GD;
/** What opens worlds 1 to 10. */
const WORLDS = [
  ...[FuncId.World2, FuncId.World3, FuncId.World4, FuncId.World5, FuncId.World6],
  ...[FuncId.World7, FuncId.World8, FuncId.World9, FuncId.World10, FuncId.World11],
];
const worlds = range(1, 10);

/** Nodes 0 to 9 open the expeditions; then come the four nodes around each of them, and six that help everywhere. */
export default table('TalentAdvData', (row) => {
  for (const world of worlds) {
    const effect =
      world === 1
        ? { proId: DreamEffect.OpenExpeditions, proValue: 0 }
        : { proId: expeditionYield(world), proValue: 5 };
    row({ id: world - 1, ...effect, cost: 20 + 10 * world, fun: WORLDS[world - 1] });
  }
  for (const world of worlds) {
    const nodes = [
      { proId: expeditionPlaces(world), proValue: 1, cost: 15 + 8 * world },
      { proId: expeditionPlaces(world), proValue: 1, cost: 30 + 12 * world },
      { proId: expeditionYield(world), proValue: 15, cost: 20 + 8 * world },
      { proId: glowLimit(world), proValue: 20, cost: 20 + 8 * world },
    ];
    for (const [index, node] of nodes.entries()) row({ id: 6 + 4 * world + index, ...node, fun: WORLDS[world - 1] });
  }
  const everywhere = [
    { proId: DreamEffect.HarvestChance, proValue: 5 },
    { proId: DreamEffect.HarvestChance2, proValue: 5 },
    { proId: DreamEffect.WoodDamage, proValue: 50 },
    { proId: DreamEffect.OreDamage, proValue: 50 },
    { proId: DreamEffect.Preset, proValue: 1 },
    { proId: DreamEffect.Preset2, proValue: 1 },
  ];
  for (const [index, node] of everywhere.entries()) row({ id: 50 + index, ...node, cost: 60, fun: FuncId.Expedite });
});
