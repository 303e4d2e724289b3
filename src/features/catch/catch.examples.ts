/*
 * Opens the catch popup with one fixed sample event.
 */
import { EventValue } from '#data/messages/map';
import { CatchPopup } from './CatchPopup';

export default { CatchPopup: () => CatchPopup.Show(new EventValue({ id: 301, pid: 301, otherId: 10412 })) };
