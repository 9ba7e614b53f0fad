import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, type Samples } from '../../screens/samples.ts';
import { samplePurse } from '../house/sampleSetup.ts';

const { ItemId } = GD;

const workshop = (level: number, teamLevel: number, materials: number, made: number) => () => {
  samplePurse(teamLevel, [ItemId.MagicRes0, ItemId.MagicRes1, ItemId.MagicRes2], materials);
  samplePurse(teamLevel, [ItemId.Magic0, ItemId.Magic1, ItemId.Magic2], made);
  GRecord.setMagicLv(level);
  opening('ViewMagic')();
};

export default {
  ViewMagic: workshop(9, 60, 120, 2),
  'ViewMagic-empty': workshop(1, 15, 0, 0),
  'ViewMagic-max': workshop(15, 100, 99_999, 9),
} satisfies Samples;
