import { readFileSync } from 'node:fs';
import { prefabs } from 'virtual:prefabs';
import { beforeAll, expect, it, vi } from 'vitest';
import { AD } from '../../src/base/define/AD.ts';
import { ButtonSlot } from '../../src/battle/hud/ButtonSlot.ts';
import { nearNames } from '../../src/dev/nearNames.ts';
import { screens } from '../../src/dev/screens.ts';
import { Component, instantiate, type Prefab } from '../../src/engine/index.ts';
import { CptVeskLabel } from '../../src/screens/language/CptVeskLabel.ts';
import { readTexts } from '../../tools/build/tables/design.ts';
import { filesBelow } from '../../tools/files.ts';
import { startGame } from '../../tools/game.ts';
import { builtPictures, picturesIn } from '../../tools/prefabPictures.ts';

type Named = readonly [what: 'text' | 'picture' | 'button', name: string];
const known = { text: new Set<string>(), picture: new Set<string>(), button: new Set(Object.keys(prefabs)) };

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {}); // no picture is loaded here
  startGame();
  for (const texts of (await readTexts()).values()) for (const key of Object.keys(texts)) known.text.add(key);
  for (const picture of await builtPictures()) known.picture.add(picture);
});

function namedIn(prefab: Prefab): Named[] {
  const made = instantiate(prefab);
  const keys = made.getComponentsInChildren(CptVeskLabel).map(({ m_sKey }) => m_sKey);
  const slots = made.getComponentsInChildren(ButtonSlot);
  return [
    // A text without "_" is no key, but stands for itself.
    ...keys.filter((key) => key.includes('_')).map((key): Named => ['text', key]),
    ...slots.map(({ prefabName }): Named => ['button', `game/${AD.Path.PrefabCpt}${prefabName}`]),
    ...picturesIn(prefab).map((name): Named => ['picture', name]),
  ];
}

/** The public fields written `name!: Type` that hold a part of the scene, by class: a prefab has to bind these. */
function readBoundFields(): Map<string, string[]> {
  const sources = filesBelow('src').flatMap((file) =>
    /(?<!\.test)\.tsx?$/.test(file) ? [[file, readFileSync(file, 'utf8')]] : [],
  );
  const widgets = sources
    .filter(([file]) => /^src\/(engine|screens)\//.test(file))
    .flatMap(([, code]) => [...code.matchAll(/^export class (\w+)(?:<.*>)? extends/gm)].map(([, name]) => name));
  const field = new RegExp(`^  (\\w+)!: (?:Part|Cpt\\w+|${widgets.join('|')})\\b`, 'gm');
  const classes = sources.flatMap(([, code]) => [...code.matchAll(/^(?:export )?(?:abstract )?class (\w+).*?^}/gms)]);
  return new Map(classes.map(([body, name]) => [name, [...body.matchAll(field)].map(([, bound]) => bound)]));
}

it('binds every field of every prefab', async () => {
  const boundFields = readBoundFields();
  expect(boundFields.get('ViewNotice')).toContain('m_lbNotice');
  const fieldsOf = (type: object | null): string[] =>
    typeof type === 'function' ? [...(boundFields.get(type.name) ?? []), ...fieldsOf(Object.getPrototypeOf(type))] : [];
  const unbound = new Set<string>();
  for (const load of Object.values(prefabs)) {
    const prefab = (await load()).default;
    for (const component of instantiate(prefab).getComponentsInChildren(Component)) {
      for (const field of fieldsOf(component.constructor)) {
        if (Reflect.get(component, field) === undefined) unbound.add(`${component.constructor.name}.${field}`);
      }
    }
  }
  expect([...unbound], 'Bind these in the prefab; a field that code sets later is private or `declare`d').toEqual([]);
});

it('has a sample for every screen', () => {
  const views = Object.keys(prefabs).flatMap((place) => /\/(View\w+)$/.exec(place)?.[1] ?? []);
  expect(views.filter((name) => !(name in screens))).toEqual([]);
});

it('builds every prefab, with texts and pictures that there are', async () => {
  const faults: string[] = [];
  for (const [place, load] of Object.entries(prefabs)) {
    try {
      for (const [what, name] of namedIn((await load()).default)) {
        if (known[what].has(name)) continue;
        const near = nearNames(name, known[what], 3).join(', ');
        faults.push(`${place}: there is no ${what} "${name}"${near && `. Did you mean ${near}?`}`);
      }
    } catch (error) {
      faults.push(`${place}: ${(error as Error).message}`);
    }
  }
  expect(faults).toEqual([]);
});
