export * as VeskAssetManager from './manager/index.ts';
