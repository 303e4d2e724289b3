import { hasGold } from '#controls/sources/UseItemAlert';
import { Practice } from '#data/buildings';
import { text } from '#helpers/text';
import { cityModel } from '../CityModel';
import { ConfirmPopup } from './ConfirmPopup';

/** What gold can finish at once, by its number. A job is that of one station. */
const finishable = {
  1: { question: 'city_ifcomplete1', finish: () => cityModel()?.doGetBlacksmithUpgrade(Practice.finish) },
  2: { question: 'city_ifcomplete2', finish: () => cityModel()?.doGetDrugstoreUpgrade(Practice.finish) },
  3: { question: 'city_ifcomplete3', finish: (station: number) => cityModel()?.doGetMakeQuick(1, station) },
  4: { question: 'city_ifcomplete4', finish: (station: number) => cityModel()?.doGetMakeQuick(2, station) },
} as const;

/** Finishes a practice (1 in the forge, 2 in the seal workshop) or a job (3 and 4) for gold. */
export class CityCompleteTipsPopup extends ConfirmPopup {
  static Show(kind: keyof typeof finishable, price: number, station = 0): CityCompleteTipsPopup {
    const { question, finish } = finishable[kind];
    return CityCompleteTipsPopup.open({
      title: text('city_complete'),
      text: text(question, price),
      act: () => {
        if (hasGold(price)) finish(station);
        return true;
      },
    });
  }
}
