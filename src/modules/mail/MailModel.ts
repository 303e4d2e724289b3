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
import { ActionResultCheck } from '#network/ActionResultCheck';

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
  mailValue: MailValue[] | undefined;

  override initialize(): void {
    this.register(mail.mail, this.onMails);
    this.register(mail.mailreward, this.onClaimed);
    this.register(mail.mailallreward, this.onAllClaimed);
    this.register(mail.maildelete, this.onDeleted);
    this.register(mail.mailalldelete, this.onAllDeleted);
  }

  doGetMail(): void {
    this.request(mail.mail);
  }
  protected onMails({ actionResult, values }: MailInfoResponse): void {
    if (!ActionResultCheck.Check(actionResult)) return;
    this.mailValue = values;
    this.dispatchEvent('getMailEvent');
  }

  doGetMailReward(pid: number): void {
    this.request(mail.mailreward, { pid });
  }
  protected onClaimed({ actionResult, values }: MailRewardResponse, request?: MailRewardRequest): void {
    if (!ActionResultCheck.Check(actionResult)) return;
    for (const one of this.mailValue ?? []) if (one.pid === request?.pid) one.state = MailState.claimed;
    this.dispatchEvent('getMailRewardEvent', [values]);
  }

  doGetMailAllReward(): void {
    this.request(mail.mailallreward);
  }
  protected onAllClaimed({ actionResult, values }: MailOneRewardResponse): void {
    if (!ActionResultCheck.Check(actionResult)) return;
    for (const one of this.mailValue ?? []) one.state = MailState.claimed;
    this.dispatchEvent('getMailAllRewardEvent', [values]);
  }

  doGetMailDelete(pid: number): void {
    this.request(mail.maildelete, { pid });
  }
  protected onDeleted(result: ActionResult, request?: MailDeleteRequest): void {
    if (!ActionResultCheck.Check(result)) return;
    this.mailValue = this.mailValue?.filter(({ pid }) => pid !== request?.pid);
    this.dispatchEvent('getMailDeleteEvent');
  }

  doGetMailAllDelete(): void {
    this.request(mail.mailalldelete);
  }
  protected onAllDeleted(result: ActionResult): void {
    if (!ActionResultCheck.Check(result)) return;
    this.mailValue = [];
    this.dispatchEvent('getMailAllDeleteEvent');
  }
}

/** Whether a letter has things in it that wait to be claimed. */
export const isWaiting = ({ type, state }: MailValue): boolean =>
  hasRewards(type) && state === MailState.waiting;
export const hasRewards = (type: number): boolean =>
  type === MailType.rewards || type === MailType.quietRewards;
