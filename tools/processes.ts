import { spawn } from 'node:child_process';
import { availableParallelism, totalmem } from 'node:os';

export interface Outcome {
  ok: boolean;
  /** What it printed, when it was asked to be quiet. */
  output: string;
}

/** Runs Node on a script; `quiet` keeps what it prints for the caller, and `variables` join its environment. */
export function runNode(args: string[], quiet = false, variables: NodeJS.ProcessEnv = {}): Promise<Outcome> {
  const stream = quiet ? 'pipe' : 'inherit';
  // The mode that a test runner sets must not reach a production build.
  const env = { ...process.env, ...variables, NODE_ENV: undefined };
  return new Promise((done) => {
    const child = spawn(process.execPath, args, { stdio: ['ignore', stream, stream], env });
    let output = '';
    const collect = (text: string) => {
      output += text;
    };
    child.stdout?.setEncoding('utf8').on('data', collect);
    child.stderr?.setEncoding('utf8').on('data', collect);
    child.on('error', (error) => done({ ok: false, output: error.message }));
    child.on('close', (code) => done({ ok: code === 0, output }));
  });
}

/** Runs one of our tools in a process of its own. */
export const runTool = (tool: string, args: string[] = [], quiet = false): Promise<Outcome> =>
  runNode(['tools/run.mjs', tool, ...args], quiet);

/** Bytes that a computer or container needs for building several things at once. */
const ENOUGH_MEMORY = 3 * 2 ** 30;

/** How many things to build at once: up to `most` and the number of processors, but only one where memory is short. */
export function jobsAtOnce(most: number): number {
  // Without a limit, Node gives 0 or a number beyond any memory.
  const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY);
  return memory < ENOUGH_MEMORY ? 1 : Math.min(most, availableParallelism());
}
