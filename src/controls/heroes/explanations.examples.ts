/*
 * Examples that open the three popups that explain things; only the one for attributes needs
 * made-up data.
 */
import { HeroAttributeResponse, HeroInfo, HeroValue } from '#data/messages/hero';
import { GlobalModel } from '#managers/GlobalModel';
import { MoreAttributePopup } from './MoreAttributePopup';
import { RaceShowPopup } from './RaceShowPopup';
import { RestraintPopup } from './RestraintPopup';

function showAttributes(attrAdd: string): void {
  const heroValue = new HeroValue({
    pid: 101,
    hitRate: 10_000,
    dodgeRate: 1250,
    critRate: 700,
    resistcritRate: 1234,
  });
  // Has to be stored before the popup opens, with the pid that Show gets, or the rates would read
  // 0%.
  GlobalModel.instance.heroAttribute = new HeroAttributeResponse({
    hero: [new HeroInfo({ heroValue })],
    attrAdd,
  });
  MoreAttributePopup.Show(101);
}

export default {
  // Ten bonuses in three columns make four rows, the last with one cell.
  MoreAttributePopup: () =>
    showAttributes('1,128000|2,8450|6,3120|7,2980|9,250|10,1250|13,3025|14,10000|5,500|8,125'),
  'MoreAttributePopup, without a bonus': () => showAttributes(''),
  RaceShowPopup: () => void RaceShowPopup.Show(),
  RestraintPopup: () => void RestraintPopup.Show(),
};
