const environment: Readonly<Record<string, string | undefined>> = import.meta.env;

/** What the game shares with its server; a build for another server sets these variables. */
export const settings = {
  /** The key of everything that is sent enciphered: 16 characters. */
  cipherKey: environment.VITE_CIPHER_KEY || '6D1F9A43C07BE258',
  /** The initialisation vector until a sender sets its own: 16 characters. */
  cipherVector: environment.VITE_CIPHER_VECTOR || 'B82E50F7394AC61D',
};
