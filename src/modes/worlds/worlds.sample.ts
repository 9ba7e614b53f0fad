import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { inTown } from '../common/inTown.ts';

const inWorld = (world: number) => () => {
  // Before the screen is made, since it begins with the player's world.
  pretend(GRecord, {
    getWorld: () => world,
    setWorld() {},
    getDiffMax: (each = world) => (each <= world ? 2 : 0),
    getDifficulty: () => 1,
    isExpediteUnlocked: (each) => each < 3,
  });
  opening('ViewWorldLevel')();
};

export default inTown({
  ViewWorldLevel: inWorld(1),
  'ViewWorldLevel-first': opening('ViewWorldLevel'),
  'ViewWorldLevel-late': inWorld(8),
});
