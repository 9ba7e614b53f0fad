import type { ComponentOf } from '../base/assets/Components.ts';
import type { AD } from '../base/define/AD.ts';
import { definePorts } from '../base/definePorts.ts';
import type { Node } from '../engine/index.ts';

interface GViewTop {
  /** Opens a screen by its name, later; `done` gets its component. */
  loadView<Name extends AD.CptName>(name: Name, parent?: Node | null, done?: (view: ComponentOf<Name>) => void): void;
  showToast(text: string): void;
  showDictToast(key: string): void;
  itemNotEnough(item: number, count?: number): void;
  heroPartNotEnough(hero: number): void;
  showRewardAd(ad: number, reward?: () => void): void;
  removeGameUI(name: string): void;
  readonly instance: { callTeachScript(event: string): void } | null;
}

interface HeroManager {
  /** The leader of the running battle. */
  readonly heroMgr: {
    showResBalloon(item: number): void;
    readonly heros: readonly { callScriptAttackGM(skill: number): void }[];
  } | null;
}

/** What the record needs of later layers. */
export interface Ports {
  GViewTop: GViewTop;
  HeroManager: HeroManager;
  EffectManager: { effSwitch: boolean };
  HitNumManager: { hitNumSwitch: boolean };
  /** Seconds between two chests on a map. */
  GameMap: { readonly CHEST_REFRESH_CD: number };
  /** The persistent flags of the event scripts. */
  VeskScript: { s_arrEventsTag: number[] };
}

export const ports = definePorts<Ports>('record');
