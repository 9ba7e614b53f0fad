import type { CCD } from './define/CCD.ts';
import { definePorts } from './definePorts.ts';

/** What the base layer needs of later layers. */
export const ports = definePorts<{
  ChannelConfig: {
    readonly channel: CCD.ChannelId;
    readonly language: string;
    /** Whether the build is under review. */
    isPV(): boolean;
  };
  Channel: { vibrateShort(level: number): void };
  GRecord: { checkResItem(item: number, count: number): boolean };
}>('base');
