import { global } from '#data/addresses/global';
import type { PushFamilyApplyResponse } from '#data/messages/push';
import { speaker } from '#framework/speaker';
import { placeName } from '#helpers/guild';
import { text } from '#helpers/text';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { keep, model, onGranted } from './model';
import { signed } from './signed';

/** A notice of the guild stays longer than other messages. */
const NOTICE_STAYS = 2000;

/** Other players: their cards, chat, friends and guilds. */
export const others = {
  /** Asks for a player's line-up with all that it wears; it becomes `DataManager.Leaderboard`. */
  doCheckInfo(characterId: number): void {
    model.request(global.checkInfo, { characterId });
  },
  doCheckPlayerSimple(characterId: number): void {
    // The card must not show the player looked at before.
    model.playerSimple = undefined;
    model.request(global.checkPlayerSimple, { characterId });
  },
  doPlayerReport(characterId: number, report: string): void {
    model.request(global.playerReport, { characterId, report });
  },
  /** A friendly fight; `cpid` is a fight list. */
  doPlayerBattle(characterId: number, cpid: string): void {
    model.request(global.playerBattle, { characterId, cpid, token: signed(characterId, cpid) });
  },

  doGetChatRecord(channel: number): void {
    model.request(global.getChatRecord, { channel });
  },
  doGetChatRecordFamily(familyId: number): void {
    model.request(global.getChatRecordFamily, { familyId });
  },
  doGetFriendAdd(characterId: number): void {
    model.request(global.getFriendAdd, { characterId });
  },
  doAddPlayerBlack(characterId: number, pid = 0, fid = 0): void {
    model.request(global.addPlayerBlack, { characterId, pid, fid });
  },

  /** Applies to a guild with 1, takes the application back with 2. */
  doApply(pid: number, type: number): void {
    model.request(global.familyApply, { pid, type });
  },
  goToUnion(_way: number): void {
    model.dispatchEvent('GotoUnion');
  },
  pushFamilyApp(change: PushFamilyApplyResponse): void {
    const { userValue } = DataManager;
    const apply = (userValue.family_id === 0 ? joining : belonging)[change.type];
    const notice = apply?.(change);
    if (notice) speaker.toast(notice, NOTICE_STAYS);
    model.dispatchEvent('unionPushEvent', [change]);
  },
};

type Changes = Partial<Record<number, (change: PushFamilyApplyResponse) => string | undefined>>;

/** What can happen to a player without a guild, by the kind of change. */
const joining: Changes = {
  0: ({ familyName = '' }) => text('union_zxghjjln', familyName),
  1({ familyId, familyName = '' }) {
    DataManager.userValue.family_id = familyId;
    return text('union_zxghtynjr', familyName);
  },
};

/** What can happen to the member of a guild. */
const belonging: Changes = {
  2({ familyName = '' }) {
    DataManager.userValue.family_id = 0;
    return text('union_zxnybtcgh', familyName);
  },
  3({ place, familyPlaceName = '' }) {
    const old = DataManager.userValue.family_place;
    DataManager.userValue.family_place = place;
    if (place === old) return undefined;
    if (place === 1) return text('union_zxnybgsmmz', familyPlaceName);
    return text('union_zxnybgsm', text(place > old ? 'union_zxjz' : 'union_zxsz'), placeName(place));
  },
  4() {
    DataManager.userValue.family_place = 1;
    return text('union_zxcsjbzx');
  },
  5() {
    DataManager.userValue.family_id = 0;
    return text('union_lianmyjs');
  },
};

function announce(notice: string | undefined): void {
  if (notice) model.dispatchEvent('pushBoardRess', [notice]);
}

export function openOthers(): void {
  keep(global.checkPlayerSimple, 'playerSimple', 'GetCheckPlayerSimpleSuccessEvent');
  onGranted(global.checkInfo, (reply) => {
    DataManager.Leaderboard = reply;
    model.dispatchEvent('LeaderboardGet');
  });
  // Who reports somebody reads that it has arrived.
  model.register(global.playerReport, (reply) => void ActionResultCheck.Check(reply, true));
  onGranted(global.playerBattle, () => {});

  onGranted(global.getChatRecord, ({ record }) => {
    model.chatRecord = record;
    model.dispatchEvent('getChatRecordSuccess');
  });
  onGranted(global.getChatRecordFamily, ({ record }) => {
    model.chatRecordFamily = record;
    model.dispatchEvent('getChatRecordFamilySuccess');
  });
  model.register(global.pushMessage, (message) => {
    model.chatMessage = message;
    GlobalConst.ChatRed = 1;
    model.dispatchEvent('GetChatSuccessEvent');
  });

  onGranted(global.getFriendAdd, (_reply, request) => {
    model.dispatchEvent('GetFriendAddSuccessEvent');
    if (request) model.dispatchEvent('addfriend', [request.characterId]);
  });
  onGranted(global.addPlayerBlack, (_reply, request) =>
    model.dispatchEvent('GetAddPlayerBlackSuccessEvent', [request?.characterId ?? 0]),
  );
  model.register(global.pushFriendApply, (answer) =>
    model.dispatchEvent('getFriendApplyUpSuccessEvent', [answer]),
  );
  model.register(global.pushFriendOnline, (friend) =>
    model.dispatchEvent('getFriendOnlineUpSuccessEvent', [friend]),
  );

  model.register(global.familyApply, (reply, request) => {
    // A row of the guilds has turned already, and only a refusal turns it back; who applies elsewhere reads that it has arrived.
    if (!ActionResultCheck.Check(reply, true) && request)
      model.dispatchEvent('GunionApplyEvent', [request.pid, request.type]);
  });
  model.register(global.pushFamilyApply, others.pushFamilyApp);

  model.register(global.pushMail, () => model.dispatchEvent('GetMailPushSuccessEvent'));
  model.register(global.pushMarquee, ({ content }) => announce(content));
  model.register(global.pushRunBoard, ({ desc }) => announce(desc));

  model.register(global.pushPinnacleSett, (result) => model.dispatchEvent('championshipResult', [result]));

  // No screen shows these.
  model.register(global.pushMiningVeins, () => {});
  model.register(global.pushTownFunctionPro, () => {});
}
