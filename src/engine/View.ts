import type { Dispatcher, Heard } from './Dispatcher';
import { Node } from './Node';
import { build } from './build';
import type { Definition, FieldsOf } from './layout';
import { Logger } from './Logger';
import { scenes } from './scenes';

declare const made: unique symbol;
/** Only `create` can hand this in, so `new XView()` does not compile. */
export interface Made {
  readonly [made]: true;
}

/** Shows or hides a popup; `done` runs at the end. */
export type PopupEffect = (view: View, done: () => void) => void;

/**
 * The root of a screen, a popup or a list's cell. `create` builds its layout and then calls `initUI` and `initEvent`
 * once; setting `Data` draws it anew. "added" and "removed" tell when it enters and leaves the display.
 */
export class View extends Node {
  /** The module or component that this view belongs to. */
  owner: unknown;
  model: unknown;
  popupEffect: PopupEffect | undefined;
  closeEffect: PopupEffect | undefined;
  /** Setting it draws the view anew; a view may declare the type of its records. */
  declare Data: unknown;
  /** The same record, for a list's cell: setting it draws nothing until `commitData` runs. */
  declare dataSource: unknown;

  constructor(_made: Made) {
    super();
  }

  settle(model: unknown): void {
    this.model = model;
  }

  /** Draws all of the present data. */
  commitData(): void {}
  invalidNow(): void {
    this.commitData();
  }

  /** Runs once when the layout stands. */
  initUI(): void {}
  /** Runs once after `initUI`: listeners that stay for good. */
  initEvent(): void {}
  /** Runs when a dialog has opened. */
  onOpened(): void {}

  /** Hears what others tell for as long as it is on display; a controller passes itself as the caller. */
  hear<Events, Name extends keyof Events & string, C = this>(
    source: Dispatcher<Events>,
    type: Name,
    handler: Heard<Events, Name, C>,
    caller: C = this as never,
  ): void {
    const listen = (): unknown => source.addEventListener(type, caller, handler);
    this.addEventListener('added', this, listen);
    this.addEventListener('removed', this, () => source.removeEventListener(type, caller, handler));
    if (this.stage) listen();
  }

  static create<V extends View>(this: new (made: Made) => V): V {
    const view = new this(undefined as never);
    view.initUI();
    view.initEvent();
    return view;
  }
}

// Defined here so that a view may narrow the type of its data, which accessors of a class don't allow.
const data = Symbol('data');
type Holder = View & { [data]: unknown };
for (const name of ['Data', 'dataSource']) {
  Object.defineProperty(View.prototype, name, {
    get(this: Holder) {
      return this[data];
    },
    set(this: Holder, value: unknown) {
      this[data] = value;
      if (name === 'Data') this.commitData();
    },
  });
}

/** A view class that can be made; what lists and layouts take. */
export type ViewClass<V extends View = View> = (new (made: Made) => V) & Pick<typeof View, 'create'>;

type BuiltView<D> = (new (made: Made) => View & FieldsOf<D>) & Pick<typeof View, 'create'>;
type Taken<D> = Extract<keyof FieldsOf<D>, keyof View>;
type FreeNames<D> = [Taken<D>] extends [never] ? unknown : { 'name taken by View': Taken<D> };

/** The base of a view whose layout stands in the class's own file; named nodes become its fields. */
export function viewOf<D extends Definition>(layout: D & FreeNames<D>): BuiltView<D> {
  return builtView((view) => build(layout, view));
}

/**
 * The base of a view whose layout is a scene file that has to be loaded first:
 * `sceneView<typeof import('./Arena.scene').default>('modules/arena/ui/Arena')`.
 */
export function sceneView<D extends Definition>(scene: string): BuiltView<D> {
  return builtView((view) => {
    try {
      const layout = scenes.get(scene);
      if (!layout) throw new Error('it is not loaded');
      build(layout, view);
    } catch (error) {
      if (!broken.has(scene)) Logger.log(`Could not build the scene ${scene}: ${String(error)}`);
      broken.add(scene);
      view.removeChildren();
      Object.assign(view, silenced);
    }
  });
}

const broken = new Set<string>();
const nothing = (): void => {};
/** For views without their nodes: their own methods would fail and take the screen around them along. */
const silenced = { initUI: nothing, initEvent: nothing, commitData: nothing, onOpened: nothing };

function builtView<D>(buildInto: (view: View) => void): BuiltView<D> {
  return class extends View {
    constructor(made: Made) {
      super(made);
      buildInto(this);
    }
  } as unknown as BuiltView<D>;
}
