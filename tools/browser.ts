/*
 * Finds a Chromium program and starts it for the tools. A path set in the environment wins over a
 * search through PATH; if both give nothing, root on Debian installs the package under a file
 * lock, so that processes started together don't run apt-get at once.
 */
import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type Browser } from 'playwright-core';
import { withLock } from './resources/lock';
import { root } from './resources/project';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Starts Chromium without a window; it draws by software, so that pictures are alike on every machine. */
export async function launchBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: await findBrowser(),
    chromiumSandbox: !isRoot(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--font-render-hinting=none'],
  });
}

/** Path of Chromium, installed first where that can be done without asking. */
export async function findBrowser(): Promise<string> {
  if (!installed() && isRoot() && isDebian()) await withLock(join(root, 'build/chromium.lock'), install);
  const found = installed();
  if (!found) throw new Error('No Chromium found: install it, or set CHROMIUM to the path of its program');
  return found;
}

function install(): void {
  // Another process may have done it meanwhile.
  if (installed()) return;
  console.error('Installing Chromium …');
  execFileSync('apt-get', ['update', '-qq']);
  execFileSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
}

/**
 * The chosen path is returned unchecked, so a wrong one shows when the browser is launched.
 * Otherwise the order of names counts before that of folders: chromium in the last folder beats
 * google-chrome in the first.
 */
function installed(): string | undefined {
  const chosen = process.env['CHROMIUM'];
  if (chosen) return chosen;
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(canRun);
}

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/**
 * On Windows there is no getuid, which counts as not being root.
 */
const isRoot = (): boolean => process.getuid?.() === 0;
/**
 * The whole line has to match, so a system that merely names Debian in ID_LIKE is left out.
 */
const isDebian = (): boolean =>
  existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
