// Drives browsers that playwright-core cannot start: WebKit through its WebDriver, Firefox through Marionette. Both take
// the same commands under other names.
import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';

/** Sends a command: its path in WebDriver, its name in Marionette, and its parameters. */
type Send = (path: string, name: string, parameters?: object) => Promise<unknown>;

export class RemoteBrowser {
  constructor(
    private readonly send: Send,
    readonly close: () => void,
  ) {}

  async open(url: string): Promise<void> {
    await this.send('url', 'Navigate', { url });
  }

  /** Runs the body of a function in the page. */
  read<Value>(script: string): Promise<Value> {
    return this.send('execute/sync', 'ExecuteScript', { script, args: [] }) as Promise<Value>;
  }

  /** Clicks somewhere, in the page's pixels. */
  async click(x: number, y: number): Promise<void> {
    const actions = [
      { type: 'pointerMove', duration: 0, x, y },
      { type: 'pointerDown', button: 0 },
      { type: 'pause', duration: 60 },
      { type: 'pointerUp', button: 0 },
    ];
    const mouse = { type: 'pointer', id: 'mouse', parameters: { pointerType: 'mouse' }, actions };
    await this.send('actions', 'PerformActions', { actions: [mouse] });
  }

  async holdKey(value: string, milliseconds: number): Promise<void> {
    const actions = [
      { type: 'keyDown', value },
      { type: 'pause', duration: milliseconds },
      { type: 'keyUp', value },
    ];
    await this.send('actions', 'PerformActions', { actions: [{ type: 'key', id: 'keyboard', actions }] });
  }

  async savePicture(file: string): Promise<void> {
    writeFileSync(file, (await this.send('screenshot', 'TakeScreenshot')) as string, 'base64');
  }
}

/** What has to be installed. */
const PACKAGES = 'xvfb, webkit2gtk-driver and firefox-esr';

const freePort = (): Promise<number> =>
  new Promise((found) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const address = server.address();
      server.close(() => found(typeof address === 'object' && address ? address.port : 0));
    });
  });

/** Asks until it answers, as a program that has just started does after a while. */
async function untilAnswered<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  for (let tries = 0; ; tries++) {
    try {
      return await ask();
    } catch (error) {
      if (tries === 100) throw error;
      await pause(200);
    }
  }
}

/** Starts a program that needs a display; without one it gets a display that nobody sees. It ends with this process. */
function startOnDisplay(program: string, args: string[]): ChildProcess {
  const [command, ...rest] = process.env.DISPLAY ? [program, ...args] : ['xvfb-run', '-a', program, ...args];
  const started = spawn(command, rest, { stdio: 'ignore', detached: true });
  started.on('error', () => console.error(`${command} is missing. Debian has it in ${PACKAGES}.`));
  process.once('exit', () => end(started));
  return started;
}

/** Ends a program and all that it has started, if it still runs. */
function end({ pid }: ChildProcess): void {
  try {
    if (pid) process.kill(-pid);
  } catch {}
}

const WEBKIT_FOLDERS = '/usr/lib';

/** The small browser that comes with WebKitGTK, in a folder for each system and version. */
function findMiniBrowser(): string | undefined {
  return readdirSync(WEBKIT_FOLDERS, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .flatMap(({ name }) => readdirSync(join(WEBKIT_FOLDERS, name)).map((inner) => join(WEBKIT_FOLDERS, name, inner)))
    .map((folder) => join(folder, 'MiniBrowser'))
    .find((path) => path.includes('webkit2gtk') && existsSync(path));
}

export async function startWebKit(): Promise<RemoteBrowser> {
  const port = await freePort();
  const driver = startOnDisplay('WebKitWebDriver', [`--port=${port}`]);
  const ask = async (path: string, body?: object) => {
    const reply = await fetch(`http://127.0.0.1:${port}/session${path}`, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
    });
    const { value } = (await reply.json()) as { value: { message?: string } };
    if (!reply.ok) throw new Error(value.message);
    return value;
  };
  const browserOptions = { binary: findMiniBrowser(), args: ['--automation', '--geometry=400x800'] };
  const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': browserOptions } };
  const { sessionId } = (await untilAnswered(() => ask('', { capabilities }))) as { sessionId: string };
  return new RemoteBrowser(
    (path, _name, parameters) => ask(`/${sessionId}/${path}`, parameters),
    () => end(driver),
  );
}

export async function startFirefox(): Promise<RemoteBrowser> {
  const port = await freePort();
  const profile = mkdtempSync(join(tmpdir(), 'gloobs-firefox-'));
  const settings = { 'marionette.port': port, 'webgl.force-enabled': true };
  const lines = Object.entries(settings).map(([name, value]) => `user_pref("${name}", ${value});\n`);
  writeFileSync(join(profile, 'user.js'), lines.join(''));
  const browser = startOnDisplay('firefox', ['--marionette', '--profile', profile, '--width=400', '--height=800']);
  const socket = await untilAnswered(
    () =>
      new Promise<ReturnType<typeof connect>>((connected, failed) => {
        const opening = connect(port, '127.0.0.1', () => connected(opening)).on('error', failed);
      }),
  );

  // A message is its length in bytes, a colon, and [type, number, error, result] as JSON.
  const waiting = new Map<number, { done: (value: unknown) => void; failed: (error: Error) => void }>();
  let received = Buffer.alloc(0);
  socket.on('data', (data) => {
    received = Buffer.concat([received, data]);
    for (;;) {
      const colon = received.indexOf(':');
      const end = colon + 1 + Number(received.subarray(0, colon));
      if (colon < 0 || received.length < end) return;
      const message = JSON.parse(received.subarray(colon + 1, end).toString());
      received = received.subarray(end);
      if (!Array.isArray(message)) continue;
      const [, number, error, result] = message;
      if (error) waiting.get(number)?.failed(new Error(error.message));
      else waiting.get(number)?.done(result?.value ?? result);
      waiting.delete(number);
    }
  });
  socket.on('close', () => {
    for (const { failed } of waiting.values()) failed(new Error('Firefox has ended'));
  });
  let count = 0;
  const send: Send = (_path, name, parameters = {}) =>
    new Promise((done, failed) => {
      waiting.set(++count, { done, failed });
      const text = JSON.stringify([0, count, `WebDriver:${name}`, parameters]);
      socket.write(`${Buffer.byteLength(text)}:${text}`, (error) => error && failed(error));
    });
  await send('', 'NewSession');
  return new RemoteBrowser(send, () => {
    socket.destroy();
    browser.once('exit', () => rmSync(profile, { recursive: true, force: true }));
    end(browser);
  });
}
