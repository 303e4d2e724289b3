/** The one place where the game writes diagnostics. */
export const Logger = {
  log(message: unknown): void {
    console.log(`${String(message)}\n`);
  },
};
