import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { Animation, CLIP_FINISHED, instantiate, isValid, type Node, Sprite } from '../../engine/index.ts';
import { EffectManager } from '../effects/EffectManager.ts';
import { facingAt } from '../fighters/geometry.ts';
import { Nudge } from '../fighters/Nudge.ts';
import { visualRandom } from '../particles/visualRandom.ts';
import { game } from '../running.ts';
import { Balloon } from './Balloon.ts';
import type { Hero } from './Hero.ts';
import { HeroAnim } from './HeroAnim.ts';
import { HeroTalk } from './HeroTalk.ts';
import { RoleAnim } from './RoleAnim.ts';

/** The size of a hero on the map, compared with its model as it is drawn. */
export const MODEL_SCALE = 0.82;

/** Heights above the centre of a hero that lies flat. */
const REVIVE_BAR_Y = 16;
const TALK_Y = 36;

const BALLOON_SECONDS = 2;

function createPart(name: string, parent: Node, y: number): Node {
  const node = VeskAssetManager.getAndCreatePf(AD.Path.PrefabGameUI + name, parent);
  if (!node) throw new Error(`The prefab "${name}" must be loaded before a hero is created`);
  node.y = y;
  return node;
}

/** What is seen of a hero: its model and weapon, the wait for its revive, and its speech. */
export class HeroLook {
  readonly anim: Animation;
  readonly weapon: Node | null;
  readonly reviveBar: Node;
  balloon: Node | null = null;

  private readonly spRevive: Sprite;
  private readonly nudge = new Nudge();
  private talk: HeroTalk | null = null;

  constructor(
    private readonly hero: Hero,
    private readonly model: Node,
    private readonly overlay: Node,
  ) {
    model.scale = MODEL_SCALE;
    // On a map the shadow lies in the shadow layer, below every fighter.
    model.child('shadow')?.destroy();
    this.weapon = model.find('weapon');
    this.anim = model.getComponentInChildren(Animation)!;
    this.anim.node.on(CLIP_FINISHED, () => this.playStance());
    this.reviveBar = createPart('hero_revive', overlay, REVIVE_BAR_Y);
    this.spRevive = this.reviveBar.child('fill')!.getComponent(Sprite)!;
  }

  /** A fallen hero plays nothing but its fall. */
  play(clip: string): void {
    if (!this.hero.isAlive() && clip !== HeroAnim.DEAD) return;
    const loops = clip === HeroAnim.IDLE || clip === HeroAnim.MOVE;
    // A team must not breathe and hop in step.
    this.anim.play(clip, loops, loops ? visualRandom() * this.anim.clips[clip].seconds : 0);
  }

  /** Walks or stands, unless it does so already. */
  playStance(): void {
    const clip = this.hero.isMove ? HeroAnim.MOVE : HeroAnim.IDLE;
    if (this.anim.current !== clip || !this.anim.isPlaying) this.play(clip);
  }

  /** Only a hero that stands idle flinches, so that no other clip is cut short. */
  flinch(): void {
    if (this.anim.current === HeroAnim.IDLE) this.play(HeroAnim.HURT);
  }

  get facesRight(): boolean {
    return this.model.scaleX > 0;
  }

  face(angle: number): void {
    const side = facingAt(angle);
    if (side * this.model.scaleX < 0) this.model.scaleX *= -1;
  }

  grow(factor: number): void {
    this.model.scaleX *= factor;
    this.model.scaleY *= factor;
  }

  showWeapon(equipId: number): void {
    this.model.getComponent(RoleAnim)?.initWeapon(equipId, this.hero.id);
  }

  /** `left` is the share of the wait that is still to come. */
  showReviveWait(left: number): void {
    this.spRevive.fillRange = left - 1;
  }

  showTalk(): void {
    this.talk ??= createPart('hero_talk', this.overlay, TALK_Y).getComponent(HeroTalk);
    this.talk?.show();
  }

  hideTalk(): void {
    this.talk?.hide();
  }

  speak(text: string, red: boolean): void {
    if (!EffectManager.effSwitch) return;
    const { hero } = this;
    const node = instantiate(hero.Balloons);
    node.position = hero.node.position;
    game.addBalloon(node);
    const balloon = node.getComponent(Balloon)!;
    if (red) balloon.bg.frame = hero.redBalloons;
    balloon.say(text);
    this.balloon?.destroy();
    this.balloon = node;
    hero.scheduleOnce(() => {
      node.destroy();
      if (this.balloon === node) this.balloon = null;
    }, BALLOON_SECONDS);
  }

  /** Ends all speech at once: what was said on a map is not heard on the next one. */
  silence(): void {
    this.talk?.cut();
    this.balloon?.destroy();
    this.balloon = null;
  }

  /** Call it when the hero has its place for the frame. */
  follow(seconds: number): void {
    const { node } = this.hero;
    if (this.nudge.follow(node, seconds) && this.anim.current === HeroAnim.IDLE) this.anim.play(HeroAnim.MOVE);
    // The balloon lies in another layer of the map.
    if (isValid(this.balloon)) this.balloon.position = node;
  }
}
