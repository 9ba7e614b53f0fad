export * from './database.ts';
export * from './fonts.ts';
export * from './icons.ts';
export * from './prefabs.ts';
export * from './sprites.ts';
