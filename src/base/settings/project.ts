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
  ],
  /** Every pair that collides, named once. */
  collisions: {
    map: ['hero', 'hero_mgr', 'enemy'],
    hero: ['hero', 'enemy', 'bullet'],
    hero_mgr: ['wrap_gate', 'script'],
    enemy: ['enemy', 'bullet', 'hero_building'],
    bullet: ['hero_building'],
  },
} as const;
