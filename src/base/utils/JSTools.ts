export * as JSTools from './tools/index.ts';
