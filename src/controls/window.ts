import type { Button } from '#engine/Button';
import { box, dialog, type Definition, type Group, type Props, type Words } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { Made, View, ViewClass } from '#engine/View';
import { partOf } from '#helpers/parts';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { speaker } from '#framework/speaker';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import { frame, ground } from './kit';

/** Between the fights and the navigation, which stay in reach. */
const PLACE = { x: 10, y: 350, width: 620, height: 705 } as const;

/**
 * The layout of a module's window: its children stand on the paper, 620 wide and 705 high. Content begins 84 below its
 * upper edge, or 150 below tabs at `top: 84`. A hub passes a smaller `height` or `y` for its own strips.
 */
export const windowLayout = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  { title, ...place }: Props<Node> & { title: Words },
  ...children: C
) =>
  dialog(
    name,
    { width: 640, height: 1136, passThrough: true },
    box('Window', { ...PLACE, tappable: true, ...place }, frame(title), ...children),
  );

/** The strip of a hub's tabs and, below it, the page of the tab that is open. */
export const HUB_TABS = { x: 96, y: 354, width: 538, height: 62 } as const;
const PAGE = { y: 420, height: 635 } as const;

/** Covers the home screen behind a hub. */
export const hubGround = () =>
  box(
    '',
    { y: PLACE.y, width: 640, height: 711, tappable: true },
    ground('plate_ink', { left: -8, right: -8 }),
  );

/** The layout of what is one tab of a hub, 620 wide and 635 high, and elsewhere a window of its own, which is higher. */
export const pageLayout = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  place: Props<Node> & { title: Words },
  ...children: C
) => windowLayout(name, { ...PAGE, ...place }, ...children);

/** In a hub a page leaves room for the tabs, among which another one takes its place; alone it can be closed. */
export function settlePage(page: View, isInHub: boolean): void {
  Object.assign(partOf(page, 'Window') ?? {}, isInHub ? PAGE : { y: PLACE.y, height: PLACE.height });
  Object.assign(partOf(page, 'BtnClose') ?? {}, { visible: !isInHub });
}

interface WindowMembers {
  /** Takes it off the display, as the player does. Override this for what follows from it, and call `super.close()`. */
  close(): void;
}

/**
 * The base of a module's window; its `BtnClose` closes it:
 *
 *     class ArenaView extends moduleWindow(viewOf(windowLayout('Arena', { title: '竞技场' }, …))) {
 */
export function moduleWindow<B extends ViewClass<View & { BtnClose: Button }>>(
  Base: B,
): (new (made: Made) => InstanceType<B> & WindowMembers) & Pick<typeof View, 'create'> {
  class Window extends (Base as ViewClass<View & { BtnClose: Button }>) implements WindowMembers {
    constructor(made: Made) {
      super(made);
      // A scene that could not be built has no buttons.
      this.BtnClose?.addEventListener('click', this, () => this.close());
    }

    close(): void {
      CustomPopUpManager.removePopUp(this);
    }
  }
  return Window as never;
}

interface PageMembers extends WindowMembers {
  /** A hub closes its page when the player turns to another one. */
  closeCurrentPopup(): void;
}

/** The base of such a module's view. Inside a hub it has no button that closes it. */
export function modulePage<B extends ViewClass<View & { BtnClose: Button }>>(
  Base: B,
): (new (made: Made) => InstanceType<B> & PageMembers) & Pick<typeof View, 'create'> {
  class Page extends (moduleWindow(Base) as ViewClass<View & WindowMembers & { BtnClose: Button }>) {
    constructor(made: Made) {
      super(made);
      this.addEventListener('added', this, this.settleIn);
    }

    protected settleIn(): void {
      settlePage(this, ModuleManager.showModulePopup === this);
    }

    closeCurrentPopup(): void {
      if (this.stage) CustomPopUpManager.removePopUp(this);
    }
  }
  return Page as never;
}

/**
 * Shows a module as the page of a hub. Its code is fetched first; whether the player still wants to see it, `isWanted`
 * tells then.
 */
export async function openPage(
  name: ModuleName,
  layer: Node | undefined,
  isWanted: () => boolean,
): Promise<void> {
  await ModuleManager.registerModule(name, (tasks) => speaker.load(tasks));
  if (isWanted()) ModuleManager.openByClass(name, layer, false, true, false, true);
}
