/*
 * Turns a layout tree into nodes under a view. `build` sets the view's own props, then walks the
 * entries depth first: `make` creates each one by its kind, `set` fills in its props, and named
 * results gather in one record that becomes the view's fields at the end.
 */
import { Button, CheckBox } from './Button';
import { captions, isCaption } from './captions';
import { FrameAnimation } from './FrameAnimation';
import { HBox } from './HBox';
import { HtmlText } from './HtmlText';
import { Image } from './Image';
import { effects, KeyAnimation, type Tracks } from './KeyAnimation';
import { Label } from './Label';
import type { Definition } from './layout';
import { List } from './List';
import { Logger } from './Logger';
import { Node } from './Node';
import { Panel } from './Panel';
import { ProgressBar } from './ProgressBar';
import { Tab } from './Tab';
import { TextInput } from './TextInput';
import type { ViewClass } from './View';

const kinds = new Map<string, () => Node>();

/** Lets layouts use a component by this name; a later one replaces an earlier one. */
export function register(kind: string, make: () => Node): void {
  kinds.set(kind, make);
}

const components = {
  Box: Node,
  HBox,
  Image,
  Label,
  Button,
  CheckBox,
  Tab,
  List,
  Panel,
  TextInput,
  ProgressBar,
  HtmlText,
  FrameAnimation,
};
for (const [kind, Component] of Object.entries(components)) register(kind, () => new Component());

/** Puts a layout into its view and its named nodes into the view's fields. */
export function build(layout: Definition, view: Node): void {
  if (layout.name) view.name = layout.name;
  // No child from the layout exists yet, so a setter that runs here can't rely on the named nodes.
  set(view, layout.props);
  const named: Record<string, unknown> = {};
  addChildren(layout, view, named);
  Object.assign(view, named);
}

function addChildren(layout: Definition, parent: Node, named: Record<string, unknown>): void {
  for (const child of layout.children) {
    const made = make(child, parent, named);
    // When a name occurs twice, the later entry wins.
    if (child.name) named[child.name] = made;
    // What is no `Node` can be reached by its name but isn't added, and layout entries below it
    // are passed over.
    if (!(made instanceof Node)) continue;
    made.name = child.name;
    addChildren(child, made, named);
    parent.addChild(made);
  }
}

function make(layout: Definition, parent: Node, named: Record<string, unknown>): Node | KeyAnimation {
  const props = layout.props as Record<string, unknown>;
  if (layout.kind === 'KeyAnimation') {
    // Reads the record at the time of the call, so a name further down the layout is found once it
    // has been built.
    const find = (name: string): object | undefined => named[name] as object | undefined;
    return new KeyAnimation(props as { fps?: number; tracks: Record<string, Tracks> }, find, parent);
  }
  if (layout.kind === 'Effect') return effects.attach(props['effect'] as string, parent);
  if (layout.kind === 'View') {
    // `create` runs `initUI` and `initEvent` before the remaining props are set, so a `Data` given
    // here draws a view that is already set up.
    const { type, ...rest } = props;
    return set((type as ViewClass).create(), rest);
  }
  const component = kinds.get(layout.kind);
  if (!component) Logger.log(`No component of the kind ${layout.kind} is registered`);
  // An unknown kind becomes a plain node, so the entries below it are still built and shown in its
  // place.
  return set(component?.() ?? new Node(), props);
}

/** Leaves out what a layout passes on without a value, as scene files do. */
function set(node: Node, props: object): Node {
  for (const [name, value] of Object.entries(props)) {
    if (value === undefined) continue;
    Object.assign(node, { [name]: isCaption(value) ? captions.find(value.caption) : value });
  }
  return node;
}
