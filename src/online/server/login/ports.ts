import { resetOnRestart } from '../../../engine/index.ts';

/** The parameters of the link that opened the game. */
export type LaunchQuery = Readonly<Record<string, string | number | undefined>>;

/** What the login needs of the WeChat or Byte runtime. */
export interface MiniGameLogin {
  readonly appId: string;
  /** Asks for a one-time code. Rejects when the platform's login fails. */
  login(options: { timeout?: number }): Promise<{ code?: string; anonymousCode?: string }>;
  launchQuery(): LaunchQuery | null;
  /** Subscribes to the game's returns to the foreground. */
  onShow(handler: (query: LaunchQuery | null) => void): void;
}

/** What the login needs of the Pelvar publisher's SDK. */
export interface PublisherLogin {
  login(): Promise<{ uid: string; sign: string }>;
  roleCreate(role: { roleId: string; roleName: string; serverId: string; serverName: string }): void;
}

/** The adapter of a mini-game channel fills the slot of its platform. Without one, the login fails. */
export const loginPorts = resetOnRestart<{ miniGame: MiniGameLogin | null; publisher: PublisherLogin | null }>({
  miniGame: null,
  publisher: null,
});
