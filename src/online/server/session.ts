import { resetOnRestart } from '../../engine/index.ts';

interface Session {
  /** Without a server every operation is answered on the device. */
  offline: boolean;
  isLogin: boolean;
  /** The player's id on the server; -1 before the login. */
  uid: number;
  /** Whether the account is a developer's. */
  isGM: boolean;
  openid: string | null;
  nickname: string | null;
  avatar: string | null;
  /** The save slot, 1 or 2. */
  saveId: number;
  areaId: number;
  areaName: string;
  /** The player's level, which the record keeps up to date for the payment reports. */
  userLv: number;
}

/** Who plays, and where. */
export const session = resetOnRestart<Session>({
  offline: true,
  isLogin: false,
  uid: -1,
  isGM: false,
  openid: null,
  nickname: null,
  avatar: null,
  saveId: 1,
  areaId: 1,
  areaName: '',
  userLv: 1,
});
