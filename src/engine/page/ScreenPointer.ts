import type { Screen } from './Screen';

/** Passes touches, the mouse and its wheel on to the stage, and keeps the page from acting on them itself. */
export class ScreenPointer {
  /** When the player last touched or moved something. */
  lastTouch = 0;
  #screen: Screen;

  constructor(screen: Screen) {
    this.#screen = screen;
    const { canvas, stage } = screen;
    canvas.addEventListener('pointerdown', (event) => {
      // Ends typing at once: a button that is pressed next finds the whole text in the field.
      if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
      this.#pass(event, stage.pointerDown);
    });
    // On the window, so that a drag may leave the canvas.
    addEventListener('pointermove', (event) => this.#pass(event, stage.pointerMove));
    addEventListener('pointerup', (event) => this.#pass(event, stage.pointerUp));
    addEventListener('pointercancel', (event) => this.#pass(event, stage.pointerCancel));
    canvas.addEventListener('wheel', (event) => {
      const { x, y } = screen.toStage(event.clientX, event.clientY);
      stage.wheel(x, y, event.deltaY || event.deltaX);
    });
    // Would take the focus from a field that the same tap has just opened.
    canvas.addEventListener('mousedown', (event) => event.preventDefault());
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }

  #pass(event: PointerEvent, to: (this: Screen['stage'], x: number, y: number) => void): void {
    if (!event.isPrimary || event.button > 0) return;
    this.lastTouch = performance.now();
    const { x, y } = this.#screen.toStage(event.clientX, event.clientY);
    to.call(this.#screen.stage, x, y);
  }
}
