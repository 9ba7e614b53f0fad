import { assert, type ListData, type ListItemData } from './VeskScriptDefine.ts';

const MISSING = 'initVeskListItem error!';

/** One choice of a script list. */
export class VeskListItem {
  m_iId = 0;
  m_sContent = '';

  initVeskListItem(entry: ListItemData | null): this {
    assert(entry, MISSING);
    this.m_iId = entry?.id ?? 0;
    this.m_sContent = entry?.content ?? '';
    return this;
  }
}

/** A named list of choices that order parameters refer to by position. */
export class VeskList {
  m_sKey = '';
  m_arrListItems: VeskListItem[] = [];

  initVeskList(entry: ListData | null): this {
    assert(entry?.items, MISSING);
    this.m_sKey = entry?.key ?? '';
    this.m_arrListItems = (entry?.items ?? []).map((item) => new VeskListItem().initVeskListItem(item));
    return this;
  }
}
