/** Installs missing packages, and a browser if there is none. */
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';

const mark = 'node_modules/.installed';

/** Runs a command and prints its output. If the command fails, this whole process ends. */
function run(command, args, options = {}) {
  try {
    execFileSync(command, args, { stdio: 'inherit', ...options });
  } catch {
    console.error(`\n${command} ${args.join(' ')} failed`);
    process.exit(1);
  }
}

/** Installs packages if `package-lock.json` has changed since the last installation. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Node.js 20.19 or newer is needed; this is ${process.version}`);
    process.exit(1);
  }
  const wanted = createHash('sha1').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Installing packages …');
  // `npm ci` would install everything again. `npm install` only installs what has changed.
  run('npm', [existsSync('node_modules') ? 'install' : 'ci', '--no-audit', '--no-fund', '--loglevel=error']);
  writeFileSync(mark, wanted);
}

function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

/** Returns the path of the first of these apps that is installed on macOS, where apps aren't in PATH. */
function inApplications(names) {
  const folders = ['/Applications', join(homedir(), 'Applications')];
  return names
    .flatMap((name) => folders.map((folder) => join(folder, `${name}.app/Contents/MacOS/${name}`)))
    .find(existsSync);
}

/**
 * Returns the path of a browser like Chromium, from BROWSER_PATH, from a folder in PATH or from the apps on macOS.
 * If there is none, installs Chromium, which works only on Debian and as root.
 */
export function findBrowser() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
  const apps = ['Chromium', 'Google Chrome', 'Microsoft Edge'];
  const found = process.env.BROWSER_PATH ?? onPath(names) ?? inApplications(apps);
  if (found) return found;
  if (process.getuid?.() === 0 && onPath(['apt-get'])) {
    console.log('Installing Chromium …');
    const quiet = {
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      stdio: ['ignore', 'ignore', 'inherit'],
    };
    run('apt-get', ['update', '-qq'], quiet);
    run('apt-get', ['install', '-y', '-qq', 'chromium'], quiet);
    const installed = onPath(names);
    if (installed) return installed;
  }
  console.error(
    'No browser was found. Install Chromium or Chrome (Debian: apt-get install chromium), or name one in BROWSER_PATH.',
  );
  process.exit(1);
}
