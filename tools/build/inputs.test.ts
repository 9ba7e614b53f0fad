import { expect, test } from 'vitest';
import { inputsOf } from './inputs.ts';

test.each([
  ['maps', 'content/tables/kit/roles.ts'],
  ['scripts', 'src/battle/fighters/rush.ts'],
  ['tables', 'src/battle/enemies/EnemyFormula.ts'],
])('%s are built again when %s changes, which their content imports', (builder, file) => {
  expect(inputsOf(builder)).toContain(file);
});
