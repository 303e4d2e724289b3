/*
 * Keeps what the server last said about the tactics and tells listeners when it changes. The
 * request methods only send; the callbacks registered in initialize write the fields first and
 * dispatch afterwards, so a listener already reads the new state. Strengthening renews only the
 * shared level, while selecting and unlocking patch the entries of the list in place.
 */
import { temperament } from '#data/addresses/temperament';
import type {
  TemperamentActiveRequest,
  TemperamentActiveResponse,
  TemperamentInfoResponse,
  TemperamentStrengthResponse,
  TemperamentUnlockRequest,
  TemperamentUnlockResponse,
  TemperamentValue,
} from '#data/messages/modules/temperament';
import { Model } from '#framework/Model';

interface Events {
  getTemperament: [];
  /** Whether a whole level was won. */
  getStrengthtemperament: [hasRisen: boolean];
  getSelecttemperament: [value: TemperamentValue];
  getUnlocktemperament: [value: TemperamentValue];
}

/** The player's tactics, and the level that they share. */
export class TemperamentModel extends Model<Events> {
  temperamentLevel = 0;
  temperamentExp = 0;
  /** What fills the level; 0 at the top. */
  temperamentMaxExp = 0;
  temperamentValue: TemperamentValue[] = [];

  override initialize(): void {
    this.onGranted(temperament.temperament, this.getTemperamentCallback);
    this.onGranted(temperament.strengthtemperament, this.getStrengthTemperamentCallback);
    this.onGranted(temperament.selecttemperament, this.getSelectTemperamentCallback);
    this.onGranted(temperament.unlocktemperament, this.getUnlockTemperamentCallback);
  }

  doGetTemperament(): void {
    this.request(temperament.temperament);
  }
  protected getTemperamentCallback(reply: TemperamentInfoResponse): void {
    this.#takeLevel(reply);
    this.temperamentValue = reply.values;
    this.dispatchEvent('getTemperament');
  }

  doGetStrengthTemperament(type: number): void {
    this.request(temperament.strengthtemperament, { type });
  }
  protected getStrengthTemperamentCallback(reply: TemperamentStrengthResponse): void {
    // Read before the level is overwritten: from 3 to 4 reports true, experience won within level
    // 3 reports false.
    const before = this.temperamentLevel;
    this.#takeLevel(reply);
    this.dispatchEvent('getStrengthtemperament', [this.temperamentLevel > before]);
  }

  doGetSelectTemperament(id: number): void {
    this.request(temperament.selecttemperament, { id });
  }
  protected getSelectTemperamentCallback(
    { value }: TemperamentActiveResponse,
    request?: TemperamentActiveRequest,
  ): void {
    // Without a value there is nothing to patch from, so the whole state is fetched again and the
    // event for a selection is not sent.
    if (!value) return this.doGetTemperament();
    // One tactic is in use at a time: the requested id takes the answered flag and the others drop
    // to 0.
    for (const tactic of this.temperamentValue) tactic.isOn = tactic.id === request?.id ? value.isOn : 0;
    this.dispatchEvent('getSelecttemperament', [value]);
  }

  doGetUnlockTemperament(id: number): void {
    this.request(temperament.unlocktemperament, { id });
  }
  protected getUnlockTemperamentCallback(
    { value }: TemperamentUnlockResponse,
    request?: TemperamentUnlockRequest,
  ): void {
    if (!value) return this.doGetTemperament();
    for (const tactic of this.temperamentValue) if (tactic.id === request?.id) tactic.state = value.state;
    this.dispatchEvent('getUnlocktemperament', [value]);
  }

  /**
   * Fields that a reply leaves out become 0, and a maxExp of 0 is what the view draws as the top
   * level.
   */
  #takeLevel({ level = 0, exp = 0, maxExp = 0 }: Partial<TemperamentStrengthResponse>): void {
    this.temperamentLevel = level;
    this.temperamentExp = exp;
    this.temperamentMaxExp = maxExp;
  }
}
