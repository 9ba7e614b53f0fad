import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import {
  AssetType,
  assets,
  Component,
  input,
  instantiate,
  type Node,
  NumberLabel,
  TouchPhase,
} from '../../engine/index.ts';
import { middleOf, press, tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import { type ScreenGame, startScreens, testAssets, testPrefabs, testView } from '../testKit.ts';
import CptResBoxPrefab from './CptResBox.prefab.tsx';
import { CptResBox } from './CptResBox.ts';
import ResBoxNew from './marks/ResBoxNew.prefab.tsx';
import ResBoxRed from './marks/ResBoxRed.prefab.tsx';
import ResBoxSelect from './marks/ResBoxSelect.prefab.tsx';

const { Item, Hero, Equip, TreeEquip, TimeItem, ExWeapon } = GD.ResType;
const ID = 10;
const GIFT = 210;

const told: unknown[][] = [];

class ViewEquipList extends Component {
  initViewEquipInfo(...info: unknown[]): void {
    told.push(info);
  }
}

class ViewOptionalGift extends Component {
  initViewOptionalGift(row: { id: number }, canUse: boolean): void {
    told.push([row.id, canUse]);
  }
}

const views = {
  ...testView('ViewEquipList', () => (
    <node>
      <ViewEquipList />
    </node>
  )),
  ...testView('ViewOptionalGift', () => (
    <node>
      <ViewOptionalGift />
    </node>
  )),
};

let game: ScreenGame;

beforeEach(async () => {
  told.length = 0;
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const prefabs = testPrefabs(CptResBoxPrefab, ResBoxNew, ResBoxRed, ResBoxSelect);
  game = await startScreens(createTestPlatform({ assets: testAssets({ ...prefabs, ...views }) }), {
    CurrencyData: [{ id: ID }, { id: GIFT, gift: [{ type: Hero, id: ID, count: 1 }] }],
    HeroData: [{ id: ID }],
    EquipData: [{ id: ID }],
    TreeEquipData: [{ id: ID, attack: 5, score: 9 }],
    TimeItemData: [{ id: ID }],
    ExclusiveWeaponData: [{ id: ID }],
  });
  DictManager.initDictManager('en-us');
  await assets.bundle('game')?.loadDir(AD.Path.PrefabPf, AssetType.Prefab);
});

function newBox(x = 200, parent: Node | null = null): CptResBox {
  const node = instantiate(CptResBoxPrefab);
  node.setPosition(x, 300);
  if (parent) parent.addChild(node);
  else GViewTop.addGameUI(node);
  return node.getComponent(CptResBox) as CptResBox;
}

const newPiece = (type: GD.ResType = Equip) => GRecord.addResEquip(type, ID, { save: false, toast: false })[0];

/** The marks that show on a box. */
const marksOf = ({ node }: CptResBox): string[] =>
  node.children.filter(({ name, active }) => active && name.startsWith('ResBox')).map(({ name }) => name);

it.each([
  [Item, 0, ''],
  [Item, 1, '1'],
  [Item, 99_999, '99,999'],
  [Item, 1_234_567, '1.2m'],
  [Hero, 1, ''],
  [Hero, 3, '3'],
  [ExWeapon, 1, '1'],
  [Equip, 1, ''],
  [TimeItem, 600, ''],
])('of kind %i and count %i the number is "%s"', (type, count, text) => {
  const box = newBox();
  box.initResByParam(type, ID, count);
  expect(box.node.find('count')?.getComponent(NumberLabel)?.text).toBe(text);
});

describe('a new piece of gear', () => {
  it.each([
    ['hero gear', Equip, 'ResBoxNew'],
    ['tree gear that is better', TreeEquip, 'ResBoxRed'],
  ])('is marked until somebody looks at it: %s', async (_, type, mark) => {
    const piece = newPiece(type);
    const [box, other] = [newBox(), newBox(500)];
    box.initRes(piece);
    other.initResByParam(type, ID, 1);
    expect([marksOf(box), marksOf(other)]).toEqual([[mark], []]);

    tap(box.node);
    await game.play(3); // until the screen has opened, it takes no taps
    expect(marksOf(box)).toEqual([]);
    other.initRes(piece);
    expect(marksOf(other)).toEqual([]);
    other.initResByParam(type, ID, 1);
    tap(other.node);
    await game.play(3);
    expect(told).toEqual([
      [type, GD.ViewEquipType.Show, 0, ID, piece.extra?.slice(2)],
      [type, GD.ViewEquipType.UD, -1, ID],
    ]);
  });

  it('is also looked at by an action of the screen, which may fill the box anew', () => {
    const [piece, next] = [newPiece(), newPiece()];
    const box = newBox();
    box.initRes(piece);
    box.onClickFunc = () => box.initRes(next);
    tap(box.node);
    expect([GRecord.isEquipRed(0), GRecord.isEquipRed(1), marksOf(box)]).toEqual([false, true, ['ResBoxNew']]);
    expect(game.isBlocked).toBe(false); // no screen was asked for
  });
});

it('a mark is made once, and filling the box with the same keeps it', () => {
  const box = newBox();
  box.initResByParam(Item, ID, 1);
  box.selected = true;
  const [mark] = box.node.children.filter(({ name }) => name === 'ResBoxSelect');
  box.initResByParam(Item, ID, 1);
  expect(marksOf(box)).toEqual(['ResBoxSelect']);
  box.clear();
  box.complete = true; // its prefab is not among the assets of this test
  box.complete = true;
  expect([marksOf(box), box.complete]).toEqual([[], true]);
  box.selected = true;
  expect(mark.active).toBe(true);
  const complaints = vi.mocked(console.error).mock.calls.filter((said) => said.includes('prefab/ui/pf/ResBoxComplete'));
  expect(complaints).toHaveLength(1);
});

it('a gift to choose from opens without a way to use it', async () => {
  const box = newBox();
  box.initResByParam(Item, GIFT, 1);
  tap(box.node);
  await game.play(3);
  expect(told).toEqual([[GIFT, false]]);
});

it('all boxes with a piece follow its lock', () => {
  const piece = newPiece();
  const boxes = [newBox(), newBox(500), newBox(350)];
  boxes[0].initRes(piece);
  boxes[1].initRes(piece);
  boxes[2].initResByParam(Equip, ID, 1);
  const locks = () =>
    boxes.map(({ m_ndLock, m_ndUnlock }) => (m_ndLock.active ? 'closed' : m_ndUnlock.active ? 'open' : 'none'));
  for (const box of boxes) box.showLock();
  expect(locks()).toEqual(['open', 'open', 'none']);
  tap(boxes[0].m_ndUnlock);
  boxes[2].onClickLock();
  expect([locks(), GRecord.checkEquipLock(Equip, 0)]).toEqual([['closed', 'closed', 'none'], true]);
  // A list fills the box with another piece.
  boxes[1].initRes(newPiece());
  expect(locks()).toEqual(['closed', 'open', 'none']);
  // The record cannot lock the newest pieces of a very full bag.
  boxes[1].initRes({ ...piece, extra: [1024, ID] });
  expect(locks()).toEqual(['closed', 'none', 'none']);
  expect(game.isBlocked).toBe(false); // the lock is not a tap on the box
});

describe('under a finger', () => {
  let box: CptResBox;
  const clicked = vi.fn();

  beforeEach(() => {
    clicked.mockClear();
    box = newBox();
    box.scale = 0.8;
    box.initResByParam(Item, ID, 1);
    box.onClickFunc = clicked;
  });

  it('it shrinks, counts one tap of many fingers, and comes back to its size, whatever happens meanwhile', async () => {
    const { x, y } = middleOf(box.node);
    press(box.node);
    press(box.node, 2);
    await game.play(10);
    expect(box.node.scale).toBeCloseTo(0.76);
    box.initResByParam(Item, ID, 2);
    expect(box.node.scale).toBe(0.8);
    input().up(2, x, y);
    input().up(1, x, y);
    press(box.node);
    input().up(1, x + 200, y);
    await game.play(10);
    expect([clicked.mock.calls.length, box.node.scale]).toEqual([1, 0.8]);
  });

  it('it leaves the touch to what it stands on when it cannot be tapped', () => {
    const card = vi.fn();
    const around = instantiate(<node x={360} y={640} width={400} height={800} />);
    GViewTop.addGameUI(around);
    around.on(TouchPhase.End, card);
    around.addChild(box.node);
    tap(box.node);
    box.canClick = false;
    tap(box.node);
    expect([clicked.mock.calls.length, card.mock.calls.length]).toEqual([1, 1]);
  });
});
