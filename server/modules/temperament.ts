/*
 * Keeps each player's tactics: which are learnt, which one is active, and a single level and
 * experience shared by them all. Learning uses up pages, strengthening turns gold or pages into
 * experience, and selecting decides whose gains the heroes receive through the function added to
 * `wornBy`. Those gains depend on the active tactic and the shared level, so a change to either
 * must be followed by `tellHeroes`.
 */
import { amount, inGold } from '#content/items';
import rows from '#content/tables/JsonTemperaments';
import fragments from '#content/tables/JsonTemperamentsFargment';
import { temperament } from '#data/addresses/temperament';
import { TemperamentValue } from '#data/messages/modules/temperament';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { goldForExperience, TacticPayment } from '#data/tactics';
import { heroesOf, wornBy } from '../belongings/heroes';
import { sumOf } from '../belongings/pieceStats';
import { countOf } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { canPay, pushHeroes, take, updatePower } from '../rewards';

/**
 * `active` stays 0 until a tactic is selected. Handlers change this object directly.
 */
const tacticsOf = record('tactics', () => ({ level: 1, exp: 0, learnt: [] as number[], active: 0 }));

const all = Object.values(rows);
const rowOf = (id: number) => rows[id] ?? refuse('请求无法读取');

/** What the chosen tactic has brought so far, for every hero. */
wornBy.push((player) => {
  const { active, level } = tacticsOf(player);
  // Entries are separated by "|", each a level, a colon and its stats. parseInt stops at the
  // colon, so at level 12 an entry starting "10:" counts and one starting "20:" doesn't. An empty
  // string parses to NaN, which passes no comparison, and so brings nothing.
  const gains = (rows[active]?.formation_att ?? '')
    .split('|')
    .filter((gain) => Number.parseInt(gain) <= level)
    .map((gain) => gain.split(':')[1]);
  return gains.length ? [sumOf(...gains)] : [];
});

/** The player sees what has become of the heroes. */
function tellHeroes(player: Player): void {
  pushHeroes(player, heroesOf(player).heroes);
  updatePower(player);
}

/** Up to here the tactics rise together. */
const highestLevel = (player: Player): number =>
  Math.max(
    0,
    ...all
      .filter(
        ({ id, open_lv }) => tacticsOf(player).learnt.includes(id) && open_lv <= profileOf(player).level,
      )
      .map(({ open_lv }) => open_lv),
  );

const HIGHEST = Math.max(...all.map(({ open_lv }) => open_lv));
/**
 * Level 5 needs 300. The 0 at the top level tells the player that nothing more can be gained.
 */
const neededFor = (level: number): number => (level < HIGHEST ? level * 60 : 0);

const levelOf = (player: Player) => {
  const { level, exp } = tacticsOf(player);
  return { level, exp, maxExp: neededFor(level) };
};

const valueOf = (player: Player, id: number): TemperamentValue => {
  const { learnt, active } = tacticsOf(player);
  return new TemperamentValue({ id, state: Number(learnt.includes(id)), isOn: Number(active === id) });
};

handle(temperament.temperament, (_request, player) => ({
  ...levelOf(player),
  values: all.map(({ id }) => valueOf(player, id)),
}));

/** Pages of tactics that the player knows already, the plainest first, and what one is worth. */
const usable = (player: Player) =>
  all
    .filter(({ id }) => tacticsOf(player).learnt.includes(id))
    .map(({ fragment_id: id }) => ({ id, worth: fragments[id]!.quality * 10 }))
    .filter(({ id }) => countOf(player, ResourceType.TacticsBid, id) > 0);

handle(temperament.strengthtemperament, ({ type }, player) => {
  const tactics = tacticsOf(player);
  const needed = neededFor(tactics.level);
  // With tactics of open_lv 10, 20 and 30 learnt and a player at level 25, the limit is 20. With
  // none learnt it is 0, so even level 1 is refused. Past this check `needed` is above 0.
  if (tactics.level >= highestLevel(player)) refuse('temperament_upperlevellimit');
  if (type === TacticPayment.gold) {
    // Only the missing part is paid for, so experience gained from pages lowers the price.
    take(player, inGold(goldForExperience(needed - tactics.exp)));
    tactics.exp = needed;
  } else {
    const pages = usable(player);
    if (!pages.length) refuse('temperament_nothing');
    for (const { id, worth } of pages) {
      // Rounded up, so the last page may overshoot: 50 missing at 20 a page takes 3 pages and
      // leaves 10 over. Once enough is reached this is 0 or less, and later pages stay untouched.
      const missing = Math.ceil((needed - tactics.exp) / worth);
      const count = Math.min(Math.max(missing, 0), countOf(player, ResourceType.TacticsBid, id));
      if (count > 0) take(player, amount('formation', id, count));
      tactics.exp += count * worth;
    }
  }
  // Pages that fall short are still used up and their experience is kept. One request raises the
  // level once at most.
  if (tactics.exp >= needed) {
    tactics.exp -= needed;
    tactics.level += 1;
    tellHeroes(player);
  }
  return levelOf(player);
});

/** What is short of learning a tactic. */
function lacksFor(player: Player, id: number) {
  // `rowOf` refuses an unknown id here, before `unlocktemperament` takes any pages. `open_limit`
  // names another tactic, whose open_lv the shared level must have reached; without such a row the
  // requirement is 0.
  const { open_lv, open_limit, fragment_id, fragment_nums } = rowOf(id);
  return {
    pages: !canPay(player, amount('formation', fragment_id, fragment_nums)),
    playerLevel: profileOf(player).level < open_lv,
    level: tacticsOf(player).level < (rows[open_limit]?.open_lv ?? 0),
  };
}

handle(temperament.unlocktemperament, ({ id }, player) => {
  const { learnt } = tacticsOf(player);
  if (learnt.includes(id)) refuse('这个战法已经领悟');
  const lacks = lacksFor(player, id);
  if (lacks.pages) refuse('战法残页不足');
  if (lacks.playerLevel) refuse('temperament_characterinsufficientgrade');
  if (lacks.level) refuse('战法等级不足');
  const { fragment_id, fragment_nums } = rowOf(id);
  take(player, amount('formation', fragment_id, fragment_nums));
  // This is the array in the player's record, so `valueOf` below already reports the tactic as
  // learnt.
  learnt.push(id);
  return { value: valueOf(player, id) };
});

handle(temperament.selecttemperament, ({ id }, player) => {
  const tactics = tacticsOf(player);
  if (!tactics.learnt.includes(id)) refuse('这个战法尚未领悟');
  tactics.active = id;
  tellHeroes(player);
  return { value: valueOf(player, id) };
});

light(Slot.tactics, (player) => {
  const { learnt, level } = tacticsOf(player);
  // A tactic can be learnt if none of the three flags is set, the same test that unlocking
  // applies.
  const canLearn = all.some(
    ({ id }) => !learnt.includes(id) && !Object.values(lacksFor(player, id)).some(Boolean),
  );
  return canLearn || (level < highestLevel(player) && usable(player).length > 0);
});
