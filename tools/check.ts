// npm run check: looks for wrong imports, then for faults in the content and for what it names but nobody has made.
import { findWrongImports } from './imports.ts';

const faults = findWrongImports();
if (faults.length > 0) {
  console.error(`${faults.join('\n')}\n\nWrong imports: ${faults.length}`);
  process.exit(1);
}
// Loaded only now, since a wrong import can keep the game's modules from loading.
await import('./references.ts');
