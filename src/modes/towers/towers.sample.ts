import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { atLevel } from '../common/atLevel.ts';
import { inTown } from '../common/inTown.ts';
import { entryFloor } from './floors.ts';

const floors = (tower: number, cleared: number) =>
  opening('ViewChTower', (view) => {
    pretend(GRecord, { getChTowerLv: () => cleared });
    view.initChTower(entryFloor(tower));
  });

export default inTown({
  ViewChTowerType: atLevel(30, opening('ViewChTowerType')),
  ViewChTower: floors(0, 0),
  'ViewChTower-camp': floors(1, 18),
  'ViewChTower-top': floors(3, 40),
});
