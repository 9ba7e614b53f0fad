import { createStandInInstaller } from './createStandInInstaller.ts';
import { Hotupdate, type ShellHost, type ShellPlatform, type ShellSettings } from './Hotupdate.ts';

/** The shells by the ids of their channels; all others use the shipped one. */
const SHELLS: Record<string, ShellSettings['channel']> = { 20: 'Tap', 21: 'Tap', 31: 'Hykb' };

const env = import.meta.env;
const status = document.querySelector('#status') as HTMLElement;
const bar = document.querySelector('#bar') as HTMLElement;

const platform: ShellPlatform = {
  fetch: (...request) => fetch(...request),
  setTimer: (callback, milliseconds) => window.setTimeout(callback, milliseconds),
  storage: {
    get: (key) => localStorage.getItem(key),
    set: (key, value) => localStorage.setItem(key, value),
    remove: (key) => localStorage.removeItem(key),
  },
  language: navigator.language,
  host: (globalThis as { JSB?: ShellHost }).JSB ?? createStandInInstaller(),
  show(text, progress) {
    status.textContent = text;
    bar.style.width = `${100 * progress}%`;
  },
};

new Hotupdate(platform, {
  channel: SHELLS[env.VITE_CHANNEL] ?? 'Bramor',
  curVer: Number(env.VITE_BUILD_NUMBER || 1),
  updateHost: new URL(env.VITE_UPDATE_HOST || '.', location.href).href.replace(/[^/]$/, '$&/'),
  ownOrigin: location.origin,
  analytics: { appId: env.VITE_ANALYTICS_APP_ID ?? '', serverUrl: env.VITE_ANALYTICS_ADDRESS ?? '' },
}).start();
