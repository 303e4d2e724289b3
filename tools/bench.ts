/*
 * Runs the measures, gathers their figures in one list and reports that list as a table or as
 * JSON.
 */
import measureDrawing from './bench/drawing';
import type { Figure } from './bench/figure';
import measureHome from './bench/home';
import measureLists from './bench/lists';
import measureMessages from './bench/messages';
import measureStart from './bench/start';

// Prints what the game costs against its budgets, and fails when one is exceeded; --json for programs.

const figures: Figure[] = [];
// One after the other, so that no measure takes computing time from another.
for (const measure of [measureStart, measureHome, measureDrawing, measureLists, measureMessages])
  figures.push(...(await measure()));

if (process.argv.includes('--json')) {
  console.log(JSON.stringify(figures, undefined, 2));
} else {
  const rows = figures.map(({ name, value, unit, budget }) => ({
    figure: name,
    value: Number(value.toFixed(2)),
    budget: Number(budget.toFixed(2)),
    unit,
    '': value <= budget ? '' : 'over',
  }));
  console.table(rows);
}
// A figure equal to its budget still passes. Setting the exit code instead of exiting lets pending
// output be written first.
if (figures.some(({ value, budget }) => value > budget)) process.exitCode = 1;
