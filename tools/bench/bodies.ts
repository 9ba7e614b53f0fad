/*
 * Plays the model battle directly on planck, with one body for each fighter and bullet and a
 * single static body that carries all solid cells. Each moving body holds its fighter or bullet as
 * user data, and this is the link between rules and physics. A step takes velocities from the
 * rules, lets the world move the bodies, then writes the positions back and starts spent bullets
 * anew.
 */
import { type Body, Box, Circle, type Contact, Settings, Vec2, World } from 'planck';
import { type Battle, BULLET_RADIUS, FIGHTER_RADIUS, type Fighter, type Mover, STEP, TILE } from './battle.ts';

/**
 * Each category is a bit of its own, so that a mask can combine them.
 */
const WALL = 1;
const FIGHTER = 2;
const BULLET = 4;

/** The bodies of the battle on the bare physics library, as fast as it goes. Gives the function that plays one step. */
export function createBodies(battle: Battle): () => void {
  // These settings belong to the whole library, not to this world. The library's length tolerances
  // grow with the units per metre.
  Settings.lengthUnitsPerMeter = 64;
  Settings.aabbMultiplier = 6;
  const world = new World({ gravity: { x: 0, y: 0 }, allowSleep: false, continuousPhysics: false });
  const ground = world.createBody();
  for (const cell of battle.solid) {
    const { x, y } = battle.centre(cell);
    const shape = new Box(TILE / 2, TILE / 2, new Vec2(x, y));
    ground.createFixture({ shape, filterCategoryBits: WALL, friction: 0 });
  }
  const fighters = battle.fighters.map((fighter) => {
    const body = world.createBody({ type: 'dynamic', position: fighter, fixedRotation: true, userData: fighter });
    const shape = new Circle(FIGHTER_RADIUS);
    body.createFixture({ shape, density: 1, friction: 0, filterCategoryBits: FIGHTER });
    return body;
  });
  const bullets = battle.bullets.map((bullet) => {
    const linearVelocity = { x: bullet.vx, y: bullet.vy };
    const body = world.createBody({ type: 'kinematic', position: bullet, linearVelocity, userData: bullet });
    const shape = new Circle(BULLET_RADIUS);
    // The mask leaves only fighters to meet, so bullets fly through walls.
    body.createFixture({ shape, isSensor: true, filterCategoryBits: BULLET, filterMaskBits: FIGHTER });
    return body;
  });

  // Contacts are reported while the world is locked, when no body may be moved, so bullets wait
  // here until the step is over. As a set, it places a bullet once even if it hits two fighters in
  // the same step.
  const spent = new Set<Body>();
  world.on('begin-contact', (contact: Contact) => {
    const a = contact.getFixtureA();
    const b = contact.getFixtureB();
    if (!a.isSensor() && !b.isSensor()) return;
    // The order of the two fixtures is not fixed, but only bullets are sensors.
    const [bullet, fighter] = a.isSensor() ? [a, b] : [b, a];
    battle.hit(fighter.getBody().getUserData() as Fighter);
    spent.add(bullet.getBody());
  });

  const velocity = new Vec2();
  return () => {
    battle.tick();
    for (const body of fighters) {
      const { vx, vy } = body.getUserData() as Fighter;
      velocity.set(vx, vy);
      body.setLinearVelocity(velocity);
    }
    world.step(STEP);
    for (const body of fighters) {
      const fighter = body.getUserData() as Fighter;
      const { x, y } = body.getPosition();
      fighter.x = x;
      fighter.y = y;
    }
    for (const body of bullets) {
      const bullet = body.getUserData() as Mover;
      const { x, y } = body.getPosition();
      bullet.x = x;
      bullet.y = y;
      if (battle.isOutside(x, y)) spent.add(body);
    }
    for (const body of spent) {
      const bullet = battle.place(body.getUserData() as Mover);
      // The body needs the new place too, or the next step would copy the old flight back over it.
      body.setPosition(bullet);
      body.setLinearVelocity({ x: bullet.vx, y: bullet.vy });
    }
    spent.clear();
  };
}
