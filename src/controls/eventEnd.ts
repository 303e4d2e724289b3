import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { CustomAlert } from './CustomAlert';

/** Tells that an event is over; its entries go with its screen, and with the hub around it. */
export function sayEventEnded(slots: readonly number[]): void {
  CustomAlert.Show({
    title: text('sevenDayCa_ts'),
    text: text('sevenDayCa_hdjsjjgb'),
    confirm: text('sevenDayCa_yes'),
    cancel: text('sevenDayCa_no'),
    done: () => {
      for (const slot of slots) GlobalModel.instance.redChange(slot, -1);
      ModuleManager.CloseShowView();
    },
  });
}
