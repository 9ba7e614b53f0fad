import { SOURCES, type Source, sourceId } from './kit/sources.ts';
import { table } from './kit/table.ts';

export default table('ResPathDetailData', (row) => {
  for (const [source, data] of Object.entries(SOURCES)) {
    row({ id: sourceId(source as Source), name: `source_name_${source}`, desc: `source_desc_${source}`, ...data });
  }
});
