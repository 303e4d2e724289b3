/*
 * Fetches files, pictures and fonts through the browser. A download runs under a timer that each
 * arriving piece starts anew; when it runs out, the abort makes the pending call reject. Broken
 * connections and answers from 500 up end as Unreachable, other refusals such as 404 as a plain
 * Error, so a caller can tell them apart.
 */
import { type Host, Unreachable } from '../host';

/** A download that brings nothing for so long is given up, so that it can be tried again. */
const STANDSTILL = 15_000;

const reach = <T>(call: Promise<T>): Promise<T> =>
  call.catch((error: unknown) => {
    // The reason given to abort passes through String, so the message still names the address.
    throw new Unreachable(String(error));
  });

export const files: Pick<Host, 'fetchFile' | 'newest' | 'decodePicture' | 'addFont'> = {
  async fetchFile(address) {
    const stop = new AbortController();
    let watch: ReturnType<typeof setTimeout> | undefined;
    const goOn = (): void => {
      clearTimeout(watch);
      watch = setTimeout(() => stop.abort(`Nothing came from ${address}`), STANDSTILL);
    };
    goOn();
    try {
      const answer = await reach(fetch(address, { signal: stop.signal }));
      const Failure = answer.status >= 500 ? Unreachable : Error;
      if (!answer.ok) throw new Failure(`${answer.status} for ${address}`);
      const parts: BlobPart[] = [];
      const reader = answer.body!.getReader();
      for (let part = await reach(reader.read()); !part.done; part = await reach(reader.read())) {
        parts.push(part.value);
        goOn();
      }
      return await new Blob(parts).arrayBuffer();
    } finally {
      clearTimeout(watch);
    }
  },

  newest(address) {
    const { href } = new URL(address, document.baseURI);
    // Where the page has asked for it already, it names the version that belongs to its code.
    const links = document.querySelectorAll<HTMLLinkElement>('link[rel=preload]');
    // Without the question mark in the comparison, a.json would also match a.json5?1. The time in
    // the fallback keeps a cached copy from answering.
    return (
      Array.from(links, (link) => link.href).find((link) => link.startsWith(`${href}?`)) ??
      `${href}?${Date.now()}`
    );
  },

  async decodePicture(file) {
    const blob = new Blob([file]);
    const decode = () => createImageBitmap(blob);
    const pixels = await decode();
    // Hands out decode as well, which makes fresh pixels from the same blob.
    return { pixels, width: pixels.width, height: pixels.height, decode };
  },

  async addFont(family, file) {
    const face = new FontFace(family, file);
    document.fonts.add(await face.load());
  },
};
