import {
  BoxCollider,
  type MapObject,
  type ObjectLayer,
  Prefab,
  RigidBody,
  Sprite,
  TiledMap,
  type TileMap,
} from '../../engine/index.ts';
import { AreaScript } from '../scripting/AreaScript.ts';
import { GameMap } from './GameMap.ts';

/** Object layer whose things stand among the actors, so that these pass in front of and behind them. */
const DECOR = 'decor';

/** Object layer whose things lie flat on the ground. */
const FLOOR = 'floor';

/** Object layer of areas that start a script when the leader comes in. */
const SCRIPT = 'script';

/** Gives a map its layers, and a node for everything that its author placed on it. */
export const mapPrefab = (path: string, map: TileMap): Prefab =>
  new Prefab('game', path, () => (
    <node anchorX={0} anchorY={0} width={map.width} height={map.height}>
      <GameMap {...map.data.properties} />
      <node name="bg" anchorX={0} anchorY={0}>
        <TiledMap map={map} />
      </node>
      <node name="floor">{picturesIn(map, FLOOR)}</node>
      <node name="shadow" />
      <node name="objs">{picturesIn(map, DECOR)}</node>
      <node name="bullet" />
      <node name="drop" />
      <node name="collider" />
      {map.objectLayers.filter(({ name }) => name !== DECOR && name !== FLOOR).map(placeholders)}
    </node>
  ));

const picturesIn = (map: TileMap, layer: string) =>
  map.objectLayers.find(({ name }) => name === layer)?.objects.map(picture);

const picture = ({ name, type, x, y, properties }: MapObject) => (
  <node name={name} x={x} y={y} zIndex={-y} scale={Number(properties?.scale ?? 1)}>
    <Sprite frame={`texture/${type}`} />
  </node>
);

/** Obstacles have a picture; all other markers are only a place. */
const marker = (object: MapObject) =>
  object.type ? picture(object) : <node name={object.name} x={object.x} y={object.y} />;

const placeholders = ({ name, objects }: ObjectLayer) => (
  <node name={name}>{objects.map(name === SCRIPT ? area : marker)}</node>
);

const area = ({ name, x, y, width = 0, height = 0 }: MapObject) => (
  <node name={name} x={x} y={y} group="script">
    <RigidBody type="static" />
    <BoxCollider width={width} height={height} sensor />
    <AreaScript />
  </node>
);
