/*
 * Keeps the player's list of letters and sends the mailbox requests for it. The doGet methods send
 * and return at once; the list changes later, in the handler that initialize ties to the same
 * address, and an event then tells the listeners. Claims and deletions are worked into the local
 * list without fetching it again, while a refused one leads to a fresh doGetMail.
 */
import { mail } from '#data/addresses/mail';
import type { ActionResult, ResourceValue } from '#data/messages/common';
import type {
  MailDeleteRequest,
  MailInfoResponse,
  MailOneRewardResponse,
  MailRewardRequest,
  MailRewardResponse,
  MailValue,
} from '#data/messages/modules/mail';
import { Model } from '#framework/Model';

export const MailType = { text: 0, rewards: 1, report: 2, quietRewards: 3 } as const;
export const MailState = { waiting: 1, claimed: 2 } as const;

interface Events {
  getMailEvent: [];
  getMailRewardEvent: [values: ResourceValue[]];
  getMailAllRewardEvent: [values: ResourceValue[]];
  getMailDeleteEvent: [];
  getMailAllDeleteEvent: [];
}

/** The player's mailbox, as the server told of it last. */
export class MailModel extends Model<Events> {
  /**
   * Undefined until the first list has come, which is not the same as an empty mailbox: the view
   * leaves the red dot alone until then.
   */
  mailValue: MailValue[] | undefined;

  override initialize(): void {
    // A refusal says that the list is no longer true: letters expire.
    const ask = this.doGetMail;
    this.onGranted(mail.mail, this.onMails);
    this.onGranted(mail.mailreward, this.onClaimed, ask);
    this.onGranted(mail.mailallreward, this.onAllClaimed, ask);
    this.onGranted(mail.maildelete, this.onDeleted, ask);
    this.onGranted(mail.mailalldelete, this.onAllDeleted, ask);
  }

  doGetMail(): void {
    this.request(mail.mail);
  }
  protected onMails({ values }: MailInfoResponse): void {
    this.mailValue = values;
    this.dispatchEvent('getMailEvent');
  }

  doGetMailReward(pid: number): void {
    this.request(mail.mailreward, { pid });
  }
  protected onClaimed({ values }: MailRewardResponse, request?: MailRewardRequest): void {
    // The letter is found by the pid in the request that this reply answers, and is changed in
    // place, so the array stays the same object.
    for (const one of this.mailValue ?? []) if (one.pid === request?.pid) one.state = MailState.claimed;
    this.dispatchEvent('getMailRewardEvent', [values]);
  }

  doGetMailAllReward(): void {
    this.request(mail.mailallreward);
  }
  protected onAllClaimed({ values }: MailOneRewardResponse): void {
    // Plain letters are marked too. isWaiting and inOrder read the state only together with a type
    // that has rewards, so a text letter keeps its place.
    for (const one of this.mailValue ?? []) one.state = MailState.claimed;
    this.dispatchEvent('getMailAllRewardEvent', [values]);
  }

  doGetMailDelete(pid: number): void {
    this.request(mail.maildelete, { pid });
  }
  protected onDeleted(_result: ActionResult, request?: MailDeleteRequest): void {
    // A new array is made here, and a list that is still undefined stays so.
    this.mailValue = this.mailValue?.filter(({ pid }) => pid !== request?.pid);
    this.dispatchEvent('getMailDeleteEvent');
  }

  doGetMailAllDelete(): void {
    this.request(mail.mailalldelete);
  }
  protected onAllDeleted(): void {
    this.mailValue = [];
    this.dispatchEvent('getMailAllDeleteEvent');
  }
}

/** Whether a letter has things in it that wait to be claimed. */
export const isWaiting = ({ type, state }: MailValue): boolean =>
  hasRewards(type) && state === MailState.waiting;
export const hasRewards = (type: number): boolean =>
  type === MailType.rewards || type === MailType.quietRewards;
