import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { STORED_AREA_KEY } from '../../online/server/loginRecord.ts';
import { type PreloginData, ReplyCode } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { DownloadResult } from '../../record/saving/load.ts';
import { lastPlaceHere, takeSwitch } from '../../record/saving/players.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type StartTextKey, startText } from '../startText.ts';
import { type Area, fetchAreas } from './areas.ts';
import { showLowVersion } from './showLowVersion.ts';

/** What the login needs of the loading screen. */
export interface LoginScreen {
  /** Shows a message, and resolves when the player asks for another try. */
  offerRetry(message: StartTextKey): Promise<void>;
  chooseArea(areas: readonly Area[]): Promise<Area>;
  showCurServer(name: string): void;
  /** Resolves once the game's dialogs can be opened. */
  prepareDialogs(): Promise<void>;
}

const ATTEMPTS = 3;
const ONLY_AREA: Area = { id: 1 };

/** What the player is told before he chooses another area. */
const AREA_REFUSALS: Partial<Record<number, StartTextKey>> = {
  [ReplyCode.AreaFull]: 'start_area_full',
  [ReplyCode.UnknownArea]: 'start_area_closed',
};

const toast = (key: StartTextKey) => GViewTop.showPreToast(startText(key, ChannelConfig.language));

/**
 * The login part of the loading sequence: area, login, saved record. It returns false when this account or this version
 * may not play; a dialog then tells the player why. Every other failure ends in the offer of another try.
 */
export async function logIn(view: LoginScreen): Promise<boolean> {
  const area = await enterLastPlace(view);
  if (GConfig.permission < GD.Permission.Normal) {
    await view.prepareDialogs();
    GConfig.emitEvent(GD.OnMessage.BanPermission);
    return false;
  }

  for (let failure = await loadRecord(); failure; failure = await loadRecord()) await view.offerRetry(failure);
  if (GRecord.getGameVersion() > ChannelConfig.gameVer) {
    await view.prepareDialogs();
    showLowVersion(ChannelConfig.gameVer, GRecord.getGameVersion());
    return false;
  }

  TDUtils.roleLogin(String(ServerTool.uid), GRecord.getLoginDay());
  MainHeroManager.calcAllProp();
  GViewTop.instance?.startCountOnlineTime();
  if (area.name) view.showCurServer(area.name);
  return true;
}

/**
 * Logs in to the area and the save slot in which the account plays, and returns the area. What the device has noted about
 * that can only be read after a login, so it may take more than one.
 */
async function enterLastPlace(view: LoginScreen): Promise<Area> {
  const { serverArea } = ChannelConfig.config;
  const areas = JSTools.isNullStr(serverArea) ? null : await loadAreas(view, serverArea);
  const lastPlayed = await askLastPlayed(view);
  const wanted = areas ? await findArea(view, areas, lastPlayed) : ONLY_AREA;
  let area = await enter(view, areas, wanted, lastPlayed?.saveid ?? 1);
  // If the server has lost its data, only the device knows where the account has played.
  const place = lastPlayed ? undefined : lastPlaceHere(areas ?? [ONLY_AREA]);
  if (place) area = await enter(view, areas, place.area, place.slot);
  const slot = takeSwitch();
  if (slot) area = await enter(view, areas, area, slot);
  return area;
}

/** Logs in to an area, or to another one that the player chooses when that is refused. Returns the area. */
async function enter(view: LoginScreen, areas: readonly Area[] | null, wanted: Area, slot: number): Promise<Area> {
  ServerTool.saveId = slot;
  let area = wanted;
  for (let failure = await loginGame(area); failure; failure = await loginGame(area)) {
    if (areas && Object.values(AREA_REFUSALS).includes(failure)) area = await view.chooseArea(areas);
    else await view.offerRetry(failure);
  }
  return area;
}

async function loadAreas(view: LoginScreen, address: string): Promise<Area[]> {
  for (;;) {
    const areas = await fetchAreas(address, ChannelConfig.language);
    if (areas) return areas;
    await view.offerRetry('start_no_server');
  }
}

async function askLastPlayed(view: LoginScreen): Promise<PreloginData | null> {
  for (;;) {
    const [succeeded, data] = await new Promise<[boolean, PreloginData | null]>((resolve) =>
      ServerTool.prelogin((...answer) => resolve(answer)),
    );
    if (succeeded) return data;
    await view.offerRetry('start_no_server');
  }
}

/** Finds the player's area: where the account last played, a stored choice, or the player's choice now. */
async function findArea(view: LoginScreen, areas: readonly Area[], lastPlayed: PreloginData | null): Promise<Area> {
  const areaOf = (id: number) => areas.find((area) => area.id === id) ?? { id, name: String(id) };
  if (lastPlayed) return areaOf(lastPlayed.area);
  const { id = -1 } = CCTools.loadRecord<Area>(STORED_AREA_KEY) ?? {};
  if (id >= 0) {
    CCTools.removeRecord(STORED_AREA_KEY);
    return areaOf(id);
  }
  return view.chooseArea(areas);
}

/** Returns the message of its failure, or null. */
async function loginGame({ id, name = '' }: Area): Promise<StartTextKey | null> {
  ServerTool.areaId = id;
  ServerTool.areaName = name;
  for (let attempt = 1; ; attempt++) {
    const { succeeded, code } = await new Promise<{ succeeded: boolean; code?: number }>((resolve) =>
      ServerTool.login((succeeded, code) => resolve({ succeeded, code })),
    );
    if (succeeded) return null;
    const refusal = AREA_REFUSALS[code ?? 0];
    if (refusal) {
      toast(refusal);
      return refusal;
    }
    if (code !== CCD.ErrorCode.RequestFail) return code && code > 0 ? 'start_login_refused' : 'start_no_server';
    if (attempt === ATTEMPTS) return 'start_no_server';
    toast('start_login_retrying');
  }
}

/** Returns the message of its failure, or null. */
async function loadRecord(): Promise<StartTextKey | null> {
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const result = ServerTool.offline ? loadLocally() : await new Promise<DownloadResult>(GRecord.downloadSavedata);
    if (result === DownloadResult.Loaded) return null;
    if (result === DownloadResult.Unreadable) {
      toast('start_save_corrupted');
      return 'start_save_unreadable';
    }
  }
  return 'start_no_server';
}

const loadLocally = () => (GRecord.loadLocalGameRecord() ? DownloadResult.Loaded : DownloadResult.Unreadable);
