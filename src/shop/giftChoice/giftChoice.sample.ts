import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { opening, type Samples } from '../../screens/samples.ts';

const { CptName } = AD;

const box = (index: number, canUse: boolean) =>
  opening(CptName.ViewOptionalGift, (view) => {
    const boxes = rowsOf('CurrencyData').filter(({ gift }) => gift.length > 0);
    view.initViewOptionalGift(boxes[index], canUse);
  });

const basket = (canUse: boolean) =>
  opening(CptName.ViewDailyOptional, (view) => {
    const [{ id, field }] = rowsOf('CurrencyData').filter((item) => item.field.length > 0);
    view.initView(id, field, canUse);
  });

export default {
  ViewOptionalGift: box(1, true),
  'ViewOptionalGift-preview': box(2, false),
  ViewDailyOptional: basket(true),
  'ViewDailyOptional-preview': basket(false),
  ViewDailyOptionalConfirm: opening(CptName.ViewDailyOptionalConfirm, (view) => {
    const picks = [0, 1, 2].flatMap((id) => DBManager.getDailyFieldData(id)?.rewardArray[0] ?? []);
    view.initView(picks, () => {});
  }),
} satisfies Samples;
