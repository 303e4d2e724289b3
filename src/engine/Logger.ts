/** The one place where the game writes diagnostics. */
export const Logger = {
  /** Hears everything that is written, too. */
  copy: undefined as ((text: string) => void) | undefined,

  log(message: unknown): void {
    const text = `${message instanceof Error ? message.stack : String(message)}\n`;
    console.log(text);
    Logger.copy?.(text);
  },
};
