import type { TestProject } from 'vitest/node';
import { runTool } from '../tools/processes.ts';

const build = () => runTool('tools/build.ts');

/** Tests play with the built content, so what has changed is built first. `npm test` does that once for all. */
export async function setup(project: TestProject): Promise<void> {
  if (process.env.CONTENT_IS_BUILT) return;
  if (!(await build()).ok) process.exit(1);
  // Every project hears of all reruns; that of the first test builds.
  project.onTestsRerun(async ([first]) => {
    if (first?.project === project) await build();
  });
}
