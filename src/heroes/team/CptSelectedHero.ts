import type { HeroData } from '../../base/tables/heroes.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { type Button, Component, type Node, stopTweens, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

/** A hero drops onto its place from this height. */
const DROP = { height: 40, seconds: 0.1 };

/** One place of a team. A tap sends away the hero who stands on it. */
export class CptSelectedHero extends Component {
  model!: Node;
  leaderTag!: Node;
  vacancy!: Node;
  removeButton!: Button;

  /** Called once the hero has left the team, while `data` still names it. */
  onUnselectCb: () => void = () => {};

  private hero: HeroData | null = null;
  private team = 0;
  private preset = 0;

  initCptSelectedHero(hero: HeroData, team = 0, preset = 0): void {
    this.team = team;
    this.preset = preset;
    this.occupy(hero);
    showHero(this.model, hero);
    stopTweens(this.model);
    this.model.y = DROP.height;
    tween(this.model).to(DROP.seconds, { y: 0 }).start();
  }

  get data(): HeroData | null {
    return this.hero;
  }

  set isLeader(leads: boolean) {
    this.leaderTag.active = leads;
  }

  /** Returns whether the hero has left the team. */
  unselect(): boolean {
    if (!this.hero || !GRecord.unselectHero(this.team, this.hero.id, this.preset, false)) return false;
    this.onUnselectCb();
    this.reset();
    return true;
  }

  reset(): void {
    this.occupy(null);
    this.model.destroyChildren();
    this.isLeader = false;
  }

  private occupy(hero: HeroData | null): void {
    this.hero = hero;
    this.vacancy.active = hero === null;
    this.removeButton.enabled = hero !== null;
  }
}
