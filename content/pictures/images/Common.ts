/*
 * Assembles the shared set of interface pictures: windows, bars, buttons, progress tracks, frames
 * for items and heroes, and small marks. The drawing functions come from the kit modules, and this
 * one chooses their sizes, looks and states and gives the results their names. Families that vary
 * by quality or side are spread in from `numbered`, so they follow the lists handed to it. A
 * second step then gives some finished pictures further names, and both sets are exported as one
 * object.
 */
import { filling, tracks } from '../kit/bars';
import { fighterCard } from '../kit/battle';
import { button, buttonLooks, chip, roundButton, signs, tab } from '../kit/buttons';
import * as frames from '../kit/frames';
import { emptySlot, entry, heroCard, itemFrame, ribbon, ring, selection } from '../kit/items';
import * as mark from '../kit/signs';
import { cinnabar } from '../look';
import { numbered, qualities, renamed, type Recipe } from '../picture';

/**
 * `main` also colours the close button, and `plain` the plus, minus and help buttons, so a change
 * to either reaches beyond the button of that name. `grey` is the disabled state of the main,
 * plain and jade buttons alike, which makes those three pictures equal.
 */
const { main, plain, grey } = buttonLooks;

/** What a hero fights for, by its number in the hero table. */
const sides = { 1: '蜀', 2: '魏', 3: '吴', 4: '群', 5: '枭' } as const;
/**
 * Written out as literals because the keys of an object come back as strings, and `sides[side]`
 * needs the exact numbers to type check. A side added to `sides` gets no seal until its number
 * stands here as well.
 */
const sideNumbers = [1, 2, 3, 4, 5] as const;

/** The kit that all screens are made of. */
const kit = {
  // Windows and what lies in them.
  panel: frames.panel(),
  title: frames.title(),
  row: frames.row(false),
  row_selected: frames.row(true),
  hollow: frames.hollow(),
  plate_ink: frames.inkPlate(),
  shade: frames.shade(),
  bubble: frames.bubble(),
  toast: frames.toast(),
  overlay: frames.tint('#080503', 0.7),
  overlay_white: frames.glass('#fff6e0'),
  overlay_red: frames.glass(cinnabar.light),
  ornament: frames.ornament(),
  divider: frames.divider(),

  // The screen's edges.
  bar_top: frames.edgeBar(50, false),
  bar_bottom: frames.edgeBar(75, true),
  nav: frames.navigationUnlit(),
  nav_selected: frames.navigationLit(),

  // What takes taps.
  btn_main: button(main),
  btn_main_pressed: button(main, true),
  btn_main_disabled: button(grey),
  btn_plain: button(plain),
  btn_plain_pressed: button(plain, true),
  btn_plain_disabled: button(grey),
  btn_jade: button(buttonLooks.jade),
  btn_jade_pressed: button(buttonLooks.jade, true),
  btn_jade_disabled: button(grey),
  btn_ink: button(buttonLooks.ink),
  btn_ink_pressed: button(buttonLooks.ink, true),
  btn_close: roundButton(50, main, signs.cross),
  btn_close_pressed: roundButton(50, main, signs.cross, true),
  btn_plus: roundButton(56, plain, signs.plus),
  btn_plus_pressed: roundButton(56, plain, signs.plus, true),
  btn_minus: roundButton(56, plain, signs.minus),
  btn_minus_pressed: roundButton(56, plain, signs.minus, true),
  btn_help: roundButton(40, plain, signs.question),
  btn_help_pressed: roundButton(40, plain, signs.question, true),
  btn_done: mark.stampBorder(),
  btn_next: roundButton(48, buttonLooks.ink, signs.next),
  btn_next_pressed: roundButton(48, buttonLooks.ink, signs.next, true),
  tab: tab(false),
  tab_selected: tab(true),
  chip: chip(false),
  chip_selected: chip(true),
  check: mark.checkBox(false),
  check_selected: mark.checkBox(true),
  input: frames.input(),

  // How far something is.
  progress_gold: tracks.gold,
  progress_gold_bar: filling('goldFill'),
  progress_jade: tracks.dark,
  progress_jade_bar: filling('jade'),
  progress_life: tracks.life,
  progress_life_bar: filling('life'),

  // Items and heroes.
  ...numbered('item_bg_', qualities, itemFrame),
  ...numbered('ring_', qualities, ring),
  ...numbered('hero_card_', qualities, heroCard),
  ...numbered('fighter_', qualities, fighterCard),
  ...numbered('ribbon_', qualities, ribbon),
  ...numbered('side_', sideNumbers, (side) => mark.seal(sides[side])),
  slot: emptySlot(),
  select: selection(),
  entry: entry(),

  // Marks.
  red_dot: mark.redDot(),
  star: mark.star(24, true),
  star_null: mark.star(24, false),
  star_big: mark.star(64, true),
  star_big_null: mark.star(64, false),
  arrow: mark.arrow(),
  lock: mark.padlock(),
  tick: mark.tickMark(),
  seal: mark.seal(''),
  taken: mark.stamp('已领取'),
  badge: mark.badge(),
  ring_lit: mark.litRing(70),
  glare: mark.glare(),
  loading: mark.loadingRing(),
  rays: mark.rays(160),
  red: mark.envelope(),
  icon_silver: mark.coin(),
  icon_gold: mark.ingot(),
  icon_diamond: mark.gem(),
  icon_film: mark.symbol('clapperboard', 28),
  hand: mark.pointingHand(),
  line_bgn: mark.bracketLine(false),
  line_bgy: mark.bracketLine(true),
} satisfies Record<string, Recipe>;

/** Names by which the game's code asks for pictures. */
const asked = renamed(kit, {
  ad_icon: 'icon_film',
  adds: 'btn_plus',
  checked: 'tick',
  item_bg_8: 'item_bg_7',
  hero_bg: 'row',
  hero_bg_light: 'row_selected',
  select_bg: 'select',
});

/**
 * The further names are spread last, so one that equalled a name of the kit would replace that
 * picture. They let one drawing answer several requests: `item_bg_8` points to `item_bg_7`, so
 * quality 8 shows the frame of quality 7, and a change to that frame changes both.
 */
export default { ...kit, ...asked };
