/*
 * Hands the framework's speaker one set of callbacks, through which other code reaches toasts,
 * alerts, popups and progress bars. Connecting also fills the handlers of `details`, and nothing
 * is shown until one of these is called. The alert of a lost connection is the one thing
 * remembered between calls: `alert` stores it and `connected` hides it.
 */
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { speakThrough } from '#framework/speaker';
import { CustomAlert } from './CustomAlert';
import { GuidePopup } from './GuidePopup';
import { LabelAlert } from './LabelAlert';
import { LoadBar } from './boot/LoadBar';
import { hidePopup, showPopup } from './popups';
import { LoadServiceBarUI } from './boot/LoadServiceBarUI';
import { LoadBar1 } from './dialogs/LoadBar1';
import { UseTipsPopup } from './dialogs/UseTipsPopup';
import { details } from './items/details';
import { DropForwardAlert } from './sources/DropForwardAlert';
import { MoneyAlert } from './sources/MoneyAlert';
import { WayIntroductionPopup } from './sources/WayIntroductionPopup';
import { RewardPopup } from './rewards/RewardPopup';

/** What the player reads of a lost connection. */
let lost: CustomAlert | undefined;

/** Heroes and gear have more to tell than other items. */
const ownDetails = [
  [ResourceType.HeroBid, 'HeroShowPopup'],
  [ResourceType.EquipBid, 'EquipShowPopup'],
  [ResourceType.TreasureBid, 'WeaponShowPopup'],
  [ResourceType.StoneNewBid, 'WeaponShowPopup'],
  [ResourceType.ArtifactBid, 'FormationFetishPopup'],
  [ResourceType.PetgodBid, 'FormationFetishPopup'],
] as const;

/** Lets the core speak to the player through the shared controls. */
export function connectSpeaker(): void {
  details.item = WayIntroductionPopup.Show;
  // Kinds that are not in the list get no handler of their own here.
  for (const [kind, popup] of ownDetails) details.ofKind[kind] = (goods) => void showPopup(popup, goods);
  speakThrough({
    toast: (text, ms) => void LabelAlert.Show(text, ms),
    alert(alert) {
      // It is noticed again and again while the player reads of it.
      if (alert.ofConnection && lost?.isOpen && lost.Data.text === alert.text) return;
      // Reached when the text is a new one or the earlier alert was closed. Hiding the old alert
      // first keeps two of them from lying on each other.
      if (alert.ofConnection) lost?.hide();
      const shown = CustomAlert.Show(alert);
      // Other alerts are not remembered, so `connected` leaves them open.
      if (alert.ofConnection) lost = shown;
    },
    pay: (payment) => void showPopup('PaymentPopup', payment),
    connected: () => lost?.hide(),
    notEnoughGold: () => void MoneyAlert.Show(),
    itemSource(key) {
      // The key "10,205" becomes bid 10 and id 205; further parts are dropped.
      const [bid, id] = key.split(',').map(Number);
      DropForwardAlert.Show(new ResourceValue({ bid, id }));
    },
    tip: (text) => void UseTipsPopup.Show(text),
    isGuiding: () => GuidePopup.instance.isShow,
    endGuide: GuidePopup.Hide,
    showProgress: () => LoadBar1.Show(),
    hideProgress: () => LoadBar1.Hide(),
    hideMap: () => hidePopup('MapPopup'),
    showMap: () => void showPopup('MapPopup'),
    load: (tasks) => LoadBar.instance.startLoad(tasks),
    // `ShowNext` takes the values first, while the speaker passes them last.
    rewards: (title, text, values) => RewardPopup.ShowNext(values, title, text),
    showWaiting: LoadServiceBarUI.show,
    hideWaiting: LoadServiceBarUI.hide,
  });
}
