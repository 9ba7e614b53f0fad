export * from './components.ts';
export * from './paths.ts';
export * from './scenes.ts';
