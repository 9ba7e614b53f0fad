/** How many letters have to be added, removed or replaced to make one word of the other. */
function distance(one: string, other: string): number {
  let row = [...Array(other.length + 1).keys()];
  for (let i = 1; i <= one.length; i++) {
    const next = [i];
    for (let j = 1; j <= other.length; j++) {
      next[j] = Math.min(row[j] + 1, next[j - 1] + 1, row[j - 1] + (one[i - 1] === other[j - 1] ? 0 : 1));
    }
    row = next;
  }
  return row[other.length];
}

/** The names that somebody may have meant, the likeliest first. */
export function nearNames(wanted: string, names: Iterable<string>, most = 5): string[] {
  const low = wanted.toLowerCase();
  const cost = (name: string) => (name.toLowerCase().includes(low) ? 0 : distance(low, name.toLowerCase()));
  return [...new Set(names)]
    .map((name) => ({ name, cost: cost(name) }))
    .filter((near) => near.cost <= Math.max(2, wanted.length / 2))
    .sort((a, b) => a.cost - b.cost || a.name.length - b.name.length)
    .slice(0, most)
    .map(({ name }) => name);
}
