import { gzipSync } from 'node:zlib';

/** What it takes to fetch these files, in kB. Texts count as web servers send them: compressed. */
export async function sizeOf(addresses: readonly string[]): Promise<number> {
  const sizes = [...new Set(addresses)].map(async (address) => {
    const response = await fetch(address);
    const body = Buffer.from(await response.arrayBuffer());
    const isText = /text|json|javascript/.test(response.headers.get('content-type') ?? '');
    return isText ? gzipSync(body).length : body.length;
  });
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1000;
}
