import { AD } from '../../base/define/AD.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { ExWeaponEntry } from '../../record/shapes.ts';
import { opening, type Samples } from '../../screens/samples.ts';

const { ViewExclusiveWeapon, ViewExWeaponInfo } = AD.CptName;

const withWeapon = (name: typeof ViewExclusiveWeapon | typeof ViewExWeaponInfo, weapon: ExWeaponEntry) =>
  opening(name, (view) => {
    GRecord.gameRecord.exWeapon = [[...weapon]];
    view.initView(weapon[0]);
  });

export default {
  ViewExclusiveWeapon: withWeapon(ViewExclusiveWeapon, [80, 64, 39, 1, 9, 6, 10, 8, 6]),
  'ViewExclusiveWeapon-new': withWeapon(ViewExclusiveWeapon, [60, 0, 0, 0, 0, 0, 0, 0, 0]),
  'ViewExclusiveWeapon-top': withWeapon(ViewExclusiveWeapon, [90, 1250, 50, 1, 10, 10, 10, 10, 10]),
  'ViewExclusiveWeapon-skill': opening(ViewExclusiveWeapon, (view) => {
    view.initView(80);
    view.onClickSkill(null, '1');
  }),
  ViewExWeaponInfo: withWeapon(ViewExWeaponInfo, [80, 64, 39, 1, 9, 6, 10, 8, 6]),
  'ViewExWeaponInfo-new': withWeapon(ViewExWeaponInfo, [60, 0, 0, 0, 0, 0, 0, 0, 0]),
  'ViewExWeaponInfo-top': withWeapon(ViewExWeaponInfo, [90, 1250, 50, 1, 10, 10, 10, 10, 10]),
} satisfies Samples;
