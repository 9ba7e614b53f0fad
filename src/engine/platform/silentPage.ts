import type { Page } from './Platform.ts';

/** A page without a window: every question is answered with the first button. */
export const silentPage: Page = {
  address: 'http://localhost/',
  openUrl: () => {},
  copyText: async () => true,
  share: async () => true,
  ask: async () => 0,
  showEnd(text) {
    console.error(text);
    return () => {};
  },
  reload: () => {},
  keepStorage: () => {},
};
