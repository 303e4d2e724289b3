import type { Button, CheckBox } from './Button';
import type { Caption } from './captions';
import type { FrameAnimation } from './FrameAnimation';
import type { HBox } from './HBox';
import type { HtmlText } from './HtmlText';
import type { Image } from './Image';
import type { KeyAnimation, Tracks } from './KeyAnimation';
import type { Label } from './Label';
import type { List } from './List';
import type { Node } from './Node';
import type { Panel } from './Panel';
import type { ProgressBar } from './ProgressBar';
import type { Tab } from './Tab';
import type { TextInput } from './TextInput';
import type { View, ViewClass } from './View';

// A layout is plain data, so that scene files can be written from it without loading the client. Its type carries
// the record of all names below it, which become the fields of the view.

declare const fields: unique symbol;

/** A node of a layout; `F` maps the names found in it to their components. */
export interface Definition<F = object> {
  kind: string;
  name: string;
  props: object;
  children: readonly Definition[];
  readonly [fields]?: F;
}

/** Several nodes side by side: what `each`, `group` and shared fragments return. */
export interface Group<F = object> {
  group: readonly Definition[];
  readonly [fields]?: F;
}

type Item = Definition | Group;
type Intersect<U> = (U extends unknown ? (u: U) => void : never) extends (i: infer I) => void ? I : never;
type NamesIn<D> = D extends { readonly [fields]?: infer F } ? F : never;
type Merged<C extends readonly Item[]> = C extends readonly [] ? object : Intersect<NamesIn<C[number]>>;
type Named<Name extends string, N> = string extends Name
  ? object
  : Name extends ''
    ? object
    : { [K in Name]: N };

export type FieldsOf<D> = { [K in keyof NamesIn<D>]: NamesIn<D>[K] };

/** The game lists its pictures here, so that layouts can name no others. Those below sprites/ are too many for it. */
export interface KnownPictures {}
type Skin = '' | keyof KnownPictures | `sprites/${string}`;

/** The game lists the keys of its texts here. */
export interface KnownTexts {}

/** A text of the game, by its key: `label('Desc', { text: caption('common_returnlabel') })`. */
export const caption = (key: keyof KnownTexts): Caption => ({ caption: key });
/** What a label or a button says: the words themselves, or the key of a text. */
export type Words = string | Caption;

type Value<N, K extends keyof N> = K extends 'skin'
  ? Skin
  : K extends 'text' | 'label' | 'prompt'
    ? N[K] | Caption
    : N[K];
type Settable<N> = {
  [K in keyof N as N[K] extends (...args: never[]) => unknown ? never : K]?: Value<N, K>;
};
/** What a layout may set on a component. */
export type Props<N> = Omit<Settable<N>, 'children' | 'name' | 'parent' | 'stage' | 'graphics' | 'changed'>;

/** Makes the function that places components of a kind, also for kinds that the game registers itself. */
export function kind<N extends Node>(kindName: string) {
  return <const Name extends string = '', const C extends readonly Item[] = []>(
    name: Name = '' as Name,
    props: Props<N> = {},
    ...children: C
  ): Definition<Named<Name, N> & Merged<C>> => ({ kind: kindName, name, props, children: flat(children) });
}

export const box = kind<Node>('Box');
export const hbox = kind<HBox>('HBox');
export const image = kind<Image>('Image');
export const label = kind<Label>('Label');
export const button = kind<Button>('Button');
export const checkBox = kind<CheckBox>('CheckBox');
export const tab = kind<Tab>('Tab');
export const panel = kind<Panel>('Panel');
export const textInput = kind<TextInput>('TextInput');
export const progressBar = kind<ProgressBar>('ProgressBar');
export const htmlText = kind<HtmlText>('HtmlText');
export const frameAnimation = kind<FrameAnimation>('FrameAnimation');

/** A list; its cells' class may be given here or later from code. */
export function list<const Name extends string, V extends View = View>(
  name: Name,
  props: Omit<Props<List<V>>, 'itemRender'> & { itemRender?: ViewClass<V> } = {},
): Definition<Named<Name, List<V>>> {
  return { kind: 'List', name, props, children: [] };
}

/** Another view as a part of this one. */
export function view<const Name extends string, V extends View>(
  name: Name,
  type: ViewClass<V>,
  props: Props<V> = {},
): Definition<Named<Name, V>> {
  return { kind: 'View', name, props: { ...props, type }, children: [] };
}

/** The root of a screen or popup. Its name keys the view among those on display. */
export function dialog<const C extends readonly Item[]>(
  name: string,
  props: Props<View>,
  ...children: C
): Definition<Merged<C>> {
  return { kind: 'Dialog', name, props, children: flat(children) };
}

/** Key frames that move named nodes of the same view. */
export function animation<const Name extends string>(
  name: Name,
  props: { fps?: number; tracks: Record<string, Tracks> },
): Definition<Named<Name, KeyAnimation>> {
  return { kind: 'KeyAnimation', name, props, children: [] };
}

/** A registered effect that moves the node it stands in. */
export function effect<const Name extends string>(
  name: Name,
  effectName: string,
): Definition<Named<Name, KeyAnimation>> {
  return { kind: 'Effect', name, props: { effect: effectName }, children: [] };
}

/** The same piece for every value. */
export function each<const T extends readonly (string | number)[], F extends object>(
  values: T,
  piece: (value: T[number], index: number) => Definition<F> | Group<F>,
): Group<F> {
  return { group: flat(values.map((value, index) => piece(value, index))) };
}

export function group<const C extends readonly Item[]>(...children: C): Group<Merged<C>> {
  return { group: flat(children) };
}

function flat(items: readonly Item[]): Definition[] {
  return items.flatMap((item) => ('group' in item ? [...item.group] : [item]));
}
