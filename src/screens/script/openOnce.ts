import type { ComponentOf } from '../../base/assets/Components.ts';
import type { AD } from '../../base/define/AD.ts';
import { isValid } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';

/**
 * Sets up the view of event scripts that `find` answers, or opens one for that. Of two that were asked for at once only
 * the first stays, with what the second was to show.
 */
export function openOnce<Name extends AD.CptName>(
  name: Name,
  find: () => ComponentOf<Name> | null,
  setUp: (view: ComponentOf<Name>) => void,
  fail?: () => void,
): void {
  const open = find();
  if (isValid(open)) {
    setUp(open);
    return;
  }
  const arrived = (view: ComponentOf<Name>) => {
    const other = find();
    if (isValid(other)) view.node.destroy();
    setUp(isValid(other) ? other : view);
  };
  GViewTop.loadView(name, GViewTop.instance?.scriptUI, arrived, fail);
}
