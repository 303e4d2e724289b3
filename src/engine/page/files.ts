import type { Host } from '../host';

export const files: Pick<Host, 'fetchFile' | 'decodePicture' | 'addFont'> = {
  async fetchFile(address) {
    const answer = await fetch(address);
    if (!answer.ok) throw new Error(`${answer.status} for ${address}`);
    return answer.arrayBuffer();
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
