// npm run shot -- NAME [--lang en|zh|tw] [--size WIDTHxHEIGHT|phone|tablet|desktop] [--out FILE]
// Saves a picture of any prefab, screen or map.
import { basename } from 'node:path';
import { parseArgs } from 'node:util';
import { launchBrowser } from './browser.ts';
import { runTool } from './processes.ts';
import { serveSource } from './serve.ts';

const LONGEST_WAIT = 60_000;
const LANGUAGES = ['en', 'zh', 'tw'];
const SIZES: Record<string, string> = { phone: '390x844', tablet: '820x1180', desktop: '1440x900' };

function readOrder() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      lang: { type: 'string', default: 'en' },
      size: { type: 'string', default: '720x1280' },
      out: { type: 'string' },
    },
  });
  const [name, ...more] = positionals;
  if (!name || more.length > 0) throw new Error('Say what to picture: npm run shot -- ViewConfirm');
  const { lang, size, out = `shots/${basename(name)}.png` } = values;
  if (!LANGUAGES.includes(lang)) throw new Error(`--lang takes ${LANGUAGES.join(', ')}.`);
  const pixels = /^(\d+)x(\d+)$/.exec(SIZES[size] ?? size);
  if (!pixels) throw new Error(`--size takes ${Object.keys(SIZES).join(', ')} or pixels such as 720x1280.`);
  return { name, lang, out, viewport: { width: Number(pixels[1]), height: Number(pixels[2]) } };
}

async function takePicture(): Promise<string> {
  const { name, lang, out, viewport } = readOrder();
  // Content that is broken somewhere else need not spoil this picture.
  await runTool('tools/build.ts');
  const server = await serveSource();
  const browser = await launchBrowser();
  try {
    // Phones show more than one pixel in the place of one.
    const page = await browser.newPage({ viewport, deviceScaleFactor: viewport.width < 600 ? 2 : 1 });
    const failed = new Promise<never>((_, reject) => page.on('pageerror', reject));
    page.on('console', (message) => {
      const text = message.text();
      // An error that was thrown comes with the outcome.
      const isThrown = text.includes('\n    at ');
      if ((message.type() === 'error' && !isThrown) || /^(Text|Picture) "/.test(text)) console.error(text);
    });
    await page.goto(`${server.address}src/dev/shot.html?${new URLSearchParams({ name, lang })}`);
    const outcome = await Promise.race([
      failed,
      page
        .waitForFunction(() => window.outcome !== undefined, null, { timeout: LONGEST_WAIT })
        .then(() => page.evaluate(() => window.outcome)),
    ]);
    if (outcome) throw new Error(outcome);
    await page.screenshot({ path: out });
    return out;
  } finally {
    await browser.close();
    await server.close();
  }
}

try {
  console.log(await takePicture());
} catch (error) {
  console.error((error as Error).message);
  process.exit(1); // without a browser the server still runs
}
