// Installs what a fresh clone needs. This file uses only Node itself, because no packages may be installed yet.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const installedMark = 'node_modules/.installed';

export function run(command, args, options) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', ...options });
  return status === 0;
}

function fail(reason) {
  console.error(`\n${reason}`);
  process.exit(1);
}

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`);
  }
  const lock = readFileSync('package-lock.json', 'utf8');
  if (existsSync(installedMark) && readFileSync(installedMark, 'utf8') === lock) return;
  console.log('Installing the packages …');
  if (!run('npm', ['ci', '--no-audit', '--no-fund'])) {
    fail('The packages could not be installed: npm needs to reach its registry.');
  }
  writeFileSync(installedMark, lock);
}

export function onPath(names) {
  for (const name of names) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      const file = join(folder, name);
      if (existsSync(file) && statSync(file).isFile()) return file;
    }
  }
  return undefined;
}

/** Returns the path of Chromium: from the variable CHROMIUM, or else on the PATH, or else after installing it. */
export function findChromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const found = process.env.CHROMIUM ?? onPath(names);
  if (found) return found;
  console.log('No Chromium found, installing one …');
  if (process.getuid?.() === 0 && onPath(['apt-get'])) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], {
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = onPath(names);
    if (installed) return installed;
  }
  if (run('npx', ['playwright', 'install', 'chromium'])) return undefined; // Playwright finds its own browser
  return fail('The browser tests need a Chromium: install one, or name it in the setting CHROMIUM.');
}
