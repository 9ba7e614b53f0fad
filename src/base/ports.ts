import { CCD } from './define/CCD.ts';
import { CD } from './define/CD.ts';

/** What this room asks of services that stand above it. */
interface Ports {
  ChannelConfig: {
    readonly channel: CCD.ChannelId;
    readonly platform: CD.PlatformType;
    readonly language: string;
    /** Whether the build is under review. */
    isPV(): boolean;
  };
  Channel: { vibrateShort(level: number): void };
  GRecord: { checkResItem(item: number, count: number): boolean };
}

/**
 * Each slot has the name of the class that fills it at start. Rooms above add slots of their own to the same object:
 * `ports.ChannelConfig = ChannelConfig` fills one for the whole game.
 */
export const ports: Ports = {
  ChannelConfig: {
    channel: CCD.ChannelId.Null,
    platform: CD.PlatformType.Null,
    language: CD.Language.ZhCn,
    isPV: () => false,
  },
  Channel: { vibrateShort() {} },
  GRecord: { checkResItem: () => true },
};
