import type { TableRow, TextKey } from '#data/content';
import { caption, list } from '#engine/layout';
import type { List } from '#engine/List';
import { timer } from '#engine/Timer';
import { type View, type ViewClass, viewOf } from '#engine/View';
import { Controller } from '#framework/Controller';
import { speaker } from '#framework/speaker';
import { partOf } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { hearCells, showRows } from '../lists';
import { moduleWindow, windowLayout } from '../window';
import { closedTexts, refusal } from './gate';
import { type Card, HallCard } from './HallCard';

type Row = TableRow<'JsonPlay'>;

/** What tells one hall from the other. */
export interface Hall {
  name: 'Play' | 'Battlefield';
  title: TextKey;
  /** Its cards' `play_type`. */
  type: number;
  /** The cards that `gotoModuleType` names, by its value. They open whether their gate is open or not. */
  jumps: Readonly<Record<number, string>>;
  /** What cards tell that don't count. */
  states: Readonly<Record<string, (slot: number) => Card['tip']>>;
  /** Cards that open something else than a module. */
  ways?: Readonly<Record<string, () => void>>;
}

interface HallView extends View {
  /** Draws all cards as they are now. */
  commitData(): void;
  /** Opens what `gotoModuleType` names. */
  openPopup(): void;
}

/** Before a jump the hall is shown, so that it can give way. */
const SHOWN = 20;

/** The state of a card whose slot is 1 while something goes on. */
export const runningOr =
  (running: TextKey, idle: TextKey) =>
  (slot: number): Card['tip'] => ({ text: text(slot === 1 ? running : idle), isGood: slot === 1 });

/** Leads back to a hall from the screen of one of its cards, which gives way. */
export const backTo = (hall: Hall['name']): void =>
  ModuleManager.openByClass(hall, undefined, false, true, false);

/** A screen of ways to fight, as cards along a path: `class PlayView extends hallView({ name: 'Play', … }) {}`. */
export function hallView({ name, title, type, jumps, states, ways = {} }: Hall): ViewClass<HallView> {
  const Base = viewOf(
    windowLayout(
      `${name}Module`,
      { title: caption(title) },
      list(`${name}List`, {
        left: 18,
        right: 18,
        top: 90,
        bottom: 22,
        gapY: 3,
        itemRender: HallCard,
        repeatX: 1,
      }),
    ),
  );

  const tipOf = ({ module_name, red_num, tips }: Row): Card['tip'] => {
    const count = DataManager.userValue.ext_icon[red_num] ?? 0;
    if (states[module_name]) return states[module_name](count);
    return red_num && tips && count > 0 ? { text: `${tips}${count}`, isGood: true } : undefined;
  };

  const cards = (): Card[] => {
    const rows = Object.values(DataManager.getJson('JsonPlay')).filter((row) => row.play_type === type);
    const last = Math.max(...rows.map(({ order }) => order));
    return rows
      .toSorted((one, other) => one.order - other.order)
      .flatMap((row) => {
        const condition = conditionOf(row);
        if (!condition) return [];
        const closed = closedTexts(condition, row.time_desc);
        return [{ row, closed, tip: closed.length ? undefined : tipOf(row), isLast: row.order === last }];
      });
  };

  const open = (module: string): void => {
    if (ways[module]) ways[module]();
    else ModuleManager.openByClass(module, LayerManager.top, false, true, false);
  };

  return class extends moduleWindow(Base) implements HallView {
    #list = partOf(this, `${name}List`) as List<HallCard>;

    override initEvent(): void {
      hearCells(this.#list, 'open', this, this.openCard);
      this.hear(GlobalModel.instance, 'playerRedSuccessEvent', this.commitData);
      this.hear(GlobalModel.instance, 'gained', this.commitData);
      this.hear(GlobalModel.instance, 'hangup_floor_event', this.commitData);
      this.addEventListener('added', this, () => timer.once(SHOWN, this, this.openPopup));
      this.addEventListener('removed', this, this.clear);
    }

    override commitData(): void {
      showRows(this.#list, cards());
    }

    openPopup(): void {
      const { instance } = GlobalModel;
      const wanted = jumps[instance.gotoModuleType];
      instance.gotoModuleType = -1;
      if (wanted) open(wanted);
    }

    /** The next time the cards come in one after the other again. */
    protected clear(): void {
      timer.clear(this, this.openPopup);
      this.#list.array = [];
    }

    protected openCard({ row }: Card): void {
      const reason = refusal(conditionOf(row)!);
      if (reason) speaker.toast(text(reason));
      else open(row.module_name);
    }
  } as never;
}

/** What opens a card, if it is meant for the same module. */
function conditionOf({ open_id, module_name }: Row): TableRow<'JsonOpenConditions'> | undefined {
  const condition = DataManager.getJsonItem('JsonOpenConditions', open_id);
  return condition?.module_name === module_name ? condition : undefined;
}

export class HallController extends Controller<unknown, HallView> {
  override refresh(): void {
    this.view.invalidNow();
  }
}
