// The drawing library asks the browser who it is as soon as it is loaded; without a browser there is nobody to ask.
if (!('navigator' in globalThis)) {
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent: '', platform: '' }, configurable: true });
}
