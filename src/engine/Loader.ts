import { Dispatcher } from './Dispatcher';
import { host, Unreachable } from './host';
import { Logger } from './Logger';
import { FONT_LIST, listFonts, type FontFile, type FontStage } from './LoaderFonts';
import { imageOf, kindOf, readers, type Files, type LoadKind, type Resource } from './LoaderKinds';
import { LoaderPacks } from './LoaderPacks';
import { LoaderQueue } from './LoaderQueue';
import { pictures } from './Picture';

export type { LoadKind } from './LoaderKinds';

export interface LoadItem {
  url: string;
  /** By default its extension tells. */
  type?: LoadKind;
  /** Files of a group can be cleared together. */
  group?: string;
  /** What progress bars and logs call it. */
  desc?: string;
}

interface LoadOptions extends Pick<LoadItem, 'type' | 'group'> {
  /** Lower numbers go first; 1 by default. */
  priority?: number;
  /** Hears the share of the files that are there, from 0 to 1. */
  progress?: (share: number) => void;
}

interface File {
  groups: Set<string>;
  priority: number;
  loaded: Promise<boolean>;
  resource?: Resource;
  /** Further images of an atlas, which go with it. */
  images?: Set<string>;
}

/** How long a file that failed is left alone when only the screen asks for it. */
const ASK_AGAIN = 10_000;

/**
 * Loads files once and keeps them until they are cleared. A file that fails is logged and fires "error" with its path;
 * the others still load.
 */
class Loader extends Dispatcher {
  /** Relative paths are fetched below this address. */
  base = '';
  #versions = new Map<string, string>();
  #files = new Map<string, File>();
  #queue = new LoaderQueue();
  #packs = new LoaderPacks();
  /** When each file failed last, and whether another attempt could change that. */
  #failed = new Map<string, { time: number; isBroken: boolean }>();
  /** What is shown and will be asked for again by itself. */
  #repeated = new Set<string>();

  /** Loads what isn't loaded yet and tells whether all of it is there. Never throws. */
  async load(
    files: string | LoadItem | readonly (string | LoadItem)[],
    options: LoadOptions = {},
  ): Promise<boolean> {
    const items = [files].flat() as (string | LoadItem)[];
    let done = 0;
    const results = items.map(async (item) => {
      const ok = await this.#load({ ...options, ...(typeof item === 'string' ? { url: item } : item) });
      if (ok) options.progress?.(++done / items.length);
      return ok;
    });
    return (await Promise.all(results)).every(Boolean);
  }

  /**
   * What a loaded file holds: a text, the value of a JSON file, the bytes of a sound, the paths of an atlas's pictures.
   */
  getRes(path: string): unknown {
    return this.#files.get(path)?.resource?.value;
  }

  /** Whether the server had no such file when it was last asked for, or one that can't be read. */
  isBroken(path: string): boolean {
    return this.#failed.get(path)?.isBroken ?? false;
  }

  clearRes(path: string): void {
    const file = this.#files.get(path);
    this.#files.delete(path);
    if (file?.resource) free(file.resource);
    for (const image of file?.images ?? []) this.clearRes(image);
  }

  /** Clears the files that were loaded for this group alone. */
  clearGroup(group: string): void {
    for (const [path, { groups }] of this.#files) {
      if (groups.delete(group) && groups.size === 0) this.clearRes(path);
    }
  }

  /** Loads those text fonts that are needed from this stage on. */
  async loadFonts(wanted: FontStage): Promise<boolean> {
    if (!(await this.load(FONT_LIST))) return false;
    const files = this.getRes(FONT_LIST) as FontFile[];
    listFonts(files);
    return this.load(files.filter(({ stage }) => stage === wanted).map(({ path }) => path));
  }

  /** From here on every path is fetched under the versioned name that this file gives it. */
  async loadManifest(path: string): Promise<boolean> {
    const address = host.newest(this.addressOf(path));
    if (!(await this.load(address, { type: 'json' }))) return false;
    this.#versions = new Map(Object.entries(this.getRes(address) as Record<string, string>));
    return true;
  }

  /** The path under which the file is stored. */
  versioned(path: string): string {
    return this.#versions.get(path) ?? path;
  }

  /** The full address of a file, for whatever fetches it itself. */
  addressOf(path: string): string {
    const stored = this.versioned(path);
    if (!this.base || /^[a-z]+:/i.test(stored)) return stored;
    return `${this.base.replace(/\/$/, '')}/${stored}`;
  }

  /** Loads a file that something needs right now. One that failed is left alone for a while, however often it's asked. */
  async demand(path: string): Promise<boolean> {
    if (this.#failedLately(path)) return false;
    const file = this.#files.get(path);
    if (!file) return this.load(path, { priority: 0 });
    // Whoever has loaded it decides how long it stays.
    file.priority = 0;
    return file.loaded;
  }

  /** Fetches a picture that something shows, with the atlas of its folder if there is one. */
  async demandPicture(path: string): Promise<void> {
    if (this.#failedLately(path)) return;
    const atlas = `res/atlas/${path.slice(0, path.lastIndexOf('/'))}.atlas`;
    const isAlone = !this.#versions.has(atlas) && !/^(images|animation)\//.test(path);
    const file = isAlone ? path : atlas;
    if (!(await this.demand(file))) this.#askAgain(file);
    else if (!isAlone && !pictures.get(path)) await this.#demandFromAtlas(path, atlas);
  }

  async #demandFromAtlas(path: string, atlas: string): Promise<void> {
    const image = imageOf(path);
    const file = this.#files.get(atlas);
    if (!image) return this.#reportOnce(path, 'its atlas has no such picture');
    if (!file) return;
    (file.images ??= new Set()).add(image);
    if (!(await this.demand(image))) this.#askAgain(image);
  }

  /** What stands still on the screen is never drawn anew, so nobody else would ask when the server can be reached. */
  #askAgain(path: string): void {
    const failure = this.#failed.get(path);
    if (!failure || failure.isBroken || this.#repeated.has(path)) return;
    this.#repeated.add(path);
    setTimeout(async () => {
      this.#repeated.delete(path);
      if (!(await this.load(path, { priority: 0 }))) this.#askAgain(path);
    }, ASK_AGAIN);
  }

  #load({ url, type = kindOf(url), group = '', priority = 1 }: LoadItem & LoadOptions): Promise<boolean> {
    let file = this.#files.get(url);
    if (!file) {
      file = { groups: new Set(), priority, loaded: Promise.resolve(false) };
      this.#files.set(url, file);
      file.loaded = this.#read(url, type, file);
    }
    file.groups.add(group);
    file.priority = Math.min(file.priority, priority);
    return file.loaded;
  }

  async #read(path: string, type: LoadKind, file: File): Promise<boolean> {
    const isWanted = (): boolean => this.#files.get(path) === file;
    try {
      const resource = await readers[type](path, this.#filesFor(file));
      if (!isWanted()) {
        free(resource);
        return false;
      }
      file.resource = resource;
      this.#failed.delete(path);
      for (const picture of resource.pictures ?? []) pictures.add(picture);
      return true;
    } catch (error) {
      if (!isWanted()) return false;
      this.#files.delete(path);
      this.#reportOnce(path, error);
      this.dispatchEvent('error', path);
      return false;
    }
  }

  #filesFor(urgency: { priority: number }): Files {
    const bytes = (path: string) => this.#queue.fetch(this.addressOf(path), urgency);
    const alone = async (path: string) => new TextDecoder().decode(await bytes(path));
    const text = (path: string) => {
      const pack = this.#packOf(path);
      return pack ? this.#packs.read(path, pack, () => alone(pack)) : alone(path);
    };
    return { bytes, text };
  }

  /** The folder that comes as one file with this one in it. */
  #packOf(path: string): string | undefined {
    if (this.#versions.has(path)) return undefined;
    for (let end = path.lastIndexOf('/'); end > 0; end = path.lastIndexOf('/', end - 1)) {
      const folder = path.slice(0, end + 1);
      if (this.#versions.has(folder)) return folder;
    }
    return undefined;
  }

  #failedLately(path: string): boolean {
    return Date.now() - (this.#failed.get(path)?.time ?? Number.NEGATIVE_INFINITY) < ASK_AGAIN;
  }

  #reportOnce(path: string, reason: unknown): void {
    if (!this.#failed.has(path)) Logger.log(`Could not load ${path}: ${String(reason)}`);
    this.#failed.set(path, { time: Date.now(), isBroken: !(reason instanceof Unreachable) });
  }
}

function free({ pictures: cut = [] }: Resource): void {
  for (const source of new Set(cut.map((picture) => picture.source))) pictures.release(source);
}

export const loader = new Loader();
