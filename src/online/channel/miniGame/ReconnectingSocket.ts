import { CD } from '../../../base/define/CD.ts';
import { error } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import { Channel } from '../Channel.ts';
import { guard, type Runtime, type SocketTask } from './runtime.ts';

/** Milliseconds between two attempts. */
const RETRY_PAUSE = 5000;
const NORMAL_CLOSURE = 1000;

/** A web socket of the runtime that connects again until it is closed. Its messages are sent as `OnSocketMessage`. */
export class ReconnectingSocket {
  private isWanted = true;
  private task: SocketTask | undefined;

  constructor(
    private readonly runtime: Runtime,
    private readonly url: string,
  ) {
    this.connect();
  }

  /** False once either side has closed it for good. */
  get isAlive(): boolean {
    return this.isWanted;
  }

  close(): void {
    this.isWanted = false;
    this.task?.close();
    this.task = undefined;
  }

  private connect(): void {
    if (!this.isWanted) return;
    const retry = () => void engine.platform.setTimer(() => this.connect(), RETRY_PAUSE);
    const task = guard(this.runtime.connectSocket({ url: this.url, fail: retry }));
    task?.onOpen(() => {
      if (this.isWanted) this.task = task;
      else task.close();
    });
    task?.onClose(({ code, reason }) => {
      if (code !== NORMAL_CLOSURE || reason === 'interrupted') retry();
      else this.isWanted = false;
    });
    task?.onError(error);
    task?.onMessage(({ data }) => {
      if (data) Channel.sendMessage(CD.MessageKey.OnSocketMessage, data);
    });
  }
}
