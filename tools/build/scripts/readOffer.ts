import { readFileSync } from 'node:fs';
import { prefabs } from 'virtual:prefabs';
import { AD } from '../../../src/base/define/AD.ts';
import type { Manifest } from '../../../src/engine/assets/manifest.ts';
import { Animation } from '../../../src/engine/index.ts';
import type { Element } from '../../../src/engine/prefab/jsx-runtime.ts';
import type { Checker } from '../tables/Checker.ts';
import type { Actor, Offer } from './checkReferences.ts';

const { Path } = AD;

/** Enemies of this type wear a hero's model. */
const HERO_MODEL = 4;
const HERO_SLOTS = 4;

const clipsIn = ({ type, props, children }: Element): string[] =>
  type === Animation ? Object.keys(props.clips ?? {}) : children.flatMap(clipsIn);

const namesIn = ({ props, children }: Element): unknown[] => [props.name, ...children.flatMap(namesIn)];

/** The names of all nodes on screens and their parts. */
async function controlNames(): Promise<Set<unknown>> {
  const places = Object.keys(prefabs).filter((place) => place.includes('/prefab/ui/'));
  const modules = await Promise.all(places.map((place) => prefabs[place]()));
  return new Set(modules.flatMap((module) => namesIn(module.default.root)));
}

async function clipsOf(model: string): Promise<Set<string> | null> {
  const module = await prefabs[`${AD.BundleName.Game}/${model}`]?.();
  return module ? new Set(clipsIn(module.default.root)) : null;
}

/** The paths of all built assets and all prefabs, without their bundles. */
function assetPaths(): Set<string> {
  const { bundles }: Manifest = JSON.parse(readFileSync('build/assets/manifest.json', 'utf8'));
  return new Set([
    ...Object.values(bundles).flatMap((bundle) => Object.keys(bundle)),
    ...Object.keys(prefabs).map((place) => place.slice(place.indexOf('/') + 1)),
  ]);
}

/** Collects what scripts may name. The content must be built. */
export async function readOffer(content: Checker): Promise<Offer> {
  const actors = new Map<string, Actor[]>();
  const add = async (script: string, actor: Omit<Actor, 'clips'>) => {
    if (script === 'null') return;
    actors.set(script, [...(actors.get(script) ?? []), { ...actor, clips: await clipsOf(actor.model) }]);
  };
  for (const { script, model } of content.rows('HeroData')) {
    await add(script, { prefix: 'hero_', model: Path.PrefabHeroModule + model, slots: HERO_SLOTS });
  }
  for (const { aiScript, type, model, skills } of content.rows('EnemyModuleData')) {
    const folder = type === HERO_MODEL ? Path.PrefabHeroModule : Path.PrefabEnemy;
    await add(aiScript, { prefix: 'emy_', model: folder + model, slots: Math.max(1, skills.length) });
  }
  for (const { script, prefab } of content.rows('InteractData')) {
    await add(script, { prefix: 'ia_', model: Path.PrefabInteract + prefab, slots: 1 });
  }
  return {
    paths: assetPaths(),
    controls: await controlNames(),
    textKeys: new Set(content.texts.keys()),
    heroes: new Set(content.keys('HeroData')),
    lessons: new Set(content.keys('BINoviceId')),
    actors,
  };
}
