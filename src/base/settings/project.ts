/** What the game build is, and which groups of nodes collide. */
export const PROJECT = {
  platform: 'web-mobile',
  orientation: 'portrait',
  launchScene: 'SceneStartBramor',
  groups: [
    'default',
    'game',
    'ui',
    'map',
    'hero',
    'hero_mgr',
    'enemy',
    'collection',
    'bullet',
    'wrap_gate',
    'hero_building',
    'script',
    'returning_hero',
  ],
  /** Every pair that collides, named once. */
  collisions: {
    map: ['hero', 'returning_hero', 'hero_mgr', 'enemy'],
    hero: ['hero', 'enemy', 'bullet'],
    // A hero that runs back to the leader: in a narrow place a foe or a mate would hold it for good.
    returning_hero: ['bullet'],
    hero_mgr: ['wrap_gate', 'script'],
    enemy: ['enemy', 'bullet', 'hero_building'],
    bullet: ['hero_building'],
  },
} as const;
