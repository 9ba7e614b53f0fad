export * as AD from './assets/index.ts';
