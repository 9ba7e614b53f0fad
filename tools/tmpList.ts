import { launchBrowser } from './browser.ts';
import { serveSource } from './serve.ts';
const server = await serveSource();
const browser = await launchBrowser();
try {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  page.on('console', (m) => { if (m.type() === 'error') console.log(m.text()); });
  await page.goto(`${server.address}src/dev/shot.html?name=${process.argv[2] ?? 'long-list'}`);
  await page.waitForFunction(() => window.outcome !== undefined, null, { timeout: 60000 });
  const result = await page.evaluate(`(async () => {
    const { engine, input, screen, ScrollView } = await import('/src/engine/index.ts');
    const draws = [];
    const run = (withDraw) => {
      const times = [];
      if (!withDraw) screen.draw = () => {};
      let y = 300;
      const x = 360;
      for (let swipe = 0; swipe < 12; swipe++) {
        let time = performance.now() + swipe * 1000;
        input().down(1, x, 200, time);
        for (let i = 1; i <= 10; i++) {
          const start = performance.now();
          input().move(1, x, 200 + i * 85, (time += 16));
          engine.step(1 / 60);
          times.push(performance.now() - start);
        }
        input().up(1, x, 1050, time);
        for (let i = 0; i < 60; i++) {
          const start = performance.now();
          engine.step(1 / 60);
          times.push(performance.now() - start);
        }
      }
      if (!withDraw) Reflect.deleteProperty(screen, 'draw');
      times.sort((a, b) => a - b);
      const at = (s) => +times[Math.floor((times.length - 1) * s)].toFixed(2);
      return { median: at(0.5), p95: at(0.95), p99: at(0.99), max: at(1) };
    };
    const area = engine.scene.find('sv').getComponent(ScrollView);
    const withoutDraw = run(false);
    const offset1 = area.offset.y;
    const withDraw = run(true);
    // jumps: everything is new
    const jumps = [];
    screen.draw = () => {};
    for (let i = 0; i < 100; i++) {
      const s = performance.now();
      area.scrollToOffset({ x: 0, y: (i * 7919 * 13) % 250000 });
      engine.step(1 / 60);
      jumps.push(performance.now() - s);
    }
    jumps.sort((a, b) => a - b);
    return { withoutDraw, offset1, withDraw, offset: area.offset.y, jumps: [jumps[50], jumps[99]] };
  })()`);
  console.log(JSON.stringify(result, null, 1));
} finally {
  await browser.close();
  await server.close();
}
