/** Where a step puts the files that the client loads. */
export interface Output {
  /**
   * Writes one file under the path by which the client asks for it. The stored file carries a version in its name;
   * `extension` is for files whose real type differs from the asked one (a "png" that is a "webp").
   */
  write(path: string, content: Uint8Array | string, extension?: string): void;
  /** Writes what small JSON files of a folder hold, by name, as one file that the client takes them from. */
  pack(folder: string, files: Readonly<Record<string, unknown>>): void;
}

/** One part of the resource build. It runs again only when its inputs have changed. */
export interface Step {
  name: string;
  /** Files and folders, relative to the project, whose contents decide what the step writes: its own code too. */
  inputs: string[];
  /** What else decides it and is cheaper to compare than to build, such as the characters that a font must hold. */
  key?(): string | Promise<string>;
  run(output: Output): void | Promise<void>;
}

/** Handles each item even when others fail, so that one broken source file holds up nobody else's. */
export async function eachOf<T>(
  items: readonly T[],
  handle: (item: T) => void | Promise<void>,
): Promise<void> {
  const results = await Promise.allSettled(items.map(async (item) => handle(item)));
  const errors = results.flatMap((result) =>
    result.status === 'rejected' ? [result.reason as unknown] : [],
  );
  if (errors.length > 0) throw new AggregateError(errors, errors.map(String).join('\n'));
}
