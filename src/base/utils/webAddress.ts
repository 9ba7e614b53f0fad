/** Whether an address is http or https. Addresses from a server may name anything, and only these are used. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);
