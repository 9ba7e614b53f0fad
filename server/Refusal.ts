import type { ReplyCode } from '../src/online/server/protocol.ts';

/** Ends a request with a code other than 200. Handlers throw it before they change anything. */
export class Refusal extends Error {
  constructor(readonly code: ReplyCode) {
    super(`Refused with code ${code}`);
  }
}
