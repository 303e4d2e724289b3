import { type Host, Unreachable } from '../host';

const reach = <T>(call: Promise<T>): Promise<T> =>
  call.catch((error: unknown) => {
    throw new Unreachable(String(error));
  });

export const files: Pick<Host, 'fetchFile' | 'decodePicture' | 'addFont'> = {
  async fetchFile(address) {
    const answer = await reach(fetch(address));
    const Failure = answer.status >= 500 ? Unreachable : Error;
    if (!answer.ok) throw new Failure(`${answer.status} for ${address}`);
    return reach(answer.arrayBuffer());
  },

  async decodePicture(file) {
    const pixels = await createImageBitmap(new Blob([file]));
    return { pixels, width: pixels.width, height: pixels.height };
  },

  async addFont(family, weight, file) {
    const face = new FontFace(family, file, { weight: String(weight) });
    document.fonts.add(await face.load());
  },
};
