import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { PROJECT } from '../../base/settings/project.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error } from '../../base/utils/log.ts';
import { GScriptParser } from '../../battle/scripting/GScriptParser.ts';
import {
  AssetType,
  assets,
  type Bundle,
  engine,
  instantiate,
  Label,
  type Node,
  type Prefab,
  type ProgressBar,
  physics,
  reportError,
  TextComponent,
} from '../../engine/index.ts';
import { submitMissedResults } from '../../modes/common/rankedResults.ts';
import { loadChannelAdapter } from '../../online/channel/adapters.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { channelSettings } from '../../online/channel/channelSettings.ts';
import { hostObject, type Pelkit } from '../../online/channel/miniGame/runtime.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { loadLanguageFonts } from '../../screens/language/loadFonts.ts';
import { TOAST } from '../../screens/top/ViewToasts.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { wire } from '../../wiring.ts';
import { endFirstRun } from '../firstRun.ts';
import { StartLabel, type StartTextKey, startText } from '../startText.ts';
import type { Area } from './areas.ts';
import { type LoginScreen, logIn } from './logIn.ts';
import { followPageLife } from './pageLife.ts';
import { advanceProgress } from './progress.ts';
import { reportLaunched, reportStep } from './reports.ts';
import type { ServerAreaPanel } from './ServerAreaPanel.ts';
import { showLowVersion } from './showLowVersion.ts';

const { BundleName } = AD;
const { ChannelId } = CCD;
const { PlatformType } = CD;

/** The last step keeps the text of the one before it. */
const STEP_TEXTS: readonly StartTextKey[] = [
  'start_info_0',
  'start_info_1',
  'start_info_2',
  'start_info_3',
  'start_info_4',
  'start_info_5',
  'start_info_6',
  'start_info_6',
];

/** Milliseconds. */
const BUNDLE_TIMEOUT = 60_000;
/** Milliseconds before each new attempt at a download. After the last the player is asked. */
const PAUSES = [500, 1000, 2000, 4000];
/** Seconds for which a tip shows. */
const TIP_TIME = 6;

/** The start of the game: tables, login and record, assets, scripts and the version check, then the game scene. */
export class Loading extends GameComponent implements LoginScreen {
  /** The UI root, which outlives this scene. */
  pfRoot!: Prefab;
  /** Tip, text and bar; hidden while the player is asked something. */
  ndLoading!: Node;
  label!: Label;
  lbTip!: Label;
  progressBar!: ProgressBar;
  areaPanel!: ServerAreaPanel;
  ndCurServer!: Node;
  ndRetry!: Node;
  lbRetry!: Label;
  /** Age rating and customer service, which only the Pelvar build has. */
  ndNotices!: Node;
  /** The link to the official filing of the game. */
  ndFiling!: Node;
  ndPanelAgeTips!: Node;

  private step = 0;
  private m_iProgress = 0;
  /** Login and downloads run side by side, so more than one of them may wait for the retry button. */
  private readonly waitingForRetry: (() => void)[] = [];

  protected override onLoad(): void {
    wire();
    physics().setGroups(PROJECT.groups, PROJECT.collisions);
  }

  protected override start(): void {
    const { channel } = channelSettings;
    const root = instantiate(this.pfRoot).getComponent(GViewTop)!;
    root.m_iChannel = channel;
    this.node.addChild(root.node);
    this.ndNotices.active = channel === ChannelId.Pelvar || channel === ChannelId.PelvarTest;
    if (channel === ChannelId.Tap && FirstScene.firstScene === 0) root.lbDebug.text = 'first scene error!!!';
    this.run().catch(async (failure) => {
      reportError(failure);
      await this.offerRetry('start_not_loaded');
      engine.platform.page.reload();
    });
  }

  protected override update(seconds: number): void {
    this.m_iProgress = advanceProgress(this.m_iProgress, this.step, seconds);
    this.label.text = `${startText(STEP_TEXTS[this.step], ChannelConfig.language)}${this.m_iProgress.toFixed(1)}%`;
    this.progressBar.progress = this.m_iProgress / 100;
  }

  // --- the sequence

  private async run(): Promise<void> {
    this.beginStep(0);
    const data = await this.loadDatabase();

    this.beginStep(1);
    const login = logIn(this);
    this.beginStep(2);
    const [mayPlay] = await Promise.all([login, this.loadGameBundle(data)]);
    if (!mayPlay) return;

    this.beginStep(3);
    await this.download(loadSounds);
    if (ChannelConfig.channel === ChannelId.WeChat) resumeMusicOnReturn();

    this.beginStep(4);
    await this.loadScripts(data);

    this.beginStep(5);
    if (!(await this.checkVersion())) return;

    this.beginStep(6);
    await Promise.all([this.download(loadGameScene), loadLanguageFonts()]);

    this.beginStep(7);
    GViewTop.changeScene(AD.SceneName.Game, onGameLaunched);
  }

  private beginStep(step: number): void {
    this.step = step;
    reportStep(step);
  }

  private async loadDatabase(): Promise<Bundle> {
    GRecord.loadSettingRecord();
    this.followLanguage();
    const data = await this.download(async () => {
      const bundle = await assets.loadBundle(BundleName.Data);
      await VeskAssetManager.loadDataBase();
      await loadChannelAdapter();
      return bundle;
    });
    GConfig.onEvent(GD.OnMessage.LanguageChange, loadLanguageFonts);
    this.subscribe(GD.OnMessage.LanguageChange, this.followLanguage);
    GViewTop.instance?.initAfterLoadDatabase();
    this.ndFiling.active = channelSettings.filingSite !== '' && ChannelConfig.canOpenUrl;
    this.showTip();
    this.schedule(this.showTip, TIP_TIME);
    return data;
  }

  /** Also starts the downloads that later steps wait for. */
  private async loadGameBundle(data: Bundle): Promise<void> {
    await this.download(() => assets.loadBundle(BundleName.Game, BUNDLE_TIMEOUT));
    const views = [AD.CptName.ViewItemInfo, AD.CptName.ViewChangeMap].map(loadView);
    Promise.all([data.preloadDir('', AssetType.Json), loadSounds(), loadGameScene(), ...views]).catch(error);
  }

  private async loadScripts(data: Bundle): Promise<void> {
    await Promise.all([
      this.download(() => loadView(AD.CptName.ViewItemInfo)),
      this.download(() => VeskScript.loadScriptSystem(data, '')),
    ]);
    GViewTop.loadView(AD.CptName.ViewItemInfo, GViewTop.instance?.topGameUI);
    GScriptParser.instance.initGMCScriptParser();
    GViewTop.instance?.addTeachScript();
  }

  /** Returns false when the channel demands a newer version; only TapTap and Hykb can. */
  private async checkVersion(): Promise<boolean> {
    const isAdmitted = await ChannelConfig.initChMode();
    const { platform, chMode, gameVer } = ChannelConfig;
    if (platform === PlatformType.WeChat) {
      ChannelConfig.setShareObject({ title: chMode.shareStr, imageUrl: chMode.shareImg, imageUrlId: chMode.shareId });
    }
    if (isAdmitted || (platform !== PlatformType.TapTap && platform !== PlatformType.Hykb)) return true;
    await this.prepareDialogs();
    showLowVersion(gameVer, chMode.gv);
    return false;
  }

  /** Repeats a download until it succeeds: by itself with growing pauses, then whenever the player asks. */
  private async download<T>(attempt: () => Promise<T>): Promise<T> {
    const { platform } = engine;
    for (let failures = 0; ; failures++) {
      try {
        return await attempt();
      } catch (failure) {
        error(failure);
      }
      if (failures < PAUSES.length) await new Promise<void>((resolve) => platform.setTimer(resolve, PAUSES[failures]));
      else await this.offerRetry('start_not_loaded');
    }
  }

  // --- what the player sees

  private followLanguage(): void {
    const parts = this.node.children.filter((child) => child !== GViewTop.instance?.node);
    for (const text of parts.flatMap((part) => part.getComponentsInChildren(TextComponent))) {
      const slot = text.font?.path.endsWith('title') ? GD.Font.Title : GD.Font.Normal;
      text.font = VeskAssetManager.getFont(slot) ?? text.font;
      text.getComponent(StartLabel)?.show(ChannelConfig.language);
    }
  }

  private showTip(): void {
    const tip = JSTools.randomInt(0, DbHelper.getConstNumber('TIPS_COUNT'));
    this.lbTip.text = DictManager.getString(`game_tips_${tip}`);
  }

  offerRetry(message: StartTextKey): Promise<void> {
    this.lbRetry.text = startText(message, ChannelConfig.language);
    this.ndRetry.active = true;
    this.ndLoading.active = false;
    return new Promise((resolve) => this.waitingForRetry.push(resolve));
  }

  async chooseArea(areas: readonly Area[]): Promise<Area> {
    this.ndLoading.active = false;
    const area = await this.areaPanel.choose(areas);
    this.ndLoading.active = !this.ndRetry.active;
    return area;
  }

  showCurServer(name: string): void {
    const label = this.ndCurServer.getComponentInChildren(Label);
    if (label) label.text = name;
    this.ndCurServer.active = true;
  }

  async prepareDialogs(): Promise<void> {
    await this.download(() => loadView(AD.CptName.ViewConfirm));
    this.ndLoading.active = false;
  }

  onClickRetry(): void {
    this.ndRetry.active = false;
    this.ndLoading.active = !this.areaPanel.node.active;
    for (const retry of this.waitingForRetry.splice(0)) retry();
  }

  /** Asks the publisher's kit itself: the channel's adapter comes with the tables, which may not load. */
  onClickCustomerService(): void {
    hostObject<Pelkit>('pelkit').openCustomerService();
  }

  beianLink(): void {
    ChannelConfig.openUrl(channelSettings.filingSite);
  }

  onClickAgeTipsShow(): void {
    this.ndPanelAgeTips.active = true;
  }

  onClickAgeTipsClose(): void {
    this.ndPanelAgeTips.active = false;
  }
}

async function loadSounds(): Promise<void> {
  await GMusic.initMusic(await assets.loadBundle(BundleName.Sound), '');
}

/** The WeChat runtime stops the music in the background, and needs a moment before it can play again. */
function resumeMusicOnReturn(): void {
  Channel.registerMessage(CD.MessageKey.OnShow, () => engine.platform.setTimer(GMusic.resumeBGM, 200));
}

async function loadView(name: AD.CptName): Promise<void> {
  const bundle = await assets.loadBundle(BundleName.Game);
  await bundle.load(AD.Path.PrefabView + name, AssetType.Prefab);
}

/**
 * Loads all that the change of scene needs, so that it cannot fail halfway, and what tells of a lost connection, which
 * could not be loaded then.
 */
async function loadGameScene(): Promise<void> {
  const bundle = await assets.loadBundle(BundleName.Game);
  await Promise.all([
    loadView(AD.CptName.ViewConfirm),
    bundle.load(`scene/${AD.SceneName.Game}`, AssetType.Prefab),
    bundle.load(TOAST, AssetType.Prefab),
    ...AD.MapScenePfPath.game.map((folder) => bundle.loadDir(folder, AssetType.Prefab)),
  ]);
}

function onGameLaunched(): void {
  const isNewUser = GRecord.isNewUser();
  reportLaunched(isNewUser);
  endFirstRun();
  if (isNewUser) {
    GRecord.becomeOld();
    GRecord.saveGameRecord();
  }
  followPageLife();
  submitMissedResults();
  GRecord.countForInviter();
  if (GRecord.checkAdCardTips()) GViewTop.loadView('ViewAdCardTips');
}
