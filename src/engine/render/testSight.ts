import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';

type Corner = readonly [x: number, y: number, left: number, top: number];

/** The triangles that a node draws itself. */
function trianglesOf(node: Node): Corner[][] {
  const { picture } = node;
  if (!picture?.refresh()) return [];
  const { mesh, left, right, bottom, top } = picture;
  if (!mesh) {
    const { x0, y0, x2, y2 } = picture.texture.uvs;
    const [a, b, c, d]: Corner[] = [
      [left, bottom, x0, y2],
      [right, bottom, x2, y2],
      [left, top, x0, y0],
      [right, top, x2, y0],
    ];
    return [
      [a, b, c],
      [b, d, c],
    ];
  }
  const corner = (index: number): Corner => {
    const i = Math.max(0, Math.min(index, mesh.used - 1)) * 2;
    return [mesh.positions[i], mesh.positions[i + 1], mesh.places[i], mesh.places[i + 1]];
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
    const { width, height } = node.picture!.texture.source;
    return { x: Math.round(mix(2) * width * 10) / 10, y: Math.round(mix(3) * height * 10) / 10 };
  }
  return null;
}
