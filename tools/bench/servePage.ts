import { build } from 'vite';
import { type Served, serveBuild } from '../serve.ts';

/** Give a page a process of its own, whose clock counts in microseconds. */
const ISOLATED = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

/** Builds a page of this folder as the game is built, and serves it. */
export async function servePage(page: string): Promise<Served> {
  const folder = `node_modules/.cache/bench/${page}`;
  const input = `tools/bench/${page}.html`;
  await build({ logLevel: 'warn', build: { outDir: folder, rolldownOptions: { input } } });
  const server = await serveBuild(folder, ISOLATED);
  return { ...server, address: server.address + input };
}
