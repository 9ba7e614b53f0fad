// The rows of the developer panel. To add one, give it a line here and its title in content/texts/developer.ts.
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { BindableProperty } from '../../base/utils/BindableProperty.ts';
import { Hero } from '../../battle/heroes/Hero.ts';
import { MainUI } from '../../battle/hud/MainUI.ts';
import { game, TEST_MAP_ID } from '../../battle/running.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { BtnGM } from '../buttons/BtnGM.ts';
import { type GMOptionSpec, OptionType } from './CptGMOption.ts';
import * as channel from './channelCommands.ts';
import { withNumber, withPositive, withRow } from './entries.ts';
import * as record from './recordCommands.ts';
import { clampZoom } from './viewing.ts';

/** What commands need of the panel. */
export interface Panel {
  /**
   * Commands wrapped in `closing` call this after their own work.
   */
  close(): void;
  /** Closes the panel and opens a screen. */
  open(name: AD.CptName): void;
  /**
   * Takes a typed name, which may match no screen. ViewGM then shows a toast and stays open.
   */
  openByName(name: string): void;
  /** Travelling closes the panel. Returns false where the map cannot be changed. */
  travel(mapId: number): boolean;
  /**
   * The statistics row reads this for its first state and writes it at each switch. ViewGM answers
   * by looking for the display itself, so a panel opened later starts with the right state.
   */
  showsStatistics: boolean;
}

/** Whether a press runs the command also when the value stays the same. */
const EVERY_PRESS = true;

/**
 * Makes a row with one run button. onClickRun writes true at each press, so from the second press
 * on the value stays the same, and it is EVERY_PRESS that makes the command run again.
 */
const button = (title: string, callFunc: () => void): GMOptionSpec => ({
  title,
  optionType: OptionType.BUTTON,
  changeProperty: new BindableProperty(false, EVERY_PRESS),
  callFunc,
});

/**
 * Makes an on/off row. The caller creates the property with the state that holds now, because the
 * row colours its two buttons from it. The caller also decides there whether pressing the side
 * that already holds runs the command again.
 */
const toggle = (title: string, property: BindableProperty<boolean>, set: (isOn: boolean) => void): GMOptionSpec => ({
  title,
  optionType: OptionType.TOGGLE,
  changeProperty: property,
  callFunc: set,
});

/**
 * Makes a row with one text field. The command gets the trimmed text, which may be empty, so
 * commands that need a number are wrapped by a helper of entries.ts. EVERY_PRESS lets the same
 * text be sent twice, for example to get the same item again.
 */
const entry = (title: string, callFunc: (text: string) => void): GMOptionSpec => ({
  title,
  optionType: OptionType.LABEL,
  changeProperty: new BindableProperty('', EVERY_PRESS),
  callFunc,
});

/** A field for a number, whose placeholder is the present value. */
const setting = (title: string, property: BindableProperty<string>, set: (value: number) => void): GMOptionSpec => ({
  title,
  optionType: OptionType.LABEL,
  changeProperty: property,
  callFunc: withNumber(set),
  isPlaceholderFollowingChangePropertyValue: true,
});

const { CptName } = AD;
const { GMOpactiy, MainUIOpacity } = GD.OnMessage;

/** All rows in their order, with the values that hold now. */
export function createOptions(panel: Panel): GMOptionSpec[] {
  // Runs the command before it closes the panel, so the panel stays open if the command throws.
  const closing = (command: () => void) => () => {
    command();
    panel.close();
  };
  const showProfile = () => GViewTop.loadView(CptName.ViewUserInfo);
  // The rows appear in this order. The list is made anew for each panel, so toggles and settings
  // start from the values of that moment and do not follow later changes made elsewhere. As an
  // example of the path, typing "12" at gm_hero and pressing "OK" writes "12" to the property,
  // withRow looks up hero 12, and then either record.getHero runs with the number 12 or a toast
  // says that it was not found.
  return [
    button('gm_unlock', record.unlockAll),
    button('gm_idle_hour', record.idleForAnHour),
    button('gm_train', record.trainForSixHours),
    button('gm_scripts', record.finishScripts),
    entry('gm_item', withRow(DBManager.getCurrencyData, 'item', record.getItem)),
    entry('gm_time_item', withRow(DBManager.getTimeItemData, 'time item', record.getTimeItem)),
    entry('gm_map', withRow(DBManager.getMazeData, 'map', record.getMaps)),
    entry('gm_card', withRow(DBManager.getCardData, 'card', record.getCard)),
    // Daily packs cannot be granted; the row keeps its place.
    entry('gm_daily_pack', () => {}),
    entry('gm_hero', withRow(DBManager.getHeroData, 'hero', record.getHero)),
    entry('gm_gear', record.getGear(GD.ResType.Equip, 'eqp')),
    entry('gm_tree_gear', record.getGear(GD.ResType.TreeEquip, 'tree eqp')),
    entry('gm_relic_gear', record.getGear(GD.ResType.RemainsEquip, 'remains eqp')),
    entry('gm_hero_level', withRow(DBManager.getHeroData, 'hero', record.raiseHero)),
    entry(
      'gm_go_to_stage',
      withRow(DBManager.getRankData, 'rank', (id) => panel.travel(id)),
    ),
    entry('gm_team_level', withRow(DBManager.getLevelData, 'lv', record.setTeamLevel)),
    setting('gm_damage', new BindableProperty(String(Hero.dmgRate), EVERY_PRESS), (rate) => {
      // withNumber has already read the text, so "3" arrives as 3, and a text without a number
      // never gets here.
      Hero.dmgRate = rate;
      GViewTop.showToast(`set damage rate ${rate} success!!!`);
    }),
    toggle('gm_statistics', new BindableProperty(panel.showsStatistics), (isOn) => {
      // The setter of the panel creates or destroys the display.
      panel.showsStatistics = isOn;
    }),
    toggle('gm_invincible', new BindableProperty(Hero.isInvincible), (isOn) => {
      // Belongs to the class and not to one hero or to this panel, so the row of the next panel
      // can start from it.
      Hero.isInvincible = isOn;
    }),
    toggle('gm_hide_button', new BindableProperty(BtnGM.opacity === 0), (isOn) =>
      GConfig.emitEvent(GMOpactiy, isOn ? 0 : 255),
    ),
    entry('gm_open_stage', withRow(DBManager.getRankData, 'rank', record.openStage)),
    entry('gm_set_task', withRow(DBManager.getMainTaskData, 'task', record.setTask)),
    button('gm_next_task', record.skipTask),
    button('gm_reset_record', closing(record.resetRecord)),
    entry('gm_open_screen', (name) => panel.openByName(name)),
    button('gm_ad', channel.showAd),
    entry('gm_pass_days', withPositive(record.passDays)),
    entry('gm_load_record', withPositive(record.loadRecordOf)),
    button('gm_end_ad_free', record.endAdFreeTime),
    button('gm_reset_festival', closing(record.resetFestival)),
    entry('gm_pay', channel.pay),
    button('gm_share', channel.share),
    button('gm_test_map', () => {
      // In a maze `travel` shows its own toast and returns false. Stopping here keeps the test
      // controls from opening over a map that did not change.
      if (!panel.travel(TEST_MAP_ID)) return;
      // Loaded anew because travelling closes the panel.
      GViewTop.loadView(CptName.ViewGM);
      GViewTop.loadView(CptName.ViewTestMap);
    }),
    button('gm_exploration', () => panel.open(CptName.ViewExploration)),
    button('gm_invite', () => panel.open(CptName.ViewInvite)),
    button('gm_profile', showProfile),
    button('gm_profile', showProfile),
    button('gm_monsters', () => GViewTop.loadView(CptName.ViewMonstersTest)),
    toggle('gm_hide_display', new BindableProperty(MainUI.opacity === 0, EVERY_PRESS), (isOn) =>
      GConfig.emitEvent(MainUIOpacity, isOn ? 0 : 255),
    ),
    setting('gm_zoom', new BindableProperty(String(game.cameraRatioTo)), (zoom) => game.cameraZoom(clampZoom(zoom), 0)),
    setting('gm_speed', new BindableProperty(String(GConfig.gameSpeed)), (speed) => {
      // Keeps the speed from going below 0: "-2" gives 0 and "3" gives 3. Since withNumber reads
      // whole numbers, "0.5" gives 0 too.
      GConfig.gameSpeed = Math.max(speed, 0);
    }),
    {
      title: 'gm_set_item',
      optionType: OptionType.DOUBLE_LABEL,
      placeholders: ['count', 'id'],
      changeProperty: new BindableProperty({ label1: '', label2: '' }, EVERY_PRESS),
      // The fields ask for the count first and the id second, while setItemCount takes the id
      // first, hence the swap. Typing 50 and 7 calls setItemCount(7, 50). Number reads an empty
      // field as 0 and keeps fractions, unlike the helpers in entries.ts.
      callFunc: ({ label1, label2 }) => record.setItemCount(Number(label2), Number(label1)),
    },
    button('gm_reset_compensation', () => GRecord.setRewardAdjust(0)),
  ];
}
