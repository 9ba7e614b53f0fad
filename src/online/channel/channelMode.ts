import { engine } from '../../engine/index.ts';
import { HttpTool } from '../HttpTool.ts';

/** What a channel's operators can change while the game is out. Every field is optional. */
export interface ChannelMode {
  /** The lowest game version that the channel admits. */
  readonly gv?: number;
  /** The game version that is under review. */
  readonly pv?: number;
  /** The chance of an interstitial, in percent. */
  readonly i?: number;
  /** The notice in simplified Chinese, traditional Chinese and English. */
  readonly gg?: string;
  readonly gg_hk?: string;
  readonly gg_en?: string;
  /** The visits to the town on which the notice opens by itself. */
  readonly gga?: readonly number[];
  /** Addresses of the notice's picture, its picture under review, and the QR codes. */
  readonly ggImg1?: string;
  readonly ggImg2?: string;
  readonly ggImg3?: string;
  /** Community links. */
  readonly url?: string;
  readonly urlfb?: string;
  readonly urldis?: string;
  /** A chat group's number. */
  readonly qq?: number | string;
  readonly shareStr?: string;
  readonly shareImg?: string;
  readonly shareId?: string;
  /** Customer-service lines, under the keys that their labels name. */
  readonly [field: string]: unknown;
}

const ATTEMPTS = 3;
/** Milliseconds between two attempts. */
const PAUSE = 500;

const isMode = (body: unknown): body is ChannelMode =>
  typeof body === 'object' && body !== null && !Array.isArray(body);

/** Fetches the mode record; null when no attempt gave a readable one. */
export async function fetchChannelMode(address: string): Promise<ChannelMode | null> {
  for (let attempt = 1; ; attempt++) {
    const body = await new Promise((resolve) => HttpTool.requestGet(address, null, resolve, () => resolve(null)));
    if (isMode(body)) return body;
    if (attempt === ATTEMPTS) return null;
    await new Promise<void>((resolve) => engine.platform.setTimer(resolve, PAUSE));
  }
}
