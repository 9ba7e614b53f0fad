import type { Browser, Page, ViewportSize } from 'playwright-core';

const LONGEST_WAIT = 120_000;

/** A browser tab with src/dev/shot.html in it. It prints the faults that the game reports. */
export class ShotPage {
  private readonly crashed: Promise<never>;

  static async create(browser: Browser, address: string, viewport: ViewportSize): Promise<ShotPage> {
    // Phones show more than one pixel in the place of one.
    return new ShotPage(await browser.newPage({ viewport, deviceScaleFactor: viewport.width < 600 ? 2 : 1 }), address);
  }

  private constructor(
    readonly page: Page,
    private readonly address: string,
  ) {
    this.crashed = new Promise<never>((_, reject) => page.on('pageerror', reject));
    this.crashed.catch(() => {}); // `drawn` reports it
    page.on('console', (message) => {
      const text = message.text();
      // An error that was thrown comes with the outcome.
      const isThrown = text.includes('\n    at ');
      if ((message.type() === 'error' && !isThrown) || /^(Text|Picture) "/.test(text)) console.error(text);
    });
  }

  /** Starts a new game that shows what the settings name. */
  async open(settings: Record<string, string>): Promise<void> {
    await this.page.goto(`${this.address}src/dev/shot.html?${new URLSearchParams(settings)}`);
    await this.drawn();
  }

  async playOn(seconds: number): Promise<void> {
    await this.page.evaluate((given) => window.playOn(given), seconds);
    await this.drawn();
  }

  /** Replaces what is open with a sample. */
  async showSample(name: string): Promise<void> {
    await this.page.evaluate((given) => window.showSample(given), name);
    await this.drawn();
  }

  /** Waits until the page has drawn its picture; rejects with whatever went wrong instead. */
  private async drawn(): Promise<void> {
    const { page } = this;
    const outcome = await Promise.race([
      this.crashed,
      page
        .waitForFunction(() => window.outcome !== undefined, null, { timeout: LONGEST_WAIT })
        .then(() => page.evaluate(() => window.outcome)),
    ]);
    if (outcome) throw new Error(outcome);
  }
}
