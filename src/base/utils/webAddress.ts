import { engine } from '../../engine/index.ts';

/** Whether an address is http or https. Addresses from a server may name anything, and only these are used. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/**
 * The full address of a path on a site. The site may lack its last "/", or be relative to the page; "" is the page's own
 * folder. A path that is a full address itself stays as it is.
 */
export function addressOn(site: string, path: string): string {
  const folder = new URL(site.replace(/[^/]$/, '$&/') || '.', engine.platform.page.address);
  return new URL(path.replace(/^\/+/, ''), folder).href;
}

export type QueryValues = Readonly<Record<string, string | number | boolean>>;

/** Adds parameters to an address, which keeps those of its own. */
export function withQuery(address: string, values: QueryValues): string {
  const pairs = Object.entries(values).map(([name, value]) => [name, String(value)]);
  if (pairs.length === 0) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${new URLSearchParams(pairs)}`;
}
