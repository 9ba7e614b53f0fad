import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { MESH_WORDS } from './Mesh.ts';

/** Pixels for each unit on the pages that `seenAt` looks at. */
export const PAGE_SCALE = 2;

type Corner = readonly [x: number, y: number, left: number, top: number];

/** The triangles that a node draws itself. */
function trianglesOf(node: Node): Corner[][] {
  const { picture } = node;
  if (!picture?.refresh()) return [];
  const { mesh, left, right, bottom, top } = picture;
  if (!mesh) {
    const { u0, v0, u1, v1 } = picture.region;
    const [a, b, c, d]: Corner[] = [
      [left, bottom, u0, v1],
      [right, bottom, u1, v1],
      [left, top, u0, v0],
      [right, top, u1, v0],
    ];
    return [
      [a, b, c],
      [b, d, c],
    ];
  }
  const corner = (index: number): Corner => {
    const i = Math.max(0, Math.min(index, mesh.used - 1)) * MESH_WORDS;
    return [mesh.floats[i], mesh.floats[i + 1], mesh.floats[i + 2], mesh.floats[i + 3]];
  };
  const triangles: Corner[][] = [];
  for (let i = 0; i < mesh.triangles.length; i += 3) triangles.push(Array.from(mesh.triangles.slice(i, i + 3), corner));
  return triangles;
}

/** For tests: the point of the picture's page, in units from its upper left corner, that a node shows at a place. */
export function seenAt(node: Node, x: number, y: number): Point | null {
  for (const [a, b, c] of trianglesOf(node)) {
    const area = (b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1]);
    if (area === 0) continue;
    const ofB = ((x - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (y - a[1])) / area;
    const ofC = ((b[0] - a[0]) * (y - a[1]) - (x - a[0]) * (b[1] - a[1])) / area;
    if (ofB < 0 || ofC < 0 || ofB + ofC > 1) continue;
    const mix = (i: 2 | 3) => a[i] + (b[i] - a[i]) * ofB + (c[i] - a[i]) * ofC;
    const { width, height } = node.picture!.texture!;
    return {
      x: Math.round(mix(2) * (width / PAGE_SCALE) * 10) / 10,
      y: Math.round(mix(3) * (height / PAGE_SCALE) * 10) / 10,
    };
  }
  return null;
}
