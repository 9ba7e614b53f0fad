/*
 * Keeps one row of measurements for each foe and turns a row into the list of parts its figure is
 * put together from. The table goes through `distinct`, which checks it while compiling and hands
 * it back unchanged at run time; its keys then form `FoeName`. `foeRig` looks up a row, puts the
 * shadow first and adds one part for each joint in the written order, asking `carrierOf` what the
 * part moves with. Separately from that, the kind in a row decides whether the foe counts as boss
 * or elite and how large it is shown.
 */
import type { Rig, RigPart } from './rigs.ts';

/** How a foe moves and fights; all foes of a kind share their clips. */
export type FoeKind =
  | 'hop'
  | 'spit'
  | 'lump'
  | 'lob'
  | 'swarm'
  | 'rush'
  | 'mend'
  | 'ram'
  | 'drum'
  | 'stomp'
  | 'throw'
  | 'call'
  | 'dance'
  | 'hush';

/**
 * The measurements of one foe, before `foeScale` is applied. `joints` needs a `body` entry
 * although the type doesn't demand it, because `carrierOf` names the body as carrier without
 * looking whether it is there. Its y grows upwards from the feet, against the direction used in
 * the drawings.
 */
export interface FoeLook {
  /** Its row in `EnemyModuleData`, which others that look alike copy. */
  id: number;
  /** Name of its model in the design tables. */
  model: string;
  /**
   * The kind, not the list of parts, which `foeRig` derives from `joints`. `foeScale` and the boss
   * and elite tests expect this value.
   */
  rig: FoeKind;
  /** From the feet to the top, for what floats above it. */
  height: number;
  /** Width of its shadow. */
  shadow: number;
  /** Joints of its parts from the feet point, y up, in the order the parts are drawn. */
  joints: Readonly<Record<string, readonly [x: number, y: number]>>;
}

/** Refuses two foes with the same id or model: the game would show one for both. */
const distinct = <const Foes extends Record<string, FoeLook>>(
  foes: Foes & {
    /**
     * Looks at each foe in turn and compares its `id` and `model` with those of all the others.
     * This needs the exact values as types, which the `const` on the type parameter preserves;
     * without it every id would be just `number` and each row would seem to clash with the rest.
     */
    [Name in keyof Foes]: {
      /**
       * If the value is among those of the other foes, the cell must also have a property that no
       * number or text has, so compiling fails right there, with the property's name as the
       * message. Otherwise `unknown` asks for nothing more. With id 1 given to both `puffcap` and
       * `spitnettle`, both rows would be marked; as it is, 1 isn't found among 2, 3, 11 and so on.
       */
      [Key in 'id' | 'model']: Foes[Name][Key] extends Foes[Exclude<keyof Foes, Name>][Key]
        ? { anotherFoeHasIt: true }
        : unknown;
    };
  },
): Foes => foes;

/** Every foe, world by world: ordinary ones, the elite, the boss. */
// biome-ignore format: one row for each foe.
export const FOES = distinct({
  // Hearthwold
  puffcap: { id: 1, model: 'es0', rig: 'hop', height: 97, shadow: 59, joints: { body: [0, 0], eyes: [1, 25], hat: [0, 38] } },
  spitnettle: { id: 2, model: 'es1', rig: 'spit', height: 138, shadow: 120, joints: { leg_l: [-32, 22], leg_r: [32, 22], hat: [1, 91], body: [0, 0], eyes: [3, 59] } },
  stumpling: { id: 3, model: 'es2', rig: 'lump', height: 131, shadow: 118, joints: { arm_l: [-46, 70], leg_l: [-24, 29], leg_r: [24, 29], body: [0, 0], eyes: [4, 79], hat: [-44, 85], arm_r: [46, 70] } },
  bramble_ram: { id: 11, model: 'e10', rig: 'ram', height: 136, shadow: 158, joints: { leg_l: [-15, 37], leg_r: [10, 37], body: [0, 0], head: [38, 58] } },
  stumpjaw: { id: 21, model: 'boss11', rig: 'stomp', height: 330, shadow: 296, joints: { leg_l: [-104, 44], leg_r: [103, 44], hat: [0, 193], arm_l: [-102, 140], body: [0, 0], eyes: [0, 145], arm_r: [102, 140] } },
  gloomcap: { id: 22, model: 'boss0', rig: 'call', height: 323, shadow: 169, joints: { arm_l: [-70, 104], body: [0, 0], eyes: [4, 110], hat: [1, 100], arm_r: [70, 104] } },
  // Saltwhistle
  clackshell: { id: 101, model: 'es3', rig: 'hop', height: 110, shadow: 86, joints: { body: [0, 0], eyes: [12, 45], hat: [-36, 42] } },
  brine_spout: { id: 102, model: 'es4', rig: 'lob', height: 145, shadow: 125, joints: { body: [0, 0], eyes: [4, 34], hat: [3, 122] } },
  gullet: { id: 103, model: 'es5', rig: 'swarm', height: 100, shadow: 68, joints: { arm_l: [-26, 58], arm_r: [26, 58], leg_l: [1, 15], body: [0, 0], eyes: [4, 56], beak: [-5, 34] } },
  anchor_crab: { id: 111, model: 'e20', rig: 'drum', height: 142, shadow: 173, joints: { leg_l: [-60, 41], leg_r: [60, 41], arm_l: [-54, 62], body: [0, 0], eyes: [-2, 46], arm_r: [56, 50] } },
  old_barnabarge: { id: 121, model: 'boss1', rig: 'stomp', height: 340, shadow: 285, joints: { leg_l: [-80, 25], leg_r: [80, 25], hat: [0, 177], arm_l: [-112, 106], body: [0, 0], eyes: [1, 132], arm_r: [112, 106] } },
  // Emberden
  kilnling: { id: 201, model: 'es6', rig: 'hop', height: 133, shadow: 89, joints: { body: [0, 0], eyes: [3, 36], hat: [1, 62] } },
  cinder_moth: { id: 202, model: 'es7', rig: 'spit', height: 112, shadow: 68, joints: { arm_l: [-14, 58], arm_r: [14, 58], body: [0, 0], eyes: [2, 70] } },
  brickback: { id: 203, model: 'es8', rig: 'lump', height: 119, shadow: 122, joints: { arm_l: [-50, 62], leg_l: [-30, 21], leg_r: [30, 21], body: [0, 0], eyes: [2, 73], mouth: [2, 37], arm_r: [50, 62] } },
  bellows_ox: { id: 211, model: 'e30', rig: 'ram', height: 131, shadow: 192, joints: { leg_l: [-17, 37], leg_r: [8, 37], body: [0, 0], head: [42, 68] } },
  madame_crucible: { id: 221, model: 'boss2', rig: 'throw', height: 306, shadow: 222, joints: { arm_l: [-94, 124], body: [0, 0], eyes: [2, 135], hat: [1, 144], arm_r: [94, 124] } },
  // Frostplum
  icicling: { id: 301, model: 'es9', rig: 'spit', height: 125, shadow: 101, joints: { body: [0, 0], eyes: [2, 38] } },
  plum_roller: { id: 302, model: 'es10', rig: 'rush', height: 108, shadow: 108, joints: { body: [0, 0], eyes: [6, 46], hat: [23, 81] } },
  mitten: { id: 303, model: 'es11', rig: 'mend', height: 118, shadow: 89, joints: { arm_r: [30, 36], body: [0, 0], eyes: [2, 58], weapon: [-46, 30] } },
  snow_cone_knight: { id: 311, model: 'e40', rig: 'drum', height: 169, shadow: 101, joints: { arm_l: [-46, 66], body: [0, 0], hat: [0, 70], eyes: [4, 104], arm_r: [46, 66] } },
  the_cold_spoon: { id: 321, model: 'boss3', rig: 'dance', height: 370, shadow: 171, joints: { arm_l: [-38, 100], body: [0, 0], eyes: [3, 210], hat: [2, 266], arm_r: [38, 100] } },
  // Tumblesand
  sandpurse: { id: 401, model: 'es12', rig: 'hop', height: 114, shadow: 105, joints: { body: [0, 0], eyes: [2, 34], hat: [1, 61] } },
  cactus_choir: { id: 402, model: 'es13', rig: 'lob', height: 135, shadow: 125, joints: { arm_l: [-36, 4], arm_r: [38, 4], body: [0, 0], eyes: [2, 76], hat: [0, 117] } },
  dustkin: { id: 403, model: 'es14', rig: 'swarm', height: 84, shadow: 101, joints: { body: [0, 0], eyes: [2, 32] } },
  hourglass_guard: { id: 411, model: 'e50', rig: 'ram', height: 179, shadow: 108, joints: { arm_l: [-50, 84], leg_l: [-28, 17], leg_r: [28, 17], body: [0, 0], eyes: [0, 104], arm_r: [50, 84] } },
  the_napping_dune: { id: 421, model: 'boss4', rig: 'call', height: 319, shadow: 296, joints: { hat: [2, 149], arm_l: [-106, 80], body: [0, 0], eyes: [2, 124], arm_r: [106, 80] } },
  // Mirrormere
  ripplet: { id: 501, model: 'es15', rig: 'hop', height: 101, shadow: 106, joints: { body: [0, 0], eyes: [2, 38], hat: [7, 70] } },
  echo_carp: { id: 502, model: 'es16', rig: 'spit', height: 126, shadow: 84, joints: { arm_l: [-32, 44], arm_r: [32, 44], leg_l: [1, 17], body: [0, 0], eyes: [3, 74] } },
  twinling: { id: 503, model: 'es17', rig: 'mend', height: 114, shadow: 78, joints: { weapon: [50, 29], body: [0, 0], mask: [1, 73], eyes: [1, 79] } },
  lily_warden: { id: 511, model: 'e60', rig: 'drum', height: 161, shadow: 116, joints: { arm_l: [-50, 62], leg_l: [-33, 20], leg_r: [33, 20], body: [0, 0], eyes: [2, 60], hat: [2, 88], arm_r: [50, 62] } },
  lady_undertow: { id: 521, model: 'boss5', rig: 'dance', height: 340, shadow: 228, joints: { arm_l: [-46, 114], body: [0, 0], head: [4, 126], eyes: [4, 193], hat: [4, 226], arm_r: [46, 114] } },
  // Cogwick
  ticklet: { id: 601, model: 'es18', rig: 'swarm', height: 98, shadow: 70, joints: { leg_l: [-20, 14], leg_r: [20, 14], body: [0, 0], eyes: [1, 41] } },
  spring_mouse: { id: 602, model: 'es19', rig: 'rush', height: 94, shadow: 133, joints: { tail: [-34, 22], leg_l: [-18, 25], leg_r: [24, 25], key: [-15, 49], body: [0, 0], ear: [10, 63], eyes: [38, 38] } },
  gear_snail: { id: 603, model: 'es20', rig: 'lump', height: 117, shadow: 154, joints: { body: [0, 0], shell: [-14, 61], eyes: [58, 58] } },
  cuckoo_sergeant: { id: 611, model: 'e70', rig: 'ram', height: 149, shadow: 101, joints: { arm_l: [-50, 68], leg_l: [-24, 32], leg_r: [24, 32], hat: [0, 78], body: [0, 0], eyes: [0, 86], beak: [-7, 66], arm_r: [50, 68] } },
  grandfather_late: { id: 621, model: 'boss6', rig: 'throw', height: 353, shadow: 173, joints: { arm_l: [-84, 156], body: [0, 0], head: [1, 178], eyes: [1, 229], hat: [1, 284], arm_r: [86, 156] } },
  // Fizzbog
  bubbler: { id: 701, model: 'es21', rig: 'lob', height: 146, shadow: 87, joints: { hat: [2, 101], body: [0, 0], eyes: [2, 58] } },
  slurp: { id: 702, model: 'es22', rig: 'lump', height: 157, shadow: 143, joints: { straw: [46, 88], body: [0, 0], eyes: [2, 71] } },
  corkfly: { id: 703, model: 'es23', rig: 'rush', height: 97, shadow: 68, joints: { arm_l: [-20, 54], arm_r: [20, 54], body: [0, 0], eyes: [1, 48], sting: [23, 23] } },
  bottle_baron: { id: 711, model: 'e80', rig: 'drum', height: 190, shadow: 110, joints: { arm_l: [-48, 76], body: [0, 0], eyes: [2, 80], beard: [2, 49], hat: [1, 144], arm_r: [48, 76] } },
  queen_fizzabel: { id: 721, model: 'boss7', rig: 'call', height: 349, shadow: 209, joints: { arm_l: [-86, 116], body: [0, 0], eyes: [4, 156], hat: [2, 192], arm_r: [86, 116] } },
  // Nightpetal
  dozebud: { id: 801, model: 'es24', rig: 'mend', height: 154, shadow: 80, joints: { arm_l: [-6, 18], arm_r: [6, 18], body: [0, 0], eyes: [3, 64], hat: [12, 131] } },
  moth_scout: { id: 802, model: 'es25', rig: 'spit', height: 120, shadow: 65, joints: { arm_l: [-16, 62], arm_r: [16, 62], body: [0, 0], eyes: [2, 76] } },
  thornkit: { id: 803, model: 'es26', rig: 'rush', height: 99, shadow: 101, joints: { tail: [-35, 47], leg_l: [-8, 21], leg_r: [12, 21], body: [0, 0], head: [12, 46], eyes: [34, 58] } },
  poppy_golem: { id: 811, model: 'e90', rig: 'ram', height: 164, shadow: 143, joints: { arm_l: [-52, 72], leg_l: [-26, 29], leg_r: [26, 29], body: [0, 0], hat: [1, 87], eyes: [2, 113], arm_r: [52, 72] } },
  the_yawning_rose: { id: 821, model: 'boss8', rig: 'dance', height: 348, shadow: 144, joints: { arm_l: [-30, 94], body: [0, 0], petals: [2, 186], head: [2, 128], eyes: [2, 216], hat: [3, 279], arm_r: [30, 94] } },
  // Stormloft
  puffling: { id: 901, model: 'es27', rig: 'hop', height: 103, shadow: 118, joints: { leg_l: [-11, 28], leg_r: [15, 28], body: [0, 0], eyes: [2, 54] } },
  spark_kite: { id: 902, model: 'es28', rig: 'spit', height: 135, shadow: 106, joints: { tail: [-3, 8], body: [0, 0], eyes: [3, 84], spark: [5, 111] } },
  hailbag: { id: 903, model: 'es29', rig: 'lob', height: 123, shadow: 112, joints: { body: [0, 0], eyes: [2, 34], hat: [2, 68] } },
  thunder_drum: { id: 911, model: 'e100', rig: 'drum', height: 165, shadow: 125, joints: { arm_l: [-54, 70], leg_l: [-22, 17], leg_r: [22, 17], body: [0, 0], eyes: [2, 55], hat: [1, 85], arm_r: [54, 70] } },
  sir_nimbus: { id: 921, model: 'boss9', rig: 'throw', height: 316, shadow: 281, joints: { leg_l: [-44, 47], leg_r: [52, 47], arm_l: [-96, 134], body: [0, 0], eyes: [4, 131], hat: [4, 154], arm_r: [96, 134] } },
  // Hollow Star
  glimmer: { id: 1001, model: 'e11', rig: 'swarm', height: 89, shadow: 95, joints: { body: [0, 0], eyes: [2, 38] } },
  dark_lamp: { id: 1002, model: 'e21', rig: 'spit', height: 156, shadow: 103, joints: { hat: [2, 88], body: [0, 0], eyes: [2, 59], smoke: [2, 121] } },
  quiet_one: { id: 1003, model: 'e31', rig: 'mend', height: 147, shadow: 89, joints: { body: [0, 0], mask: [3, 77], eyes: [4, 83], weapon: [61, 38], arm_r: [22, 34] } },
  star_porter: { id: 1011, model: 'e110', rig: 'drum', height: 147, shadow: 133, joints: { arm_l: [-46, 62], leg_l: [-31, 29], leg_r: [31, 29], body: [0, 0], eyes: [2, 71], hat: [2, 77], arm_r: [46, 62] } },
  the_hush: { id: 1021, model: 'boss10', rig: 'hush', height: 370, shadow: 258, joints: { arm_l: [-84, 138], body: [0, 0], head: [1, 146], eyes: [5, 206], hat: [6, 266], arm_r: [84, 138] } },
});
/**
 * These names are also the folders of the frames, so renaming a row changes every path `foeRig`
 * asks for.
 */
export type FoeName = keyof typeof FOES;

/**
 * The list is checked as plain text, so the compiler won't ask for a new boss kind to be added. A
 * kind left out here counts as an ordinary foe.
 */
export const isBossKind = (kind: FoeKind): boolean => ['stomp', 'throw', 'call', 'dance', 'hush'].includes(kind);
/**
 * No kind is both elite and boss, so the order of the two tests in `foeScale` doesn't matter. What
 * is neither counts as ordinary.
 */
export const isEliteKind = (kind: FoeKind): boolean => kind === 'ram' || kind === 'drum';

/** How large a foe is shown in a fight, so that its size tells how dangerous it is. */
export function foeScale(kind: FoeKind): number {
  // The same factor as for ordinary foes, since bosses are already drawn much larger: `stumpjaw`
  // comes to 330 * 0.82 = 270.6, `puffcap` to 97 * 0.82 = 79.5.
  if (isBossKind(kind)) return 0.82;
  // Elites are drawn hardly larger than ordinary foes, so the factor has to set them apart.
  // `bramble_ram` is 136 high and `spitnettle` 138, but in the fight they stand at about 150 and
  // 113.
  if (isEliteKind(kind)) return 1.1;
  // Makes foes of a swarm the smallest even where their drawing isn't: `gullet` is 100 high and is
  // shown at 72, below the 79.5 of `puffcap`.
  return kind === 'swarm' ? 0.72 : 0.82;
}

/** Width of the shadow picture that all characters share. */
const SHADOW_WIDTH = 92;
/**
 * Exact part names. A part of the face that isn't listed, such as `mask`, `mouth` or `beard`, goes
 * with the body. `ear` and `beak` so far occur only in foes without a head, where they end up on
 * the body too.
 */
const ON_HEAD = new Set(['eyes', 'hat', 'ear', 'beak']);

/** What a part moves with: faces and hats with the head, the rest with the body; legs and the body stand by themselves. */
function carrierOf(part: string, joints: FoeLook['joints']): string | undefined {
  // No carrier means that the part isn't moved along by another one, so the legs can stay put
  // while the body moves. The test by prefix covers `leg_l` and `leg_r` alike; a part must not
  // start with "leg" unless it should stand by itself.
  if (part === 'body' || part.startsWith('leg')) return undefined;
  // The head isn't in `ON_HEAD`, so it rides on the body itself and the chain for `the_hush` is
  // eyes, head, body. Foes without a `head` joint, like `stumpjaw`, have their eyes directly on
  // the body; without that check the eyes would name a carrier that doesn't exist.
  return ON_HEAD.has(part) && 'head' in joints ? 'head' : 'body';
}

/**
 * Builds a new list on every call, so changing the result leaves `FOES` as it is. All positions
 * count from the feet, also for parts that ride on another: the eyes of `the_hush` are given as 5,
 * 206 and not as 4, 60 from its head at 1, 146.
 */
export function foeRig(name: FoeName): Rig {
  // The annotation turns the many literal row types into the one common shape, so that the joints
  // of any foe can be walked through and passed to `carrierOf`.
  const { shadow, joints }: FoeLook = FOES[name];
  // The shadow comes first so that it lies beneath everything, and it has no carrier, so it stays
  // on the ground when the body moves. All foes use the same frame and only its scale differs: 59
  // / 92, about 0.64, for `puffcap` and 296 / 92, about 3.2, for `stumpjaw`.
  const parts: RigPart[] = [
    { name: 'shadow', frame: 'texture/role/gloob/shadow', x: 0, y: 0, angle: 0, scale: shadow / SHADOW_WIDTH },
  ];
  // Goes through the joints in the order they are written in the row, which decides what covers
  // what, so the entries must not be sorted: `spitnettle` has its hat before the body and so
  // behind it, `stumpling` has it in front. Part names must not be whole numbers, because
  // JavaScript would move such keys to the front.
  for (const [part, [x, y]] of Object.entries(joints)) {
    // The path is built from the row's key, not from its `model`: the hat of `puffcap` is
    // `texture/role/puffcap/hat`. A drawing therefore has to exist under exactly the name of each
    // joint.
    parts.push({ name: part, frame: `texture/role/${name}/${part}`, x, y, angle: 0, on: carrierOf(part, joints) });
  }
  return parts;
}
