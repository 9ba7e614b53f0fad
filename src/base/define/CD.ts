export * as CD from './channel/platform.ts';
