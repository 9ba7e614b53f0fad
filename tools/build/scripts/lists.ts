import type { OrderName } from '../../../content/scripts/kit/script.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { type ListItemData, ListType } from '../../../src/scripts/VeskScriptDefine.ts';

interface ScriptList {
  key: string;
  items: readonly ListItemData[];
}

const listOf = (key: string, ids: Readonly<Record<string, number>>): ScriptList => ({
  key,
  items: Object.entries(ids).map(([content, id]) => ({ id, content })),
});

const { NewServer: _, ...announced } = GD.FuncId;
const UNLOCK = listOf('unlock', { None: -1, ...announced });
const TOAST_TIMES = listOf('5f0c8a7e3b9d4e21a6c47d18b2e90f35', GD.ToastTime);

export const COMMON_LISTS = [listOf('Dir', { Up: 0, Down: 1, Left: 2, Right: 3 }), UNLOCK];
export const PRIVATE_LISTS = [TOAST_TIMES];

/** The list that the list parameter of an order chooses from. */
export const LIST_OF_ORDER: Partial<Record<OrderName, { listType: number; list: ScriptList }>> = {
  show_toast: { listType: ListType.Private, list: TOAST_TIMES },
  show_view_unlock: { listType: ListType.Common, list: UNLOCK },
};
