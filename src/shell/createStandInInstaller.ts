import type { ShellHost } from './Hotupdate.ts';

/** Percent for each report, and milliseconds between two. */
const STEP = 10;
const INTERVAL = 60;

/** Stands in a browser for the app's installer: it reports progress, installs nothing, and opens the game's page. */
export function createStandInInstaller(): ShellHost {
  const count = async (report: 'jsDownloadProgress' | 'jsUnzipProgress') => {
    for (let percent = 0; percent <= 100; percent += STEP) {
      await new Promise((resolve) => setTimeout(resolve, INTERVAL));
      host[report]?.(percent);
    }
  };
  const unpack = () => count('jsUnzipProgress').then(() => host.jsHotUpdateSuccess?.());
  const host: ShellHost = {
    jsUnzipLocal: unpack,
    jsHotUpdate: () => void count('jsDownloadProgress').then(unpack),
    jsLoadGameWeb: () => location.replace('./'),
  };
  return host;
}
