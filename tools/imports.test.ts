import { expect, it } from 'vitest';
import { findWrongImports } from './imports.ts';

it.each([
  ['src/record/GRecord.ts', "import { Node } from '../engine/index.ts';\nimport { GD } from '../base/GD.ts';", []],
  ['src/shop/Shop.ts', "import { Hero } from '../heroes/Hero.ts';", []],
  [
    'src/record/GRecord.ts',
    "import { a } from './a.ts';\n\nimport type { ViewForge } from '../screens/ViewForge.ts';",
    ['src/record/GRecord.ts:3: record must not import screens, a later layer: call it through ports.ts'],
  ],
  [
    'src/battle/hud/Bar.tsx',
    "export * from '../../main.ts';\nconst town = () => import('../../town/Town.ts');",
    [
      'src/battle/hud/Bar.tsx:1: battle must not import main.ts, a later layer: call it through ports.ts',
      'src/battle/hud/Bar.tsx:2: battle must not import town, a later layer: call it through ports.ts',
    ],
  ],
  [
    'src/base/text.ts',
    "import { Node } from '../engine/core/Node.ts';\nlocalStorage.clear();",
    [
      'src/base/text.ts:1: import it from src/engine/index.ts',
      'src/base/text.ts:2: only the engine may use localStorage; the platform offers what the game needs',
    ],
  ],
  [
    'src/base/dice.ts',
    'const roll = () => Math.random() * 6;\nnew Date(0);\nnew Date();\nthis.fetch();',
    [
      'src/base/dice.ts:1: take it from the platform, not Math.random',
      'src/base/dice.ts:3: take the time from the platform, not new Date()',
    ],
  ],
  ['src/engine/core/Node.ts', 'window.alert(Date.now());', []],
  ['src/base/text.test.ts', "import '../engine/platform/testPlatform.ts';\nsetTimeout(() => {});", []],
  ['src/utils/text.ts', '', ['src/utils/text.ts:1: "utils" belongs to no layer']],
])('%s %#', (file, code, faults) => {
  expect(findWrongImports([file], () => code)).toEqual(faults);
});
