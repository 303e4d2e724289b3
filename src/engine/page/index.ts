import { host, type Host } from '../host';
import { loader } from '../Loader';
import { pictures } from '../Picture';
import { secrets } from '../StorageSecrets';
import { pageAudio } from './audio';
import { files } from './files';
import { sendHttp } from './HttpRequest';
import { pageStorage } from './storage';
import { openWebSocket } from './WebSocketClient';

/** Lets the engine use the page. Afterwards everything that the device has stored can be read. */
export async function installPage(): Promise<void> {
  const page: Omit<Host, 'lay'> = {
    ...files,
    ...pageAudio(),
    ...pageStorage,
    copyText,
    reload: () => location.reload(),
    isOutdated,
    openSocket: openWebSocket,
    sendHttp,
    isSecure: location.protocol === 'https:',
    isAppleDevice: /iPhone|iPad/.test(navigator.userAgent),
    addScript,
  };
  Object.assign(host, page);
  pictures.request = (path) => void loader.demandPicture(path);
  await secrets.open();
}

/** Browsers may show their copy of the page for days after the server has a newer one. Reloading goes past it. */
export async function leaveOldCopy(): Promise<void> {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  if (visit?.type !== 'reload' && (await isOutdated())) location.reload();
}

/** Whether the server's page names other files than this one. While it is being developed, it names none. */
async function isOutdated(): Promise<boolean> {
  if (!document.querySelector('script[type=importmap]')) return false;
  const answer = await fetch(location.pathname, { cache: 'no-cache' }).catch(() => undefined);
  if (!answer?.ok) return false;
  const newest = new DOMParser().parseFromString(await answer.text(), 'text/html');
  return filesOf(newest) !== filesOf(document);
}

const filesOf = (page: Document): string =>
  Array.from(
    page.querySelectorAll('script[type=importmap], script[type=module], link[rel=preload]'),
    (part) => part.outerHTML,
  ).join('');

function addScript(address: string): Promise<void> {
  return new Promise((done, failed) => {
    const script = document.createElement('script');
    script.addEventListener('load', () => done());
    script.addEventListener('error', () => {
      script.remove();
      failed(new Error(`${address} can't be loaded`));
    });
    script.src = address;
    document.head.append(script);
  });
}

async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyBySelection(text);
  }
}

/** For pages without https, which have no clipboard of their own. */
function copyBySelection(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}
