// Who has played on this device. A player is a login in an area and a save slot. The id on the server does not count,
// because a server that has lost its data may give out another.

import { CCTools } from '../../base/utils/CCTools.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { playerMark } from '../../online/server/signing.ts';
import { GAME_KEY } from './save.ts';

export interface Player {
  mark: string;
  /** Whether the server has all of his record. */
  isSent: boolean;
  /** His latest id on the server. Older versions did not store it. */
  uid?: number;
}

const playersKey = (): string => `${GAME_KEY}_players`;
const switchKey = (): string => `${GAME_KEY}_switch`;

/** Names the player who has logged in. */
export function currentMark(area = ServerTool.areaId, slot = ServerTool.saveId): string {
  const { openid, uid } = ServerTool;
  return playerMark(openid ?? uid, area, slot);
}

/** The players whose records the device has, the latest last. */
export function readPlayers(): Player[] {
  const stored: unknown = CCTools.loadRecord(playersKey());
  return Array.isArray(stored) ? stored : [];
}

export const savePlayers = (players: readonly Player[]): void => void CCTools.saveRecord(players, playersKey());

/** The area and save slot in which the account played last on this device. */
export function lastPlaceHere<Area extends { id: number }>(areas: readonly Area[]) {
  const places = areas.flatMap((area) => [1, 2].map((slot) => ({ area, slot, mark: currentMark(area.id, slot) })));
  return readPlayers()
    .map(({ mark }) => places.find((place) => place.mark === mark))
    .findLast(Boolean);
}

/** Whether the device keeps the record of somebody else who has this id. */
export const isOtherPlayerHere = (uid: number): boolean =>
  uid !== ServerTool.uid && readPlayers().some((player) => player.uid === uid);

/** Remembers a switch to another save slot for the next start, because the server has not heard of it. */
export const noteSwitch = (slot: number): void => void CCTools.saveRecord({ mark: currentMark(), slot }, switchKey());

/** Forgets the switch, and returns its save slot if the player who has logged in made it. */
export function takeSwitch(): number | undefined {
  const { mark, slot } = CCTools.loadRecord<{ mark: string; slot: number }>(switchKey()) ?? {};
  CCTools.removeRecord(switchKey());
  return mark === currentMark() ? slot : undefined;
}
