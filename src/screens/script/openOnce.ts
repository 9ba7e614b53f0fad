import type { AD } from '../../base/define/AD.ts';
import { type Component, isValid } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';

/**
 * Sets up the view of event scripts that `find` answers, or opens one for that. Of two that were asked for at once only
 * the first stays, with what the second was to show.
 */
export function openOnce<T extends Component>(
  name: AD.CptName,
  find: () => T | null,
  setUp: (view: T) => void,
  fail?: () => void,
): void {
  const open = find();
  if (isValid(open)) {
    setUp(open);
    return;
  }
  const arrived = (view: T) => {
    const other = find();
    if (isValid(other)) view.node.destroy();
    setUp(isValid(other) ? other : view);
  };
  GViewTop.loadView<T>(name, GViewTop.instance?.scriptUI, arrived, fail);
}
