import { GD } from '../../base/define/GD.ts';
import { opening, type Samples } from '../../screens/samples.ts';
import { samplePurse } from '../house/sampleSetup.ts';
import { BUILDINGS } from './buildings.ts';

const { ItemId, View } = GD;

const building = (view: GD.View, level: number, teamLevel: number) => () => {
  samplePurse(teamLevel, [ItemId.Meat, ItemId.Wood, ItemId.Crystal], 280);
  BUILDINGS[view]?.setLevel(level);
  opening('ViewBuildLevelUp', (opened) => opened.initViewBuildLevelUp(view))();
};

export default {
  ViewBuildLevelUp: building(View.Warehouse, 3, 32),
  'ViewBuildLevelUp-wood': building(View.Afk0, 3, 32),
  'ViewBuildLevelUp-early': building(View.Afk1, 2, 12),
  'ViewBuildLevelUp-max': building(View.Afk2, 15, 100),
} satisfies Samples;
