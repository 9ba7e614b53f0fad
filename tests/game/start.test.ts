import { prefabs } from 'virtual:prefabs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AREAS } from '../../content/server.ts';
import { startTestServer, type TestServer } from '../../server/testServer.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { CCD } from '../../src/base/define/CCD.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { isWorldPaused } from '../../src/base/events/worldPause.ts';
import { stub } from '../../src/base/testStubs.ts';
import { FIRST_TUTORIAL_MAP } from '../../src/battle/director/tutorialMaps.ts';
import { game as director, MAIN_MAP_ID } from '../../src/battle/running.ts';
import { type BootOptions, beginBoot, isPlayable } from '../../src/dev/boot.ts';
import { type Game, startGame } from '../../src/dev/startGame.ts';
import { EngineEvent, engine, type Node, type Platform, TextComponent } from '../../src/engine/index.ts';
import { tap } from '../../src/engine/input/testInput.ts';
import { nodeAssets } from '../../src/engine/platform/nodeAssets.ts';
import { silentPage } from '../../src/engine/platform/silentPage.ts';
import { createTestPlatform } from '../../src/engine/platform/testPlatform.ts';
import { Channel } from '../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../src/online/channel/ChannelConfig.ts';
import { channelSettings, chosenAddresses } from '../../src/online/channel/channelSettings.ts';
import type { OpenOrder } from '../../src/online/channel/Payment.ts';
import { FirstScene } from '../../src/online/FirstScene.ts';
import { createBrowserHost } from '../../src/online/platform/createBrowserHost.ts';
import { LoginRecordKey, readLogin } from '../../src/online/server/loginRecord.ts';
import { ServerTool } from '../../src/online/server/ServerTool.ts';
import { askToLogOut } from '../../src/player/account/leaving.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { GAME_KEY } from '../../src/record/saving/save.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { forceCheckCheat } from '../../src/screens/top/checks.ts';

const { Coin } = GD.ItemId;
const UPLOAD = 'savedata/check_cheat';
const HOUR = 3_600_000;
const assets = nodeAssets(prefabs);

let server: TestServer;
let game: Game;

beforeEach(async () => {
  server = await startTestServer({ now: () => engine.platform.now() });
});

/** Begins a start; a later one in the same test is an hour later. */
async function begin(options: BootOptions = {}, changes: Partial<Platform> = {}): Promise<void> {
  const time = server.requests.length > 0 ? game.platform.time + HOUR : undefined;
  game = startGame(changes.assets ?? assets, changes);
  game.platform.time = time ?? game.platform.time;
  await beginBoot(game, { server, ...options });
}

async function until(isDone: () => unknown): Promise<void> {
  for (let seconds = 0; !isDone(); seconds += 0.1) {
    if (seconds > 90) throw new Error(`Never: ${isDone}\nThe screen says: ${screenText()}`);
    // Game time does not wait for the download of an adapter.
    await vi.dynamicImportSettled();
    await game.play(0.1);
  }
}

async function start(options?: BootOptions, changes?: Partial<Platform>): Promise<void> {
  await begin(options, changes);
  await until(isPlayable);
}

/** Starts again on the same device, and returns the player's coins. */
async function restart(options?: BootOptions): Promise<number> {
  await start({ stored: game.platform.stored, ...options });
  return GRecord.getResItemCount(Coin);
}

const textsIn = (node: Node): string[] =>
  node.active ? [node.getComponent(TextComponent)?.text ?? '', ...node.children.flatMap(textsIn)] : [];
const screenText = () => textsIn(engine.scene).filter(Boolean).join(' | ');
const shows = (name: string) => engine.scene.find(name)?.activeInHierarchy === true;
const sent = (path: string) => server.requests.filter((request) => request.path === path).length;

async function press(name: string): Promise<void> {
  await until(() => shows(name));
  await game.play(0.5);
  tap(engine.scene.find(name)!);
}

const isRecord = ([key]: [string, string]) => key.startsWith(GAME_KEY);

function forgetRecord(): void {
  for (const [key] of [...game.platform.stored].filter(isRecord)) game.platform.stored.delete(key);
}

/** Gives the player coins, saves, and returns how many the player has. */
async function earn(coins: number, save = true): Promise<number> {
  GRecord.addResItem(Coin, coins, { save, toast: false });
  await game.play(0.2);
  return GRecord.getResItemCount(Coin);
}

/** The stand-in host, with some of its functions replaced. */
function hostWith(functions: (host: Record<string, (...values: unknown[]) => void>) => object): object {
  const host = createBrowserHost(createTestPlatform({ setTimer: (call, ms) => engine.platform.setTimer(call, ms) }));
  return Object.assign(host, functions(host as never));
}

const refusingHost = () => hostWith((host) => ({ jsWaitLoginBramor: () => host.jsFailLoginBramor() }));

/** Sends the cookies along that earlier replies have set, as a browser does on the server's own origin. */
function keepCookies(fetch: TestServer['fetch']): TestServer['fetch'] {
  const cookies = new Map<string, string>();
  return async (input, init) => {
    const Cookie = [...cookies.values()].join('; ');
    const reply = await fetch(input, { ...init, headers: { ...init?.headers, Cookie } });
    for (const cookie of reply.headers.getSetCookie()) cookies.set(cookie.split('=')[0], cookie.split(';')[0]);
    return reply;
  };
}

describe('a start', () => {
  it('offline goes on with the record of the device', async () => {
    await start({ server: undefined });
    const coins = await earn(500);
    expect([await restart({ server: undefined }), GRecord.isNewUser()]).toEqual([coins, false]);
    expect(server.requests).toEqual([]);
  });

  it('ends when the first map is shown, also below a notice that holds the world', async () => {
    await start({ server: undefined });
    GRecord.unlockFunc(GD.FuncId.Shop);
    await begin({ server: undefined, stored: game.platform.stored });
    stub(ChannelConfig, { chMode: { gga: [1] } });
    const states: boolean[][] = [];
    engine.events.once(GD.OnMessage.EnterGame, () => states.push([shows('ViewNotice'), isWorldPaused()]));
    await until(isPlayable);
    expect(states).toEqual([[true, true]]);
  });

  it('skips no map that does not arrive at first', async () => {
    let losses = 0;
    const text = async (file: string) => {
      if (file.startsWith(`maps/${FIRST_TUTORIAL_MAP}`) && losses++ === 0) throw new TypeError('lost');
      return assets.text(file);
    };
    game = startGame({ ...assets, text });
    await beginBoot(game);
    await until(isPlayable);
    expect([losses, director.mapId]).toEqual([2, FIRST_TUTORIAL_MAP]);
  });

  it("online goes on with the server's record", async () => {
    await start();
    const [coins, { uid }] = [await earn(500), ServerTool];
    forgetRecord();
    expect([await restart(), ServerTool.uid]).toEqual([coins, uid]);
  });

  it('reports its steps, and those of a first run only once', async () => {
    const [track, takeDataStr, jsAppFlyerEvent] = [vi.fn(), vi.fn(), vi.fn()];
    const analytics = { track, init() {}, login() {}, setSuperProperties() {}, userSet() {}, userSetOnce() {} };
    const host = () => hostWith(() => ({ analytics, takeDataStr, jsAppFlyerEvent }));
    const firstRunSteps = () =>
      takeDataStr.mock.calls.filter(([key]) => key === 'loading_step_new').map(([, step]) => step);
    await start({}, { host: host() });
    const funnel = track.mock.calls.map(([event]) => event.properties.funnel_step).filter((step) => step !== undefined);
    expect(funnel).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8]);
    expect(jsAppFlyerEvent.mock.calls.map(([name]) => name)).toContain('loading_start');
    expect(firstRunSteps().join()).toBe('8,9,5,6,7,10,11,12,13');

    takeDataStr.mockClear();
    await start({ stored: game.platform.stored }, { host: host() });
    expect(firstRunSteps()).toEqual([]);
  });

  it('waits for a slow login, and sends it once', async () => {
    const release = server.hold('login/bramor');
    await begin();
    await game.play(10);
    expect(screenText()).toContain('Loading subpackages...');
    release();
    await until(isPlayable);
    expect(sent('login/bramor')).toBe(1);
  });

  it('keeps a visitor the same player until the logout leads to the account, and after it', async () => {
    const visit = async (stored?: Map<string, string>) => {
      await begin({ stored }, { host: refusingHost() });
      await press('btn_visitor');
      await until(isPlayable);
      return ServerTool.uid;
    };
    const uid = await visit();
    const { token, nickName = '' } = readLogin(LoginRecordKey.Bramor)!;
    expect([token, nickName]).toEqual([expect.stringMatching(/^temp_\d{37}$/), expect.stringMatching(/^user\d{5}$/)]);
    await restart();
    expect([ServerTool.uid, FirstScene.isVisitor]).toEqual([uid, true]);

    askToLogOut();
    await press('btn_confirm');
    await until(() => screenText().includes('You are logged out'));
    await restart();
    expect([ServerTool.uid === uid, FirstScene.isVisitor]).toEqual([false, false]);
    game.platform.stored.delete(LoginRecordKey.Bramor);
    expect(await visit(game.platform.stored)).toBe(uid);
  });

  it('finds account and visitor again when the browser has cleared everything but its cookies', async () => {
    const browser = { ...server, fetch: keepCookies(server.fetch) };
    const ACCOUNT = 'browser_host_account';
    await start({ server: browser });
    const [{ uid }, account] = [ServerTool, game.platform.stored.get(ACCOUNT)?.slice(0, 40)];
    for (const fault of ['down', {}] as const) {
      server.fail('login/kept', fault, 1);
      await expect(begin({ server: browser })).rejects.toThrow();
    }
    // Proxies answer like this while the server behind them restarts.
    for (const status of [404, 503]) {
      const fetch = async () => Response.json({ code: status }, { status });
      await expect(begin({ server: { ...server, fetch } })).rejects.toThrow();
    }
    expect(game.platform.stored.has(ACCOUNT)).toBe(false);
    // This one is back after the first question.
    const restarting = vi.fn(browser.fetch).mockResolvedValueOnce(new Response('404 Not Found', { status: 404 }));
    await start({ server: { ...browser, fetch: restarting } });
    expect([ServerTool.uid, game.platform.stored.get(ACCOUNT)?.slice(0, 40)]).toEqual([uid, account]);

    const visitors: number[] = [];
    for (let visit = 0; visit < 2; visit++) {
      await begin({ server: browser }, { host: refusingHost() });
      server.fail('login/kept', 'http500', 1);
      await press('btn_visitor');
      await until(() => screenText().includes('does not answer'));
      await press('btn_visitor');
      await until(isPlayable);
      visitors.push(ServerTool.uid);
    }
    expect([visitors[0] === uid, visitors[1]]).toEqual([false, visitors[0]]);
  });

  it('needs no server that keeps logins', async () => {
    const fetch: TestServer['fetch'] = async (input, init) =>
      String(input).endsWith('login/kept') ? new Response('404 Not Found', { status: 404 }) : server.fetch(input, init);
    await start({ server: { ...server, fetch } });
    expect(ServerTool.isLogin).toBe(true);
  });

  it('asks a new TapTap player for the agreement, and stops when the channel demands a newer version', async () => {
    server.fail('mode.json', { gv: 9000 });
    await begin({ channel: CCD.ChannelId.Tap, language: 'en-us' });
    await press('btn_agree');
    await until(() => screenText().includes('Latest version: 9000'));
    await game.play(3);
    expect(engine.scene.name).toBe('load');
  });
});

it('a build without a server reads the mode record beside its page', async () => {
  const fetch = vi.fn<Platform['fetch']>(async () => Response.json({ gv: 0, gg: 'News' }));
  await begin({ server: undefined }, { fetch });
  channelSettings.addresses = chosenAddresses({ VITE_MODE_ADDRESS: 'mode.json' });
  await until(isPlayable);
  expect([fetch.mock.lastCall?.[0], ChannelConfig.chMode.gg]).toEqual(['http://localhost/mode.json', 'News']);
});

it.each([
  [CCD.ChannelId.Bramor, 'https://filing.test/', true],
  [CCD.ChannelId.Bramor, '', false],
  [CCD.ChannelId.Pelvar, 'https://filing.test/', false],
])('channel %i with the filing site "%s" shows a link to it: %s', async (channel, site, isShown) => {
  const openUrl = vi.fn();
  await begin({ channel }, { page: { ...silentPage, openUrl } });
  channelSettings.filingSite = site;
  server.fail('*', 'http500');
  await until(() => shows('retry'));
  expect(shows('btn_filing')).toBe(isShown);
  if (isShown) await press('btn_filing');
  expect(openUrl.mock.calls).toEqual(isShown ? [[site]] : []);
});

it("the loading screen speaks the channel's language, also where the device has another", async () => {
  const text = (file: string) => (file.startsWith('tables/') ? Promise.reject(new Error('lost')) : assets.text(file));
  await begin({ channel: CCD.ChannelId.Pelvar }, { assets: { ...assets, text } });
  await press('btn_age_tips');
  await until(() => shows('retry'));
  expect(screenText()).not.toMatch(/[a-z]{3}/i);
});

it('every channel has its row, so that none falls back to free purchases', async () => {
  await start();
  const ids = Object.values(CCD.ChannelId).filter((id) => id !== CCD.ChannelId.Unknown);
  expect(ids.filter((id) => !DBManager.getDbChannel(id))).toEqual([]);
});

describe('server areas', () => {
  const areaList = 'areas.json';

  it('are chosen once; a full one leads back to the list', async () => {
    await begin({ areaList });
    await press('server');
    await until(isPlayable);
    await restart({ areaList });
    expect([ServerTool.areaId, ServerTool.areaName]).toEqual([1, 'Lantern Lane']);

    server.fail('login/bramor', { code: 1004 }, 1);
    await begin({ areaList, stored: game.platform.stored });
    await until(() => shows('server_area'));
    await game.play(0.5);
    expect(screenText()).toMatch(/Firefly Field.*Server is full/);
    tap(engine.scene.find('servers')!.children[1]);
    await until(isPlayable);
    expect(ServerTool.areaId).toBe(2);
  });

  it('can close, which leads back to the list', async () => {
    const areas = [...AREAS];
    server = await startTestServer({ areas });
    await begin({ areaList });
    await press('server');
    await until(isPlayable);
    areas.shift();
    await begin({ areaList, stored: game.platform.stored });
    await until(() => screenText().includes('This server has closed'));
    await press('server');
    await until(isPlayable);
    expect(ServerTool.areaId).toBe(2);
  });
});

describe('a fault during the start', () => {
  const STEPS = [
    ['areas.json', 4],
    ['login/pre', 4],
    ['login/bramor', 3],
    ['savedata/download', 3],
  ] as const;
  const FAULTS = ['down', 'http500', 'notJson', 'silence'] as const;
  const cases = STEPS.flatMap(([path, attempts]) => FAULTS.map((fault) => ({ path, attempts, fault })));

  // The HTTP client repeats a GET without an answer by itself, on the real clock.
  it.each(cases.filter(({ path, fault }) => path !== 'areas.json' || fault !== 'down'))(
    '$fault at $path offers another try, which finds the record',
    async ({ path, attempts, fault }) => {
      await start();
      const coins = await earn(500);
      const before = sent(path);
      server.fail(path, fault);
      await begin({ areaList: 'areas.json', stored: game.platform.stored });
      await until(() => shows('retry'));
      expect([sent(path) - before, screenText()]).toEqual([attempts, expect.stringContaining('does not answer')]);
      server.recover();
      await press('btn_retry');
      await until(isPlayable);
      expect(GRecord.getResItemCount(Coin)).toBe(coins);
    },
  );

  it.each(['http500', 'notJson', 'silence'] as const)('%s at the mode record is passed over', async (fault) => {
    server.fail('mode.json', fault);
    await start();
    expect([sent('mode.json'), ChannelConfig.chMode]).toEqual([3, CCD.DefaultCloseMode]);
  });

  it.each([
    ['an ended session', 'savedata/download', { code: 2002 }, 'Your login has ended'],
    ['a refused login', 'login/bramor', { code: 1001 }, 'refused the login'],
    ['a full area without a list', 'login/bramor', { code: 1004 }, 'Server is full | Try again'],
  ])('%s is told', async (_name, path, reply, message) => {
    server.fail(path, reply);
    await begin();
    await until(() => screenText().includes(message));
    expect(sent(UPLOAD)).toBe(0);
  });

  it('a banned account is told so, and its record stays on the server', async () => {
    await start();
    await server.db.change('UPDATE players SET banned = 1', {});
    await begin({ stored: game.platform.stored });
    await until(() => screenText().includes('This account cannot play'));
    expect(sent('savedata/download')).toBe(1);
  });

  it.each([
    ['corrupt', '{"iLv":3', 'cannot be read'],
    ['newer', '{"version":9000}', 'Latest version: 9000'],
  ])('a %s save on the server is told and never overwritten', async (_name, savedata, message) => {
    server.fail('savedata/download', { code: 200, timestamp: server.time, data: { savedata } });
    await begin();
    await until(() => screenText().includes(message));
    engine.events.emit(EngineEvent.Hidden);
    await game.play(3);
    expect([engine.scene.name, sent(UPLOAD), [...game.platform.stored].some(isRecord)]).toEqual(['load', 0, false]);
  });

  it('a newer save on the device is told and kept, also offline', async () => {
    await begin({ server: undefined, record: { version: 9000 } });
    await until(() => screenText().includes('Latest version: 9000'));
    expect(game.platform.stored.get(GAME_KEY)).toBe('{"version":9000}');
  });

  it.each(['tables/', 'sound/', 'scripts/', 'art/ui'])(
    'files of %s are asked for again, then on request',
    async (folder) => {
      let isBroken = true;
      const times: number[] = [];
      const spoil =
        <T>(load: (file: string) => Promise<T>) =>
        async (file: string) => {
          if (!isBroken || !file.startsWith(folder)) return load(file);
          times.push(engine.platform.now());
          throw new Error('lost');
        };
      const broken = { ...assets, text: spoil(assets.text), data: spoil(assets.data), image: spoil(assets.image) };
      game = startGame(broken);
      await beginBoot(game, { server });
      await until(() => shows('retry'));
      expect([screenText(), Math.max(...times) - times[0] > 7000]).toEqual([
        expect.stringContaining('did not arrive'),
        true,
      ]);
      isBroken = false;
      await press('btn_retry');
      await until(isPlayable);
    },
  );
});

describe('in play', () => {
  it.each(['down', 'lostReply', 'http500'] as const)(
    'what was earned while uploads met %s is not lost',
    async (fault) => {
      await start();
      server.fail(UPLOAD, fault);
      await earn(500);
      const coins = await earn(70);
      server.recover();
      expect(await restart()).toBe(coins);
      forgetRecord();
      expect(await restart()).toBe(coins);
    },
  );

  describe("the server's record wins over an unsent one", () => {
    let uploadedCoins: number;
    beforeEach(async () => {
      await start();
      uploadedCoins = await earn(500);
      server.fail(UPLOAD, 'down');
      await earn(70);
      server.recover();
    });

    it('that was edited', async () => {
      const { stored } = game.platform;
      for (const [key, text] of [...stored].filter(isRecord)) stored.set(key, text.replace('"iLv":1', '"iLv":99'));
      expect(await restart()).toBe(uploadedCoins);
    });

    it('that another device has overtaken', async () => {
      const { stored } = game.platform;
      await restart({ stored: new Map([...stored].filter((entry) => !isRecord(entry))) });
      await earn(3);
      expect(await restart({ stored })).toBe(uploadedCoins + 3);
    });

    it('unless another device has brought only a few fights and a look at the heroes', async () => {
      const { stored } = game.platform;
      await restart({ stored: new Map([...stored].filter((entry) => !isRecord(entry))) });
      await game.play(1); // the first lesson saves
      await earn(3, false);
      GViewTop.loadView('ViewHeroList');
      await game.play(1);
      engine.events.emit(EngineEvent.Hidden);
      await server.idle();
      expect(await restart({ stored })).toBe(uploadedCoins + 70);
    });
  });

  it.each([
    ['on a map', false],
    ['in a run', true],
  ])('hiding the page %s saves', async (_name, isMaze) => {
    await start();
    await earn(500, false);
    const before = sent(UPLOAD);
    vi.spyOn(director, 'isMaze', 'get').mockReturnValue(isMaze);
    engine.events.emit(EngineEvent.Hidden);
    await server.idle();
    expect(sent(UPLOAD) - before).toBe(1);
  });

  it.each([
    ['on a map', false],
    ['in a run', true],
  ])('a page that is killed %s loses no more than two minutes', async (_name, isMaze) => {
    await start();
    await game.play(1); // the first lesson saves
    vi.spyOn(director, 'isMaze', 'get').mockReturnValue(isMaze);
    const before = sent(UPLOAD);
    const coins = await earn(500, false);
    await game.play(120);
    expect([sent(UPLOAD) - before, await restart()]).toEqual([0, coins]);
  });

  it.each([
    ['a clock that is too fast', GD.OnMessage.CheatTip],
    ['a login that has ended', GD.OnMessage.LoginErrorExit],
  ])('a game that closes for %s saves first', async (_name, event) => {
    await start();
    const coins = await earn(500, false);
    GConfig.emitEvent(event);
    await press('btn_confirm');
    await game.play(0.5);
    expect(await restart()).toBe(coins);
  });

  it.each(['online', 'offline'])('%s, a page hidden over midnight comes back on the next day', async (mode) => {
    await start(mode === 'online' ? {} : { server: undefined });
    engine.events.emit(EngineEvent.Hidden);
    await server.idle();
    game.platform.time += 24 * HOUR;
    server.fail('syncTime', 'http500', 1);
    engine.events.emit(EngineEvent.Shown);
    await game.play(8);
    expect(Math.abs(ServerTool.timestamp - game.platform.time)).toBeLessThan(2000);
    expect([GRecord.getLoginDay(), sent('cheat')]).toEqual([2, 0]);
  });

  it('a picture that was lost for minutes neither sets the clock forward nor looks like cheating', async () => {
    await start();
    engine.isFrozen = true;
    await game.play(120);
    engine.events.emit(EngineEvent.Shown); // the player has looked at another page meanwhile
    await game.play(1);
    engine.isFrozen = false;
    await game.play(2);
    expect(Math.abs(ServerTool.timestamp - game.platform.time)).toBeLessThan(2000);
    await earn(1);
    expect(sent('cheat')).toBe(0);
  });

  it('a login on another device ends the game here with a message', async () => {
    await start();
    await server.db.change('UPDATE accounts SET session = NULL', {});
    await earn(5);
    await until(() => screenText().includes('Your login has ended'));
  });

  it('tells of a lost connection also when nothing more arrives', async () => {
    let isCut = false;
    const prefabsWhileOnline = Object.entries(assets.prefabs).map(([path, load]) => [
      path,
      () => (isCut ? Promise.reject(new TypeError('offline')) : load()),
    ]);
    game = startGame({ ...assets, prefabs: Object.fromEntries(prefabsWhileOnline) });
    await beginBoot(game, { server });
    await until(isPlayable);
    isCut = true;
    GViewTop.loadView('ViewTask');
    await until(() => screenText().includes('No connection'));
    server.fail(UPLOAD, 'down');
    forceCheckCheat(() => {});
    await until(() => shows('ViewConfirm'));
  });

  it('asks to keep the storage once, when the player comes home, and not at a start', async () => {
    const keepStorage = vi.fn();
    await start({}, { page: { ...silentPage, keepStorage } });
    GRecord.setMainTask(20, 0);
    const asked: number[] = [];
    for (const map of [1, MAIN_MAP_ID, 1, MAIN_MAP_ID]) {
      asked.push(keepStorage.mock.calls.length);
      director.changeMap(map);
      await until(() => director.mapId === map && !director.isTravelling);
    }
    expect([...asked, keepStorage.mock.calls.length]).toEqual([0, 0, 1, 1, 1]);
  });

  it('a purchase goes from the order through the pay sheet to its close', async () => {
    await start();
    const paid = vi.fn((order?: OpenOrder) => order?.finish());
    Channel.instance.pay('jf52', 0, 0.99, false, paid);
    await game.play(1);
    expect(paid).toHaveBeenCalledOnce();
    expect(await server.db.all('SELECT status FROM orders', {})).toEqual([{ status: CCD.OrderStatus.FINISHED }]);
  });
});
