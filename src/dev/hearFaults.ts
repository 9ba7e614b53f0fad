/** Hears of every mistake that the game tells the console about and survives: errors, missing texts and pictures. */
export function hearFaults(heard: (fault: Error | string) => void): void {
  for (const level of ['warn', 'error'] as const) {
    const tell = console[level];
    console[level] = (...values: unknown[]) => {
      tell(...values);
      const error = values.find((value) => value instanceof Error);
      if (error) heard(error);
      else if (/^(Text|Picture) "/.test(String(values[0]))) heard(String(values[0]));
    };
  }
}
