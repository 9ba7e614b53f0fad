import { expect, test } from 'vitest';
import { type Point, radians } from '../core/geometry.ts';
import { Area } from './Area.ts';
import { BoxCollider, CircleCollider, type Collider, PolygonCollider } from './Collider.ts';
import { measureGap } from './gaps.ts';
import { RigidBody } from './RigidBody.ts';
import { SimulatedBody } from './SimulatedBody.ts';

function areaOf(collider: Collider, worldX: number, worldY: number, angle = 0): Area {
  const body = Object.assign(new SimulatedBody(new RigidBody()), { worldX, worldY, rotation: radians(angle) });
  const area = new Area(0, collider, body);
  area.reshape(collider.outline(1, 1), { category: 1, mask: 1 });
  area.place();
  return area;
}

const circle = (x: number, y: number) => areaOf(Object.assign(new CircleCollider(), { radius: 10 }), x, y);
/** 100 units wide and high. */
const square = (x: number, y: number, angle = 0) => areaOf(new BoxCollider(), x, y, angle);
const polygon = (...points: Point[]) => areaOf(Object.assign(new PolygonCollider(), { points }), 0, 0);
const clockwise = polygon({ x: 0, y: 0 }, { x: 0, y: 40 }, { x: 30, y: 0 });
const raised = areaOf(Object.assign(new CircleCollider(), { radius: 10, offset: { x: 0, y: 30 } }), 0, 0, 90);

test.each<[string, Area, Area, number, number, number]>([
  ['two circles', circle(0, 0), circle(9, 12), -5, 0.6, 0.8],
  ['a circle whose offset turns with its body', raised, circle(-30, 25), 5, 0, 1],
  ['a circle at a side', square(0, 0), circle(20, -55), -5, 0, -1],
  ['a circle off the corner where a side begins', square(0, 0), circle(62, -59), 5, 0.8, -0.6],
  ['a circle off the corner where a side ends', square(0, 0), circle(62, 59), 5, 0.8, 0.6],
  ['a circle inside', square(0, 0), circle(-45, 10), -15, -1, 0],
  ['a circle at a slope given clockwise', clockwise, circle(15 + 16, 20 + 12), 10, 0.8, 0.6],
  ['two squares', square(0, 0), square(20, 95), -5, 0, 1],
  ['a corner at a side', square(0, 0), square(120, 0, 45), 70 - 50 * Math.SQRT2, 1, 0],
])('measures the gap of %s, from either of them', (_, one, other, width, normalX, normalY) => {
  const gap = { width: 0, normalX: 0, normalY: 0 };
  const near = (...values: number[]) => values.map((value) => expect.closeTo(value, 6));
  measureGap(one, other, gap);
  expect(Object.values(gap)).toEqual(near(width, normalX, normalY));
  measureGap(other, one, gap);
  expect(Object.values(gap)).toEqual(near(width, -normalX, -normalY));
});

test('two circles on one spot are given a direction to part in', () => {
  const gap = { width: 0, normalX: 0, normalY: 0 };
  measureGap(circle(5, 5), circle(5, 5), gap);
  expect([gap.width, Math.hypot(gap.normalX, gap.normalY)]).toEqual([-20, 1]);
});
