/** Installs what a fresh clone lacks, and nothing where all is there. */
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const mark = 'node_modules/.installed';

/** Runs a command in the foreground; its failure ends everything. */
function run(command, args, options = {}) {
  try {
    execFileSync(command, args, { stdio: 'inherit', ...options });
  } catch {
    console.error(`\n${command} ${args.join(' ')} failed`);
    process.exit(1);
  }
}

export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Node.js 20.19 or newer is needed; this is ${process.version}`);
    process.exit(1);
  }
  const wanted = createHash('sha1').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Installing packages …');
  // Packages that are there already are kept: a changed lock file costs only the difference.
  run('npm', [existsSync('node_modules') ? 'install' : 'ci', '--no-audit', '--no-fund', '--loglevel=error']);
  writeFileSync(mark, wanted);
}

function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

/** The path of a Chromium-like browser: a setting, the PATH, or Debian's packages where we may install them. */
export function findBrowser() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
  const found = process.env.BROWSER_PATH ?? onPath(names);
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
