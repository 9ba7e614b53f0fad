import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { AssetType } from '../../engine/index.ts';
import { SUMMON_HERO } from './summons.ts';

const { PrefabHero, PrefabHeroModule, PrefabHeroBuilding, PrefabGameUI, PrefabShadow } = AD.Path;

const COMMON = [
  `${PrefabHero}hero`,
  `${PrefabHero}hero_mgr`,
  `${PrefabGameUI}hp_hero`,
  `${PrefabGameUI}hero_revive`,
  `${PrefabGameUI}hero_talk`,
  `${PrefabShadow}s`,
];

const modelsOf = (hero: HeroData | null | undefined): string[] =>
  hero ? [PrefabHeroModule + hero.model, PrefabHeroModule + hero.modelPS] : [];

function summonedBy({ skills1, skills2, skills3 }: HeroData): string[] {
  return [...skills1, ...skills2, ...skills3]
    .flatMap((id) => DBManager.getSkillData(id) ?? [])
    .flatMap(({ sId, bulletId }) => (sId >= 0 ? bulletId : []))
    .flatMap((id) => DBManager.getSummonData(id) ?? [])
    .flatMap(({ type, mId }) =>
      type === SUMMON_HERO
        ? modelsOf(DBManager.getHeroData(mId))
        : PrefabHeroBuilding + DBManager.getHeroBuildingData(mId)?.model,
    );
}

/** Loads what it takes to create these heroes and whatever they summon. */
export async function loadHeroPrefabs(heroIds: readonly number[]): Promise<void> {
  const heroes = heroIds.flatMap((id) => DBManager.getHeroData(id) ?? []);
  const paths = new Set([...COMMON, ...heroes.flatMap(modelsOf), ...heroes.flatMap(summonedBy)]);
  await Promise.all([...paths].map((path) => CCTools.getResAsync(AD.BundleName.Game, path, AssetType.Prefab)));
}
