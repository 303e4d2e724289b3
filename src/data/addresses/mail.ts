/*
 * Maps destination 21 to its mail messages: a read, two costing reward claims and two deletions.
 */
import { ActionResult } from '../messages/common';
import {
  MailDeleteRequest,
  MailInfoResponse,
  MailOneRewardResponse,
  MailRewardRequest,
  MailRewardResponse,
} from '../messages/modules/mail';
import { Empty, named, request } from './address';

/**
 * The rows for all mail, 3 and 5, send the empty message; their counterparts, 2 and 4, carry a
 * body.
 */
export const mail = named({
  mail: request(21, 1, Empty, MailInfoResponse),
  mailreward: request(21, 2, MailRewardRequest, MailRewardResponse, { costs: true }),
  mailallreward: request(21, 3, Empty, MailOneRewardResponse, { costs: true }),
  maildelete: request(21, 4, MailDeleteRequest, ActionResult),
  mailalldelete: request(21, 5, Empty, ActionResult),
});
