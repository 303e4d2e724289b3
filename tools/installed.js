// Runs before all that needs the packages, so it is written in what Node.js reads by itself.
try {
  import.meta.resolve('tsx');
} catch {
  console.error('The packages of the project are missing: run `npm ci`');
  process.exit(1);
}
