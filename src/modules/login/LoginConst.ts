import type { LoginValue } from '#data/messages/modules/login';
import type { Notice } from '#managers/data/store';
import type { ChannelData } from './ChannelData';
import type { AccountAnswer } from './UserCentreModel';

/** Events of the login; the model fires them where nothing else is said. */
export const LoginConst = {
  /** The login screen: enter was pressed, or a guest account is wanted. */
  START_GAME: 'Start_Game_Event',
  GUEST_REGISTER: 'Guest_Register_Event',

  // The user centre has answered
  GUEST_REGISTER_SUCCESS: 'Guest_Register_Success_Event',
  REGISTER_SUCCESS: 'Register_Success_Event',
  LOGIN_SUCCESS: 'Login_Success_Event',
  PHONE_CODE_SENT: 'PhoneVerificationEvent',
  PHONE_LOGIN_SUCCESS: 'SDKPhone_Event',

  // The game server has answered
  LOGIN_GAME_SUCCESS: 'Login_Game_Success_Event',
  ENTER_GAME_SUCCESS: 'Start_Enter_Game_Success_Event',

  /** A step of the login was refused or failed: the player may try again. */
  FAILURE: 'LoginFailure',
  PHONE_FAILURE: 'LoginFailurePhone',

  SELECT_CHANNEL: 'SelectChannel_Event',
  NOTICE_SUCCESS: 'notice_success_event',
  /** The chosen server kept the player out, and is open now. */
  NOTICE_LIFTED: 'notice_lifted_event',
  FOOTER_SUCCESS: 'vercode_success_event',
  FEEDBACK_SUCCESS: 'feedback_success_event',
} as const;

type Account = [account: AccountAnswer];

/** What the model's events carry. */
export interface LoginEvents {
  Guest_Register_Success_Event: Account;
  Register_Success_Event: Account;
  Login_Success_Event: Account;
  PhoneVerificationEvent: [];
  SDKPhone_Event: [];
  Login_Game_Success_Event: [value: LoginValue];
  Start_Enter_Game_Success_Event: [];
  LoginFailure: [];
  LoginFailurePhone: [];
  SelectChannel_Event: [server: ChannelData];
  notice_success_event: [notice: Notice];
  notice_lifted_event: [];
  vercode_success_event: [footer: { content?: string }];
  feedback_success_event: [];
}
export type Failure = 'LoginFailure' | 'LoginFailurePhone';
