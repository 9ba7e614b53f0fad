import { ports } from '../ports.ts';

/** Whether the running build has the row. */
export function isAvailable(row: { readonly channel: readonly number[]; readonly isPV?: boolean }): boolean {
  const { ChannelConfig } = ports;
  return row.channel.includes(ChannelConfig.channel) && (row.isPV !== false || !ChannelConfig.isPV());
}
