/** The one place where the game writes diagnostics. */
export const Logger = {
  log(message: unknown): void {
    console.log(`${message instanceof Error ? message.stack : String(message)}\n`);
  },
};
