/*
 * Simulates an event without running it. The flat list of orders becomes a tree of blocks, and a
 * set of possible states is then walked through that tree: conditions split the set, endings empty
 * it. Each state holds only the number of input blocks and whether the owed order was given.
 * Faults gather in one shared set, so a fault met on several ways is reported once.
 */
import { ORDER_IDS, type Order, type OrderName } from '../../../content/scripts/kit/script.ts';
import { SuspendTag } from '../../../src/battle/scripting/GScriptDefine.ts';
import { CLOSING_BRACKETS } from '../../../src/scripts/VeskScriptDefine.ts';

/** An order, with the orders between its brackets if it opens a block. */
interface Element extends Order {
  body: Element[];
}

/** One way through an event, as far as it has got. */
interface Path {
  inputBlocks: number;
  /** Whether the order that the event owes has been given. */
  isSettled: boolean;
}

/** These end the event, or break it together with its enemy. */
const ENDINGS: readonly OrderName[] = ['sys_complete', 'hero_attackOver', 'emy_attackOver', 'emy_destroy'];
const FIRING: readonly OrderName[] = ['hero_attack', 'emy_attack'];

/** Null when a bracket has no partner. */
function nest(orders: readonly Order[]): Element[] | null {
  const closers = [...CLOSING_BRACKETS.values()];
  const root: Element[] = [];
  const open: Element[] = [];
  for (const order of orders) {
    const [id, block] = [ORDER_IDS[order.name], open.at(-1)];
    if (closers.includes(id)) {
      // A closer must match the innermost open block, so crossed blocks fail as well as surplus
      // closers.
      if (!block || CLOSING_BRACKETS.get(ORDER_IDS[block.name]) !== id) return null;
      open.pop();
      continue;
    }
    if (order.name === 'order_else' && block?.name !== 'order_if') return null;
    const element = { ...order, body: [] };
    // The tree and the stack hold the same object, so orders added to its body later show up in
    // the tree.
    (block?.body ?? root).push(element);
    if (CLOSING_BRACKETS.has(id)) open.push(element);
  }
  return open.length === 0 ? root : null;
}

/**
 * Merges equal states after a condition. Otherwise ten conditions in a row would leave 1024 paths
 * to follow.
 */
const distinct = (paths: Path[]): Path[] => [...new Map(paths.map((path) => [JSON.stringify(path), path])).values()];

/** Follows every way through an event. One of the `owed` orders, if there are any, must be given on each. */
export function checkFlow(orders: readonly Order[], owed: readonly OrderName[]): string[] {
  const tree = nest(orders);
  if (!tree) return ['its brackets do not pair'];
  const faults = new Set<string>();

  const end = (paths: Path[]) => {
    if (paths.some((path) => path.inputBlocks > 0)) faults.add('it can end with the input blocked');
    if (paths.some((path) => !path.isSettled)) faults.add(`it can end without ${owed[0]}`);
  };
  const walk = (elements: Element[], paths: Path[]): Path[] => elements.reduce(follow, paths);

  function follow(before: Path[], { name, values, body }: Element): Path[] {
    // Settled before the test for endings, so an owed order that itself ends the event counts as
    // given.
    const paths = owed.includes(name) ? before.map((path) => ({ ...path, isSettled: true })) : before;
    if (ENDINGS.includes(name)) {
      end(paths);
      // No path goes on from here. Later orders in the same list are still visited, but with no
      // paths, so only checks on a block's structure can report there.
      return [];
    }
    switch (name) {
      case 'order_if': {
        // Searches only the direct body, as the "else" of a nested condition belongs to that one.
        // Without an "else", the empty second branch carries the paths past the block unchanged.
        const at = body.findIndex((element) => element.name === 'order_else');
        const branches = at < 0 ? [body, []] : [body.slice(0, at), body.slice(at + 1)];
        return distinct(branches.flatMap((branch) => walk(branch, paths)));
      }
      case 'order_loop':
        for (const path of paths) {
          // Each path walks the body alone, so that its count is compared with its own start. A
          // body that always ends the event returns no path and so cannot drift.
          const drifts = walk(body, [path]).some((after) => after.inputBlocks !== path.inputBlocks);
          if (drifts) faults.add('a round of its loop changes the number of input blocks');
        }
        // The paths from before the loop go on, so an owed order given only inside the loop does
        // not settle them.
        return paths;
      case 'order_sync': {
        const names = body.map((element) => element.name);
        if (names.length === 0) faults.add('an empty sync block never ends');
        if (names.includes('order_wait')) faults.add('a wait directly inside a sync block does nothing');
        if (names.some((one) => FIRING.includes(one)) && names.some((one) => ENDINGS.includes(one))) {
          faults.add('it fires and ends in the same frame, which loses the volley');
        }
        return walk(body, paths);
      }
      case 'sys_ctrl':
        if (values[0] && paths.some((path) => path.inputBlocks === 0))
          faults.add('it releases input that it has not blocked');
        // A truthy value releases and anything else blocks. The count stops at 0, so a surplus
        // release cannot cancel a later block: release then block gives 0, then 1, and the open
        // block is still reported.
        return paths.map((path) => ({ ...path, inputBlocks: Math.max(0, path.inputBlocks + (values[0] ? -1 : 1)) }));
      case 'sys_suspend':
      case 'show_touch_area':
        if (values.at(-1) === SuspendTag.TeachStep && paths.some((path) => path.inputBlocks > 0)) {
          faults.add('it waits for the player while the input is blocked');
        }
        return paths;
      default:
        return walk(body, paths);
    }
  }

  // Running off the last order counts as an ending too. With nothing owed, paths start out
  // settled, so the message that names the first owed order is never built from an empty list.
  end(walk(tree, [{ inputBlocks: 0, isSettled: owed.length === 0 }]));
  return [...faults];
}
