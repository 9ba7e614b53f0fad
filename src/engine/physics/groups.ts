/** For each group the groups that it touches; one direction is enough. */
export type GroupPairs = Readonly<Record<string, readonly string[]>>;

/** The bit of a group and those of all groups that it touches. */
export interface GroupFilter {
  category: number;
  mask: number;
}

/** Turns names and pairs of groups into the bits by which the physics world tells who touches whom. */
export function groupFilters(groups: readonly string[], pairs: GroupPairs): Map<string, GroupFilter> {
  if (groups.length > 16) throw new Error('There is room for 16 groups');
  const filters = new Map(groups.map((name, index) => [name, { category: 1 << index, mask: 0 }]));
  const filterOf = (name: string): GroupFilter => {
    const filter = filters.get(name);
    if (!filter) throw new Error(`There is no group "${name}"`);
    return filter;
  };
  for (const [name, others] of Object.entries(pairs)) {
    for (const other of others) {
      filterOf(name).mask |= filterOf(other).category;
      filterOf(other).mask |= filterOf(name).category;
    }
  }
  return filters;
}
