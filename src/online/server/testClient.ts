import { onTestFinished } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import { startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ServerTool } from './ServerTool.ts';

/** Starts an operation with the given callback. */
export type Operation = (done: (...values: unknown[]) => void) => void;

/** The server client alone, online against a fresh test server and not yet logged in. */
export async function startClient() {
  const server = await startTestServer();
  onTestFinished(() => server.db.close());
  const platform = createTestPlatform({ fetch: server.fetch });
  startEngine(platform);
  ServerTool.init(server.address);
  ServerTool.offline = false;

  /** The keys of the toasts, and the names of the dialogs, that were asked for. */
  const shown: string[] = [];
  stub(DictManager, { getString: (key) => key });
  GConfig.onEvent(GD.OnMessage.ShowToast, (key) => void shown.push(key));
  GConfig.onEvent(GD.OnMessage.LoginErrorExit, () => void shown.push('exit dialog'));
  GConfig.onEvent(GD.OnMessage.CheatTip, () => void shown.push('cheat dialog'));

  /** Runs an operation and returns the arguments of every call of its callback, also those that come later. */
  async function answersOf(operation: Operation): Promise<unknown[][]> {
    const answers: unknown[][] = [];
    operation((...values) => answers.push(values));
    await server.idle();
    return answers;
  }

  /** Lets time pass on the device, second by second. */
  async function wait(seconds: number): Promise<void> {
    for (let second = 0; second < seconds; second++) {
      platform.advance(1000);
      await server.idle();
    }
  }

  return { server, platform, shown, answersOf, wait };
}

export type TestClient = Awaited<ReturnType<typeof startClient>>;
