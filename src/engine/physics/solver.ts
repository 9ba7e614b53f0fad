// Keeps solids out of each other. Bodies neither spin, bounce nor rub, so a contact only pushes along its normal.
import type { Contact } from './Contacts.ts';

const ITERATIONS = 2;
/** Solids may overlap by so many units, so that resting ones keep their contact and do not tremble. */
const ALLOWED_OVERLAP = 0.32;
/** The share of a deeper overlap that one iteration removes, and the most units that it may push by. */
const CORRECTION = { share: 0.2, most: 12.8 };

/** Takes from the velocities of bodies what would carry them further into each other. */
export function stopApproaching(contacts: readonly Contact[]): void {
  // A crowd presses much as it did in the last step. Starting from that lets so few iterations suffice.
  for (const contact of contacts) applyImpulse(contact, contact.impulse);
  for (let iteration = 0; iteration < ITERATIONS; iteration++) {
    for (const contact of contacts) {
      const a = contact.older.body;
      const b = contact.newer.body;
      const approach = (a.velocityX - b.velocityX) * contact.normalX + (a.velocityY - b.velocityY) * contact.normalY;
      const impulse = Math.max(0, contact.impulse + approach / (a.inverseMass + b.inverseMass));
      applyImpulse(contact, impulse - contact.impulse);
      contact.impulse = impulse;
    }
  }
}

function applyImpulse({ older: { body: a }, newer: { body: b }, normalX, normalY }: Contact, impulse: number): void {
  a.velocityX -= normalX * impulse * a.inverseMass;
  a.velocityY -= normalY * impulse * a.inverseMass;
  b.velocityX += normalX * impulse * b.inverseMass;
  b.velocityY += normalY * impulse * b.inverseMass;
}

/** Adds to the moves of this step what eases overlapping bodies apart. It gives them no speed. */
export function pushApart(contacts: readonly Contact[]): void {
  for (let iteration = 0; iteration < ITERATIONS; iteration++) {
    for (const { older, newer, normalX, normalY, width } of contacts) {
      const a = older.body;
      const b = newer.body;
      const overlap = (a.moveX - b.moveX) * normalX + (a.moveY - b.moveY) * normalY - width - ALLOWED_OVERLAP;
      if (overlap <= 0) continue;
      const push = Math.min(CORRECTION.share * overlap, CORRECTION.most) / (a.inverseMass + b.inverseMass);
      a.moveX -= normalX * push * a.inverseMass;
      a.moveY -= normalY * push * a.inverseMass;
      b.moveX += normalX * push * b.inverseMass;
      b.moveY += normalY * push * b.inverseMass;
    }
  }
}
