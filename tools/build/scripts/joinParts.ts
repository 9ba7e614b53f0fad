import type { WrittenScript } from '../../../content/scripts/kit/script.ts';

/** Scripts that any number of files may add events to. */
export const isWrittenInParts = ({ name }: WrittenScript): boolean => name === 'Teach' || name === 'Area';

const groupByName = <T extends { name: string }>(entries: readonly T[]): T[][] =>
  [...new Set(entries.map(({ name }) => name))].map((name) => entries.filter((entry) => entry.name === name));

/** Joins the parts of each script. The orders of events with the same name run one after the other. */
export const joinParts = (scripts: readonly WrittenScript[]): WrittenScript[] =>
  groupByName(scripts).map((parts) => ({
    name: parts[0].name,
    events: groupByName(parts.flatMap(({ events }) => events)).map((same) => ({
      ...same[0],
      orders: same.flatMap(({ orders }) => orders),
    })),
  }));
