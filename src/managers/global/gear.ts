/*
 * Sends the requests that train worn pieces and, once openGear has run, folds the replies back
 * into the lists held by DataManager. Most replies take one path through onTrained: pieces that
 * were used up leave the list, the trained piece is updated, the wearer's stats are taken over,
 * and only then is an event fired, so listeners read finished data. Halos follow the same order
 * with handlers of their own, because their replies are laid out differently. The records in
 * DataManager are the shared state; the send methods change nothing locally.
 */
import type { RequestAddress } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message } from '#data/codec';
import type { ActionResult } from '#data/messages/common';
import { removeRecords, updateRecord } from '#managers/data/records';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { GearStep } from './events';
import { type BareEvent, keep, model, onGranted } from './model';

/** Training of what heroes wear. */
export const gear = {
  doEquipStrength(pid: number, num: number): void {
    model.request(global.equipStrength, { pid, num });
  },
  doEquipRefine(pid: number, num: number): void {
    model.request(global.equipRefine, { pid, num });
  },
  doEquipEnchant(pid: number, num: number): void {
    model.request(global.equipEnchant, { pid, num });
  },
  /** Raises one gem: 0 attack, 1 life, 2 and 3 the defences. */
  doEquipGemStone(pid: number, type: number): void {
    model.request(global.equipGemStone, { pid, type });
  },
  doEquipMaster(heroPid: number): void {
    model.request(global.equipMaster, { heroPid });
  },

  /** Treasures. */
  doWeaponLevel(pid: number, num = 1): void {
    model.request(global.treasureLevelup, { pid, num });
  },
  doStoneNewLevel(pid: number, num = 1): void {
    model.request(global.stoneNewLevelup, { pid, num });
  },

  doArtifactLevelup(pid: number, num = 1): void {
    model.request(global.artifactLevelup, { pid, num });
  },
  doArtifactRefine(pid: number, num = 1): void {
    model.request(global.artifactRefine, { pid, num });
  },
  /** Uses up the artifacts with these numbers. */
  doArtifactStar(pid: number, upstarPids: number[]): void {
    model.request(global.artifactStar, { pid, upstarPids });
  },
  doArtifactTran(pid: number): void {
    model.request(global.artifactTran, { pid });
  },

  doPetgodLevelup(pid: number, num = 1): void {
    model.request(global.petgodLevelup, { pid, num });
  },
  doPetgodRefine(pid: number, num = 1): void {
    model.request(global.petgodRefine, { pid, num });
  },
  doPetgodStar(pid: number, upstarPids: number[]): void {
    model.request(global.petgodStar, { pid, upstarPids });
  },
  doPetgodTran(pid: number): void {
    model.request(global.petgodTran, { pid });
  },

  /** Feeds the halos with these numbers to another one. */
  doHaloLevelup(pid: number, consPids: number[]): void {
    // Joins the numbers into one text, so [12, 15] travels as "12,15". The reply handler reads
    // them back from the request with pidsIn to drop the same halos.
    model.request(global.haloLevelup, { pid, consPids: consPids.join() });
  },
  doHaloRelive(pid: number): void {
    model.request(global.haloRelive, { pid });
  },
};

/**
 * The shape that DataManager.setHeroInfoWithDharm accepts, plus awakeskillId, which takeStats
 * writes to the hero separately.
 */
type Stats = Parameters<typeof DataManager.setHeroInfoWithDharm>[0] & { awakeskillId?: string };
type Trained = Message & { actionResult?: ActionResult; hero?: Stats };

/** Takes over the trained piece, the new stats of its wearer, and what was used up for it. */
function onTrained<Request extends Message, Reply extends Trained, Piece extends { pid: number }>(
  address: RequestAddress<Request, Reply>,
  pieces: Piece[],
  trained: (reply: Reply) => Piece | undefined,
  announce: (pid: number) => unknown,
): void {
  onGranted(address, (reply, request) => {
    // The consumed pieces are known only from the request, not from the reply. Only the star
    // requests carry upstarPids; for the others, or without a request, the list is empty and no
    // piece is dropped.
    const { upstarPids = [] } = (request ?? {}) as { upstarPids?: number[] };
    removeRecords(pieces, upstarPids);
    const piece = trained(reply);
    takePiece(pieces, piece);
    takeStats(reply.hero);
    // Comes last, after both the piece and the hero are up to date. A reply without a piece
    // announces pid 0.
    announce(piece?.pid ?? 0);
  });
}

function takePiece<Piece extends { pid: number }>(pieces: readonly Piece[], piece?: Partial<Piece>): void {
  // Without a piece the search compares with undefined and finds nothing. A piece that is not in
  // the list is ignored, not added.
  const stored = pieces.find(({ pid }) => pid === piece?.pid);
  if (piece && stored) updateRecord(stored, piece);
}

function takeStats(stats: Stats | undefined): void {
  // Pieces that nobody wears come without a hero; pid 0 is then looked up, and the check below
  // ends the call before anything is written.
  const hero = DataManager.getHeroByPid(stats?.pid ?? 0)?.heroValue;
  if (!hero || !stats) return;
  DataManager.setHeroInfoWithDharm(stats);
  updateRecord(hero, { awakeskillId: stats.awakeskillId });
  // Runs after the hero's record has its new values, since the formation model is handed that
  // record itself.
  ModuleManager.getModelByName('Formation')?.setUpHeroData(hero);
}

/**
 * Picks the five stats alone. The halo handlers spread the result after `pid: heroPid`; spreading
 * the whole reply there would let the halo's own pid replace the hero's.
 */
const statsIn = ({ pattack, mattack, hp, pdef, mdef }: Omit<Stats, 'pid'>): Stats => {
  return { pattack, mattack, hp, pdef, mdef };
};

export function openGear(): void {
  // The lists are read once here and captured by the handlers. They must therefore be changed in
  // place: a new array assigned to DataManager.Equips later would not be seen by onTrained.
  const { Equips, Weapons, Dharms, Artifactss, Petgods, HaloTeams } = DataManager;
  const fire = (event: BareEvent) => (): unknown => model.dispatchEvent(event);
  // Builds an announcer for one step: artifact(3) gives a function that, called with pid 40, fires
  // getArtifactDataEvent with [3, 40]. The steps run 1 level, 2 refine, 3 star, 4 tran, and mount
  // uses the same numbers.
  const artifact =
    (step: GearStep) =>
    (pid: number): unknown =>
      model.dispatchEvent('getArtifactDataEvent', [step, pid]);
  const mount =
    (step: GearStep) =>
    (pid: number): unknown =>
      model.dispatchEvent('getPetgodDataEvent', [step, pid]);

  onTrained(global.equipStrength, Equips, ({ equip }) => equip, fire('equipStrengthSuccess'));
  onTrained(global.equipRefine, Equips, ({ equip }) => equip, fire('equipRefineSuccess'));
  onTrained(global.equipEnchant, Equips, ({ equip }) => equip, fire('equipEnchantSuccess'));
  onTrained(global.equipGemStone, Equips, ({ equip }) => equip, fire('equipGemStoneSuccess'));
  onTrained(global.treasureLevelup, Weapons, ({ treasure }) => treasure, fire('getWeaponLevelEvent'));
  onTrained(global.stoneNewLevelup, Dharms, ({ stone }) => stone, fire('getStoneNewLevelEvent'));
  onTrained(global.artifactLevelup, Artifactss, (reply) => reply.artifact, artifact(1));
  onTrained(global.artifactRefine, Artifactss, (reply) => reply.artifact, artifact(2));
  onTrained(global.artifactStar, Artifactss, (reply) => reply.artifact, artifact(3));
  onTrained(global.artifactTran, Artifactss, (reply) => reply.artifact, artifact(4));
  onTrained(global.petgodLevelup, Petgods, ({ petgod }) => petgod, mount(1));
  onTrained(global.petgodRefine, Petgods, ({ petgod }) => petgod, mount(2));
  onTrained(global.petgodStar, Petgods, ({ petgod }) => petgod, mount(3));
  onTrained(global.petgodTran, Petgods, ({ petgod }) => petgod, mount(4));

  // These two tell the halo's values and its wearer's side by side.
  onGranted(global.haloLevelup, (reply, request) => {
    // The halos fed to this one are read from the request's joined text and removed before the
    // surviving halo is updated.
    removeRecords(HaloTeams, pidsIn(request?.consPids));
    const { pid, level, exp, expMax, attribute, heroPid } = reply;
    // Only the halo's own fields are passed on, so the wearer's stats in the same reply do not end
    // up in the halo's record.
    takePiece(HaloTeams, { pid, level, exp, expMax, attribute });
    takeStats({ pid: heroPid, ...statsIn(reply) });
    model.dispatchEvent('getHaloUpLevelSuccesEvent');
  });
  onGranted(global.haloRelive, (reply) => {
    takePiece(HaloTeams, reply.value);
    takeStats({ pid: reply.heroPid, ...statsIn(reply) });
    model.dispatchEvent('getHaloReliveSuccesEvent');
  });

  keep(global.equipMaster, 'equipMasters', 'getEquipMasterSuccess');
}
