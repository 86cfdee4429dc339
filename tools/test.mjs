import { findChromium, installPackages, onPath, run } from './setup.mjs';

installPackages();
const chromium = findChromium();
if (chromium) process.env.CHROMIUM = chromium;

const steps = [
  ['types', 'tsc'],
  ['format and lint', 'biome', 'check'],
  ['unit tests', 'vitest', 'run'],
  ['journeys', 'playwright', 'test'],
  // Measures the module that the journeys have built.
  ['script of each start', 'node', 'tools/bench.mjs', 'sizes', '.cache/journeys'],
];
// CI installs WebKit first (`.ci/run`). If that failed, this step must fail instead of being skipped.
if (process.env.CI || onPath(['WebKitWebDriver']))
  steps.push(['engine of iPhones', 'xvfb-run', '-a', 'node', 'tools/webkit.mjs', '.cache/journeys']);
const failed = steps.filter(([name, command, ...values]) => {
  console.log(`\n— ${name}`);
  // npm has put the commands of the installed packages on the PATH.
  return !run(command, values);
});
console.log(failed.length ? `\nFailed: ${failed.map(([name]) => name).join(', ')}` : '\nAll is well.');
process.exit(failed.length ? 1 : 0);
