import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import type { GameRecord } from '../../record/GameRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import type { ViewPub } from './ViewPub.ts';

const { ItemId, ResType } = GD;

const soon = (): number => ServerTool.timestamp + 1_458_000;

/** Opens a hero pub on the same guests in both pools. */
const pub = (isUp: boolean, fields: Partial<GameRecord> = {}, then?: (view: ViewPub) => void) =>
  opening('ViewPub', (view) => {
    const guests = (): GameRecord['pubHero'] => [
      [30, 8, 0],
      [220, 5, 1],
      [70, 6, 0],
    ];
    pretend(gameRecord, { pubHero: guests(), pubUpHero: guests(), pubTime: soon(), pubUpTime: soon(), ...fields });
    view.initView(isUp);
    then?.(view);
  });

const weaponPub = (stones: number, showsRates = false) =>
  opening('ViewPubWeapon', (view) => {
    const [weapon] = DbHelper.getConstArray('PUB_UP_WEAPON');
    const pubWeapon: GameRecord['pubWeapon'] = [
      [ResType.Item, ItemId.ExWeaponStone1, stones, 0],
      [ResType.ExWeapon, weapon, 5, 3],
      [ResType.Item, ItemId.ExWeaponLuck, 3, 1],
    ];
    pretend(gameRecord, { pubWeapon, pubWTime: soon(), pubWCount: 4 });
    view.initView();
    if (showsRates) view.onClickShowPbRate();
  });

export default {
  ViewPub: pub(false, { pubTotalCount: 20, pubCount: 6 }),
  'ViewPub-novice': pub(false),
  'ViewPub-last': pub(
    false,
    {
      pubHero: [
        [30, 0, 0],
        [220, 0, 1],
        [60, 4, 0],
      ],
    },
    (view) => view.onClickPbInfo(),
  ),
  'ViewPub-featured': () => {
    pretend(ServerTool, { checkDateTag: () => true });
    pub(true, { pubUpTimes: 3, pubUpCount: 10, pubUpBonus: GD.Rare.Orange })();
  },
  'ViewPub-rates': pub(false, {}, (view) => view.onClickShowPbRate()),
  'ViewPub-recruit': pub(false, { pubTotalCount: 20 }, (view) => view.onClickRecruit(null, '0')),
  ViewPubWeapon: weaponPub(12),
  'ViewPubWeapon-two': weaponPub(0),
  'ViewPubWeapon-rates': weaponPub(12, true),
  ViewRefreshPub: opening('ViewRefreshPub', (view) => {
    pretend(gameRecord, { pubAdCount: 3 });
    view.initView(false, false);
  }),
  'ViewRefreshPub-spent': opening('ViewRefreshPub', (view) => {
    pretend(gameRecord, { pubWAdCount: 0 });
    view.initView(false, true);
  }),
} satisfies Samples;
