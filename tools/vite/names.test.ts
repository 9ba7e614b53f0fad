import { build, type Rolldown } from 'vite';
import { expect, it } from 'vitest';

// The game finds components by the names of their classes, also where two modules use the same one.
it('keeps the names of classes in the production build', async () => {
  const modules: Record<string, string> = {
    one: 'export class Sprite { kind = 1 }',
    other: 'export class Sprite { kind = 2 }',
    start: `import * as one from 'one'; import * as other from 'other';
      export const names = [one.Sprite, other.Sprite, class Label extends one.Sprite {}].map(({ name }) => name);`,
  };
  const { output } = (await build({
    logLevel: 'silent',
    publicDir: false,
    plugins: [{ name: 'modules', resolveId: (id) => (id in modules ? id : null), load: (id) => modules[id] }],
    build: { write: false, rolldownOptions: { input: 'start', preserveEntrySignatures: 'strict' } },
  })) as Rolldown.RolldownOutput;
  const code = Buffer.from(output[0].code).toString('base64');
  const { names } = await import(/* @vite-ignore */ `data:text/javascript;base64,${code}`);
  expect(names).toEqual(['Sprite', 'Sprite', 'Label']);
});
