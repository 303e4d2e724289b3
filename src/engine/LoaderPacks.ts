type Open = () => Promise<string>;

/**
 * Small texts travel together: one file holds all of a folder, a line for each, its path and its content parted by a
 * tab. What was read is forgotten here, since whoever asked for it keeps it.
 */
export class LoaderPacks {
  #opened = new Map<string, Promise<Map<string, string>>>();

  async read(path: string, pack: string, open: Open): Promise<string> {
    const files = await (this.#opened.get(pack) ?? this.#open(pack, open));
    const text = files.get(path);
    files.delete(path);
    if (files.size === 0) this.#opened.delete(pack);
    if (text !== undefined) return text;
    // Read before and cleared since, or never there.
    const again = await this.#open(pack, open);
    if (!again.has(path)) throw new Error(`404 for ${path} in ${pack}`);
    return this.read(path, pack, open);
  }

  #open(pack: string, open: Open): Promise<Map<string, string>> {
    const files = open().then(
      (text) => new Map(text.split('\n').map((line) => line.split('\t', 2) as [string, string])),
    );
    this.#opened.set(pack, files);
    files.catch(() => this.#opened.delete(pack));
    return files;
  }
}
