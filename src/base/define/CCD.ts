export * as CCD from './channel/build.ts';
