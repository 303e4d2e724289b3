import { refreshContentIndex, tables, texts } from './resources/content';
import { fonts } from './resources/fonts';
import { numbers } from './resources/numbers';
import { pictures } from './resources/pictures';
import { resourceFolder, root } from './resources/project';
import { runSteps } from './resources/run';
import { scenes } from './resources/scenes';
import { sounds } from './resources/sounds';

/** Brings the resource folder up to date and returns the names of the steps that had to run. */
export function buildResources(): Promise<string[]> {
  refreshContentIndex();
  return runSteps([texts, tables, scenes, fonts, numbers, ...pictures, sounds], root, resourceFolder);
}

if (process.argv[1] === import.meta.filename) {
  const start = performance.now();
  try {
    const ran = await buildResources();
    const seconds = ((performance.now() - start) / 1000).toFixed(1);
    console.log(
      ran.length > 0
        ? `Built ${ran.length} parts in ${seconds} s`
        : `Resources are up to date (${seconds} s)`,
    );
  } catch (error) {
    // Whoever has just edited a file needs to read what is wrong with it, not where that was noticed.
    console.error(error instanceof AggregateError ? error.message : error);
    process.exitCode = 1;
  }
}
