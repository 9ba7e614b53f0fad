import { CCD } from '../../../../src/base/define/CCD.ts';

/** All builds of the game. */
export const BUILDS: readonly number[] = Object.values(CCD.ChannelId).filter((channel) => channel >= 0);

export const isEverywhere = ({ channel }: { channel: readonly number[] }) =>
  BUILDS.every((build) => channel.includes(build));

/** Whether each value is larger than the one before it. */
export const rises = (values: readonly number[]) =>
  values.every((value, index) => index === 0 || value > values[index - 1]);

export const isDistinct = (values: readonly unknown[]) => new Set(values).size === values.length;

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** Whether the lists run side by side. */
export const isAligned = (...lists: readonly (readonly unknown[])[]) =>
  lists.every(({ length }) => length === lists[0].length);
