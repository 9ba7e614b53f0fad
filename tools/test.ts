// npm test: everything that has to hold, side by side. A check counts as one test.
import { readFileSync, rmSync } from 'node:fs';
import { browserPath } from './browser.ts';
import { essence } from './essence.ts';
import { findWrongImports } from './imports.ts';
import { type Outcome, runNode, runTool } from './processes.ts';

interface Result extends Outcome {
  passed: number;
  failed: number;
  skipped?: number;
}

/** A file of tests in the report. One that could not be read has no tests. */
interface TestFile {
  status: string;
  assertionResults: { status: string }[];
}

const all = { passed: 0, failed: 0, skipped: 0 };

/** Runs a step, prints one line about it and, if it failed, all it has to say. */
async function step(name: string, run: () => Promise<Result>): Promise<boolean> {
  const start = performance.now();
  const {
    ok,
    output,
    passed,
    failed,
    skipped = 0,
  } = await run().catch((error: Error): Result => ({ ok: false, output: error.message, passed: 0, failed: 1 }));
  all.passed += passed;
  all.failed += failed;
  all.skipped += skipped;
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${ok ? '✓' : '✗'} ${name.padEnd(14)} ${seconds.padStart(5)} s  ${String(passed).padStart(5)} passed`);
  if (!ok) console.log(`\n${essence(output)}\n`);
  return ok;
}

const check = async (run: Promise<Outcome>): Promise<Result> => {
  const outcome = await run;
  return { ...outcome, passed: outcome.ok ? 1 : 0, failed: outcome.ok ? 0 : 1 };
};

const BIOME = 'node_modules/@biomejs/biome/bin/biome';
async function checkStyle(): Promise<Outcome> {
  const { ok, output } = await runNode([BIOME, 'check', '--error-on-warnings'], true);
  return { ok, output: `"npm run format" fixes most of this.\n${output}` };
}

const checkImports = async (): Promise<Outcome> => {
  const faults = findWrongImports();
  return { ok: faults.length === 0, output: faults.join('\n') };
};

async function runTests(project: string): Promise<Result> {
  const report = `node_modules/.cache/tests/${project}.json`;
  rmSync(report, { force: true });
  const { ok, output } = await runNode(
    [
      ...['node_modules/vitest/vitest.mjs', 'run', '--project', project, '--passWithNoTests'],
      ...['--reporter=dot', '--reporter=json', `--outputFile.json=${report}`],
    ],
    true,
    { CONTENT_IS_BUILT: 'yes' },
  );
  let files: TestFile[] = [];
  try {
    files = JSON.parse(readFileSync(report, 'utf8')).testResults;
  } catch {
    // Without a report it stopped before the first test, and its output tells why.
  }
  const count = (status: string) =>
    files.flatMap((file) => file.assertionResults.filter((test) => test.status === status)).length;
  // What was logged on the way to a failure comes after it, since only the beginning is shown.
  const [log, ...failures] = output.split(/^(?=.*⎯.* Failed (?:Suites|Tests) )/m);
  const unread = files.filter(({ status, assertionResults }) => status === 'failed' && assertionResults.length === 0);
  const failed = count('failed') + unread.length;
  return {
    ok,
    output: [...failures, log].join('\n'),
    passed: count('passed'),
    failed: ok ? 0 : Math.max(failed, 1),
    skipped: count('skipped'),
  };
}

const content = step('content', () => check(runTool('tools/build.ts', [], true)));
const browser = browserPath().catch(() => {});
await Promise.all([
  step('types', () => check(runNode(['node_modules/typescript/bin/tsc'], true))),
  step('lint', () => check(checkStyle())),
  step('imports', () => check(checkImports())),
  content.then(() => step('unit tests', () => runTests('unit'))),
  content.then(() => step('references', () => check(runTool('tools/references.ts', [], true)))),
  content.then(() => step('game tests', () => runTests('game'))),
  Promise.all([content, browser]).then(() => step('browser tests', () => runTests('browser'))),
]);
console.log(`\n${all.passed} passed, ${all.failed} failed${all.skipped > 0 ? `, ${all.skipped} skipped` : ''}`);
process.exitCode = all.failed > 0 ? 1 : 0;
