/** How the team can get to a map: for free through its portal or the portable gate, for a ticket, or not at all. */
export type TravelOffer = 'portal' | 'gate' | 'ticket' | null;

export interface Destination {
  /** The team is there. */
  isHere: boolean;
  isUnlocked: boolean;
  portal: 'none' | 'closed' | 'open';
  hasGate: boolean;
}

/** Free travel needs `isSafe`: no enemy near the leader. */
export function travelOffer({ isHere, isUnlocked, portal, hasGate }: Destination, isSafe: boolean): TravelOffer {
  if (isHere) return null;
  if (isSafe && portal === 'open') return 'portal';
  if (isSafe && portal === 'none' && hasGate) return 'gate';
  return isUnlocked ? 'ticket' : null;
}
