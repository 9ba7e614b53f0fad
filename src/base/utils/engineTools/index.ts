export { assert, error, log, PType, warn } from '../log.ts';
export * from './actions.ts';
export * from './events.ts';
export * from './nodes.ts';
export * from './records.ts';
export * from './resources.ts';
export * from './scrollViews.ts';
