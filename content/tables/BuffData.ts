import { GD } from '../../src/base/define/GD.ts';
import { Buff } from './kit/buffs.ts';
import { table } from './kit/table.ts';

const { BuffType, Prop } = GD;
/** A number that no `BuffType` has, so that nothing resists it and nothing asks for it. */
type Unused<Type extends number> = Type extends GD.BuffType ? never : Type;
const GOOD: Unused<50> = 50;
const WOUND_UP: Unused<51> = 51;

// Raise attacks by AtkRate; the build refuses Attack, Hp and HpRate.
// Speed, critical hits and damage reduction of heroes count twice: write half of what is meant.
export default table('BuffData', (row) => {
  // Damage in a second, in percent of the hit.
  const wound = { props: [Prop.Hurt], remove: true };
  row({ id: Buff.Burn, type: BuffType.Burn, duration: 4, max: 3, ...wound, values: [15], prefab: 'bfl_fire' });
  row({ id: Buff.Poison, type: BuffType.Poison, duration: 6, max: 5, ...wound, values: [8], prefab: 'bfl_poison' });
  row({ id: Buff.Sting, type: BuffType.Hurt, duration: 3, ...wound, values: [25], prefab: 'bfl_blood' });

  const held = { props: [Prop.Freeze], values: [1], remove: true };
  row({ id: Buff.Freeze, type: BuffType.Freeze, duration: 1.5, ...held, prefab: 'bfl_freeze' });
  row({ id: Buff.Stun, type: BuffType.Stun, duration: 1, ...held, prefab: 'bfl_stun' });
  row({ id: Buff.Lift, type: BuffType.Fly, duration: 0.8, ...held, prefab: 'float' });
  row({
    id: Buff.Chill,
    type: BuffType.Frostbite,
    // Long enough for a relic to give all three.
    duration: 20,
    max: 3,
    switchType: 1,
    switchValue: Buff.Freeze,
    prefab: 'bfl_chill',
  });

  row({ id: Buff.Weak, type: BuffType.AttDown, duration: 5, props: [Prop.AtkRate], values: [-20], prefab: 'bfl_weak' });
  row({
    id: Buff.Cracked,
    type: BuffType.Vulnerability,
    duration: 5,
    props: [Prop.DmgReduction],
    values: [-20],
    prefab: 'bfl_cracked',
  });

  // In percent of the giver's attack.
  row({
    id: Buff.Shield,
    type: BuffType.Shield,
    duration: 6,
    props: [Prop.ShieldHp],
    values: [120],
    prefab: 'bfl_shield',
  });
  row({ id: Buff.Mend, type: BuffType.Cure, duration: 6, props: [Prop.CureHp], values: [12], prefab: 'bfl_mend' });

  row({ id: Buff.Rally, type: GOOD, duration: 6, props: [Prop.AtkRate], values: [20], prefab: 'bfl_rally' });
  row({ id: Buff.Hurry, type: GOOD, duration: 6, props: [Prop.SkillSpd], values: [10], prefab: 'bfl_hurry' });
  row({ id: Buff.Keen, type: GOOD, duration: 6, props: [Prop.CritRate], values: [8] });
  row({ id: Buff.Sturdy, type: GOOD, duration: 6, props: [Prop.DmgReduction], values: [8] });
  row({ id: Buff.Swift, type: GOOD, duration: 6, props: [Prop.AllMoveRate], values: [25] });
  row({ id: Buff.Unseen, type: GOOD, duration: 1.5, props: [Prop.Invincible], values: [1] });
  row({ id: Buff.Clean, type: GOOD, duration: 0.1, props: [Prop.ClearDebuff], values: [1] });
  row({ id: Buff.WoundUp, type: WOUND_UP, duration: 9, max: 5, switchType: 2, switchValue: 2 });
  row({ id: Buff.Big, type: GOOD, duration: 8, props: [Prop.BigNode, Prop.AtkRate], values: [1.25, 15] });
  // The leader knows no other attribute.
  row({ id: Buff.Tailwind, type: GOOD, duration: 8, props: [Prop.MoveRate], values: [35] });

  row({ id: Buff.Dizzy, type: BuffType.Stun, duration: 0.6, ...held, prefab: 'bfl_stun' });
  row({ id: Buff.Soot, type: BuffType.Burn, duration: 4, max: 2, ...wound, values: [10], prefab: 'bfl_fire' });
  row({ id: Buff.Soggy, type: BuffType.AttSpdDown, duration: 4, props: [Prop.SkillSpd], values: [-8], remove: true });
  // Foes have no shields; what they can have is a thick skin.
  row({ id: Buff.Bark, type: GOOD, duration: 6, props: [Prop.DmgReduction], values: [30], prefab: 'bfl_shield' });
});
