/*
 * Builds the prefab of a tree or an ore from its look. One node holds the standing picture with
 * its shadow and glint, another the stump or rubble, which starts invisible. The `Collection`
 * component and the clips share this tree of nodes, so the paths given to `at` must match the node
 * names below.
 */
import { oreClips, treeClips } from '../../../content/art/clips/collections.ts';
import { Animation, at, Prefab, Sprite } from '../../engine/index.ts';
import { Collection } from './Collection.ts';
import type { CollectionLook } from './looks.ts';

const FOLDER = 'texture/collection';
/**
 * The width is the divisor for the shadow's scale: a tree 124 wide gets a shadow scaled to 1.24.
 */
const SHADOW = { frame: 'texture/effect/shadow', width: 100 };

/** A tree or an ore with its origin on the ground. */
export function collectionModel(path: string, name: string, { kind, width, height, remains }: CollectionLook): Prefab {
  const isTree = kind === 'tree';
  // The numbers grow with the model, so for a tree 162 high they are 32.4 for wood and 105.3 for
  // leaves.
  const chips: Collection['chips'] = isTree
    ? [
        ['eft_chips_wood', height * 0.2],
        ['eft_chips_leaf', height * 0.65],
      ]
    : [
        ['eft_chips_stone', height * 0.3],
        ['eft_chips_crystal', height * 0.6],
      ];
  return new Prefab('game', path, () => (
    <node width={width} height={height} anchorY={0}>
      <Collection
        growth={at('growth')}
        picture={at('growth/body', Sprite)}
        chips={chips}
        deathSound={isTree ? 'se_fell' : 'se_crumble'}
      />
      <Animation clips={isTree ? treeClips : oreClips} />
      <node name="remains" scale={remains} opacity={0}>
        <node name="shadow" scale={isTree ? 0.7 : 0.95}>
          <Sprite frame={SHADOW.frame} />
        </node>
        <node name="picture">
          <Sprite frame={`${FOLDER}/${isTree ? 'stump' : 'rubble'}`} />
        </node>
      </node>
      <node name="growth">
        <node name="shadow" scale={width / SHADOW.width}>
          <Sprite frame={SHADOW.frame} />
        </node>
        <node name="body">
          <Sprite frame={`${FOLDER}/${name}`} />
        </node>
        <node name="glint" x={-width * 0.2} y={height * 0.75} opacity={0}>
          <Sprite frame="texture/effect/sparkle" />
        </node>
      </node>
    </node>
  ));
}
