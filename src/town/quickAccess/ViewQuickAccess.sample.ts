import { ObjectId } from '../../battle/objects/ids.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const town = (lastBuilt: number, worldsCleared: number) => () => {
  pretend(GRecord, {
    isIaOpen: (object) => Number(object <= lastBuilt),
    getDiffMax: (world = 0) => Number(world < worldsCleared),
  });
  opening('ViewQuickAccess')();
};

export default {
  ViewQuickAccess: town(ObjectId.Tree, 1),
  'ViewQuickAccess-empty': town(0, 0),
  'ViewQuickAccess-max': town(ObjectId.Dispatch, 11),
} satisfies Samples;
