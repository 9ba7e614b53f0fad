export * as CCTools from './engineTools/index.ts';
