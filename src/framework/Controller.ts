/** Passes events between a model and its view; a feature attaches its listeners in `initialize`. */
export class Controller<M = unknown, V = unknown> {
  owner: unknown;
  protected model!: M;
  protected view!: V;

  settle(view: V, model: M): void {
    this.view = view;
    this.model = model;
    this.initialize();
  }

  initialize(): void {}

  /**
   * Asks the server for all that the view and its open popups show, and draws what is there already. Runs whenever the view comes on
   * display, and for one on display when the game was entered again after a lost connection.
   */
  refresh(): void {}

  destroy(): void {
    this.owner = undefined;
    this.model = undefined as M;
    this.view = undefined as V;
  }
}
