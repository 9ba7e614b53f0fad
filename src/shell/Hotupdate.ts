import type { Platform } from '../engine/index.ts';
import type { AnalyticsKit } from '../online/analytics/AnalyticsKit.ts';
import { type ShellLanguage, STATUS_TEXTS, type Status, shellLanguage } from './statusTexts.ts';

/** The app's functions and callbacks that the shell uses. A negative percentage reports a failure. */
export interface ShellHost {
  jsUnzipLocal?(): void;
  jsHotUpdate?(address: string): void;
  jsLoadGameWeb?(): void;
  jsDownloadProgress?(percent: number): void;
  jsUnzipProgress?(percent: number): void;
  jsHotUpdateSuccess?(): void;
  analytics?: AnalyticsKit;
}

export interface ShellSettings {
  channel: 'Tap' | 'Hykb' | 'Bramor';
  /** The version of the game build that is packaged with the app. */
  curVer: number;
  /** Where the update information lies, ending in "/". Packages must come from the same host. */
  updateHost: string;
  /** The page's own origin, the only one that may be plain http. */
  ownOrigin: string;
  analytics: { appId: string; serverUrl: string };
}

export type ShellPlatform = Pick<Platform, 'fetch' | 'storage' | 'setTimer' | 'language'> & {
  host: ShellHost;
  /** Shows a text, and the bar at a share from 0 to 1. */
  show(text: string, progress: number): void;
};

const VERSION_KEY = 'version';
const SETTING_KEY = 'QV_VESK_SETTING_202306';

/** Milliseconds. The pause doubles with every failure, up to the longest. */
const REQUEST_TIMEOUT = 10_000;
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** The app's first page: it has the app unpack or download the newest game build, then start it. */
export class Hotupdate {
  private language: ShellLanguage = 'simplified';
  /** The version that is being installed; 0 while there is none. */
  private updateVer = 0;
  private failures = 0;

  constructor(
    private readonly platform: ShellPlatform,
    private readonly settings: ShellSettings,
  ) {}

  start(): void {
    const { platform, settings } = this;
    if (settings.channel === 'Bramor') {
      platform.host.analytics?.init({ ...settings.analytics, autoTrack: { appShow: true, appHide: true } });
      const chosen = this.read(SETTING_KEY).lang;
      this.language = shellLanguage(typeof chosen === 'string' ? chosen : platform.language);
    }
    platform.host.jsDownloadProgress = (percent) => {
      this.onProgress(percent, 'downloading', 'downloadFailed');
      if (percent === 100) this.report('hot_update_over', this.updateVer);
    };
    platform.host.jsUnzipProgress = (percent) => this.onProgress(percent, 'unzipping', 'unzipFailed');
    platform.host.jsHotUpdateSuccess = () => this.onInstalled();
    this.show('checking');
    void this.checkUpdate();
  }

  private async checkUpdate(): Promise<void> {
    const { host } = this.platform;
    const { curVer } = this.settings;
    try {
      const { ver, url } = await this.fetchUpdateInfo();
      const installed = Number(this.read(VERSION_KEY).ver) || 0;
      if (Math.max(ver, curVer) <= installed) {
        host.jsLoadGameWeb?.();
      } else if (curVer >= ver) {
        this.updateVer = curVer;
        host.jsUnzipLocal?.();
      } else {
        const address = this.trusted(url);
        this.updateVer = ver;
        host.jsHotUpdate?.(address);
      }
      this.report('hot_update_check', ver);
    } catch (failure) {
      console.error('request update fail', failure);
      this.checkLater();
    }
  }

  private async fetchUpdateInfo(): Promise<{ ver: number; url: unknown }> {
    const reply = await this.platform.fetch(`${this.settings.updateHost}static/update_info.json`, {
      headers: { 'Content-Type': 'application/json;charset=UTF-8' },
      cache: 'no-cache',
      signal: AbortSignal.timeout(REQUEST_TIMEOUT),
    });
    if (!reply.ok) throw new Error(`The update host answered ${reply.status}`);
    const { ver, url } = await reply.json();
    if (!Number.isFinite(ver)) throw new Error('The update information has no version');
    return { ver, url };
  }

  /** The app runs whatever it downloads, so the address must lie on the update host. */
  private trusted(url: unknown): string {
    const { updateHost, ownOrigin } = this.settings;
    const address = typeof url === 'string' ? new URL(url, updateHost) : null;
    const isOnHost = address?.protocol === 'https:' && address.origin === new URL(updateHost).origin;
    if (address && (isOnHost || address.origin === ownOrigin)) return address.href;
    throw new Error(`The package "${url}" is not on the update host`);
  }

  private checkLater(): void {
    this.updateVer = 0;
    const pause = Math.min(FIRST_PAUSE * 2 ** this.failures++, LONGEST_PAUSE);
    this.platform.setTimer(() => void this.checkUpdate(), pause);
  }

  private onProgress(percent: number, running: Status, failed: Status): void {
    if (this.updateVer === 0) return;
    if (percent >= 0) {
      this.show(running, percent);
      return;
    }
    this.show(failed);
    this.checkLater();
  }

  private onInstalled(): void {
    const { updateVer: ver, platform } = this;
    if (ver === 0) return;
    this.updateVer = 0;
    this.report('uncompress_over', ver);
    try {
      platform.storage.set(VERSION_KEY, JSON.stringify({ ver }));
    } catch (failure) {
      // The build is installed all the same; the next start installs it once more.
      console.error(failure);
    }
    platform.host.jsLoadGameWeb?.();
  }

  private show(status: Status, percent?: number): void {
    const text = STATUS_TEXTS[status][this.language];
    this.platform.show(percent === undefined ? text : `${text}${percent}%`, (percent ?? 0) / 100);
  }

  private report(eventName: string, version: number): void {
    if (this.settings.channel === 'Bramor') this.platform.host.analytics?.track({ eventName, properties: { version } });
  }

  /** A stored record; an empty one if it is missing or cannot be read. */
  private read(key: string): Record<string, unknown> {
    try {
      return JSON.parse(this.platform.storage.get(key) ?? '') ?? {};
    } catch {
      return {};
    }
  }
}
