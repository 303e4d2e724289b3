import { Dispatcher } from '#engine/Dispatcher';
import type { LoadItem } from '#engine/Loader';
import { type Made, View } from '#engine/View';
import type { Controller } from './Controller';
import type { ModuleName } from '#managers/ModuleName';
import type { ModuleApis } from '#managers/ModuleApis';
import type { Model } from './Model';

interface ModuleParts<M, V, C> {
  model?: M;
  view?: V;
  controller?: C;
}

/** What a module has promised to others in ModuleApis. */
type Promised<Name, Part extends string> = Name extends keyof ModuleApis
  ? ModuleApis[Name] extends Record<Part, infer Api>
    ? Api
    : unknown
  : unknown;

/**
 * A feature of the game: a model, a view and a controller under one name. Its files are loaded before `make` runs, so
 * views can be built from their scenes; it lives until the program ends.
 */
export abstract class Module<
  Name extends ModuleName = ModuleName,
  M extends Model & Promised<Name, 'model'> = Model & Promised<Name, 'model'>,
  V extends View & Promised<Name, 'view'> = View & Promised<Name, 'view'>,
  C extends Controller & Promised<Name, 'controller'> = Controller & Promised<Name, 'controller'>,
> extends Dispatcher {
  readonly name: Name;
  #parts: ModuleParts<M, V, C> = {};
  #ready = false;

  constructor(name: Name) {
    super();
    this.name = name;
  }

  get model(): M | undefined {
    return this.#parts.model;
  }
  get view(): V | undefined {
    return this.#parts.view;
  }
  get controller(): C | undefined {
    return this.#parts.controller;
  }
  /** Whether its files have arrived and its parts stand. */
  get ready(): boolean {
    return this.#ready;
  }

  /** Names of the scene files that its views are built from. */
  get scenes(): readonly string[] {
    return [];
  }
  /** Whether the module brings an atlas of its own name. */
  get hasAtlas(): boolean {
    return false;
  }
  /** Other files it needs before it starts. */
  get files(): readonly LoadItem[] {
    return [];
  }

  /** Connects the parts: the model first, then the view, then the controller. */
  initialize(): void {
    const parts = this.make();
    this.#parts = parts;
    for (const part of [parts.model, parts.view, parts.controller]) if (part) part.owner = this;
    parts.model?.initialize();
    parts.view?.settle(parts.model);
    parts.controller?.settle(parts.view, parts.model);
    parts.view?.addEventListener('added', this, this.refresh);
    this.#ready = true;
  }

  /** For modules that show themselves in their own way on the first opening; others are shown as the opener asks. */
  open?(): void;

  /** Brings what is on display up to date. */
  refresh(): void {
    if (this.view?.stage) this.controller?.refresh();
  }

  destroy(): void {
    this.#parts.view?.destroy();
    this.#parts.controller?.destroy();
    this.#parts.model?.destroy();
    this.#parts = {};
    this.#ready = false;
    this.removeEventListeners();
  }

  /** Creates the parts; runs once, when the module's files are loaded. */
  protected abstract make(): ModuleParts<M, V, C>;
}

interface Special<V> extends Partial<Pick<Module, 'scenes' | 'hasAtlas'>> {
  /** As `Module.open`. */
  open?(this: void, view: V): void;
}

/**
 * A module that is no more than its three parts, and perhaps the files that they need:
 *
 *     export default moduleOf('Teahouse', TeahouseModel, TeahouseView, TeahouseController);
 */
export function moduleOf<
  Name extends ModuleName,
  M extends Model & Promised<Name, 'model'>,
  V extends View & Promised<Name, 'view'>,
  C extends Controller & Promised<Name, 'controller'>,
>(
  name: Name,
  ModelClass: new () => M,
  ViewClass: new (made: Made) => V,
  ControllerClass: new () => C,
  { scenes = [], hasAtlas = false, open }: Special<V> = {},
): new () => Module<Name, M, V, C> {
  return class extends Module<Name, M, V, C> {
    constructor() {
      super(name);
      if (open) this.open = () => open(this.view!);
    }

    override get scenes() {
      return scenes;
    }
    override get hasAtlas() {
      return hasAtlas;
    }

    protected override make() {
      return {
        model: new ModelClass(),
        view: View.create.call(ViewClass) as V,
        controller: new ControllerClass(),
      };
    }
  };
}
