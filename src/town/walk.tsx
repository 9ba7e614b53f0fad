import { VeskAssetManager } from '../base/assets/VeskAssetManager.ts';
import { GMusic } from '../base/audio/GMusic.ts';
import { AD } from '../base/define/AD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { PROJECT } from '../base/settings/project.ts';
import { CCTools } from '../base/utils/CCTools.ts';
import { GameMap } from '../battle/world/GameMap.ts';
import {
  Animation,
  AssetType,
  assets,
  type Bundle,
  Camera,
  CircleCollider,
  Component,
  engine,
  instantiate,
  type Prefab,
  physics,
  RigidBody,
  radians,
  Sprite,
} from '../engine/index.ts';
import { GRecord } from '../record/GRecord.ts';
import { GViewTop } from '../screens/GViewTop.ts';
import { ports } from '../screens/ports.ts';
import { wire } from '../wiring.ts';

const TOWN = 1000;
const SPEED = 300;
/** Seconds between two steps of a run. */
const STRIDE = 0.36;
/** How much higher than the walker's feet the camera looks. */
const LOOK_UP = 100;

/** Pip alone in the town: goes where the joystick points, and the camera goes along. */
class Walker extends Component {
  map!: GameMap;
  camera!: Camera;
  private model!: Animation;
  private angle = 0;
  private runs = false;
  private nextStep = 0;

  protected override start(): void {
    this.model = this.node.getComponentInChildren(Animation)!;
    GConfig.onEvent(GD.OnMessage.UserRun, this.run, this);
    GConfig.onEvent(GD.OnMessage.UserAngle, this.turn, this);
  }

  protected override onDestroy(): void {
    CCTools.clearEventByTarget(this);
  }

  protected override update(seconds: number): void {
    const speed = this.runs ? SPEED : 0;
    const angle = radians(this.angle);
    this.getComponent(RigidBody)?.setVelocity(Math.cos(angle) * speed, Math.sin(angle) * speed);
    if (!this.runs) return;
    this.nextStep -= seconds;
    if (this.nextStep > 0) return;
    this.nextStep = STRIDE;
    GMusic.playSE('se_step');
  }

  protected override lateUpdate(): void {
    const { node, map, camera } = this;
    node.zIndex = -node.y;
    const { width, height } = engine.visibleSize;
    camera.node.x = between(node.x, width / 2 - map.cameraBorder, map.mapWidth + map.cameraBorder - width / 2);
    camera.node.y = between(
      node.y + LOOK_UP,
      height / 2 - map.cameraBorder,
      map.mapHeight + map.cameraBorder - height / 2,
    );
  }

  private run(runs: boolean): void {
    if (runs === this.runs) return;
    this.runs = runs;
    this.nextStep = 0;
    this.model.play(runs ? GD.RoleAnimName.Move : GD.RoleAnimName.Idle, true);
  }

  private turn(angle: number): void {
    this.angle = angle;
    const across = Math.cos(radians(angle));
    if (Math.abs(across) > 0.01) this.model.node.scaleX = Math.sign(across);
  }
}

const between = (value: number, low: number, high: number) =>
  low > high ? (low + high) / 2 : Math.min(Math.max(value, low), high);

const houses: Readonly<Record<string, string>> = { 990: 'portal' };

/** Puts the town's houses where their doors will be. */
function furnish(map: GameMap): void {
  for (const { name, x, y } of map.node.child('interact')?.children ?? []) {
    const picture = houses[name] ?? `build${Number(name) - 2400}`;
    map.addObj(
      instantiate(
        <node x={x} y={y} zIndex={-y}>
          <Sprite frame={`texture/game/interact/${picture}`} />
        </node>,
      ),
    );
  }
}

/** Puts the town's map and Pip at its first start point into the scene. */
function enter(mapPrefab: Prefab, modelPrefab: Prefab): void {
  const stage = engine.scene.child('game')!;
  const map = stage.addChild(instantiate(mapPrefab)).getComponent(GameMap)!;
  map.init(TOWN);
  furnish(map);
  const walker = instantiate(
    <node name="walker" group="hero_mgr">
      <Walker map={map} camera={stage.getComponentInChildren(Camera)!} />
      <RigidBody />
      <CircleCollider radius={30} offset={{ x: 0, y: 20 }} />
    </node>,
  );
  walker.addChild(instantiate(modelPrefab));
  walker.position = map.startPos[0];
  map.addObj(walker);
  GViewTop.initResBar();
  GViewTop.loadView(AD.CptName.ViewItemInfo, GViewTop.instance?.topGameUI);
  GConfig.sceneOnStart(GD.View.SceneStage, [GD.ItemId.Exp, GD.ItemId.Coin, GD.ItemId.Diamond]);
}

/** Starts the interface and opens the town below it. */
export async function openTown(): Promise<void> {
  wire();
  physics().setGroups(PROJECT.groups, PROJECT.collisions);
  const { Load, Game, Data, Sound } = AD.BundleName;
  const load = await assets.loadBundle(Load);
  engine.scene.addChild(instantiate(await load.load('prefab/GViewTop', AssetType.Prefab)));
  const [game, sounds] = await Promise.all([Game, Sound, Data].map((name) => assets.loadBundle(name)));
  const release = GViewTop.holdInputAndWait();
  try {
    await VeskAssetManager.loadDataBase();
    ports.ChannelConfig.language = GRecord.deviceLanguage();
    GViewTop.instance?.initAfterLoadDatabase();
    await enterTown(game);
  } finally {
    release();
  }
  await startSounds(sounds);
}

/** The town is there by now; without sounds it is still worth a walk. */
async function startSounds(sounds: Bundle): Promise<void> {
  try {
    await GMusic.initMusic(sounds, '');
  } catch {
    return; // which clips are missing has been logged
  }
  GMusic.soundSwitch = true;
  GMusic.playBGM(GD.BgmName.Town);
}

async function enterTown(game: Bundle): Promise<void> {
  const [map, model] = await Promise.all([
    game.load(`${AD.Path.PrefabMap}map${TOWN}`, AssetType.Prefab),
    game.load(`${AD.Path.PrefabHeroModule}pip`, AssetType.Prefab),
    // The change of the scene could only stay where it is without it; here the player is told.
    game.load(`scene/${AD.SceneName.Game}`, AssetType.Prefab),
    // It opens once, for the whole game.
    game.load(AD.Path.PrefabView + AD.CptName.ViewItemInfo, AssetType.Prefab),
  ]);
  await new Promise<void>((launched) =>
    GViewTop.changeScene(AD.SceneName.Game, () => {
      enter(map, model);
      launched();
    }),
  );
}
