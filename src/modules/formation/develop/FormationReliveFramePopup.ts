/*
 * Lists a hero's talents and marks which of them the hero's advances have reached. The popup
 * compares each talent's level with the hero's `reliveLevel` and puts the answer into the entry,
 * so that a row draws what it is handed and needs no hero. Entries are made anew whenever the
 * popup gets its data.
 */
import { colors, dialogPaper, ground, heading, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { HeroInfo } from '#data/messages/hero';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { type Talent, talentsOf } from './talents';

interface Shown extends Talent {
  isAwake: boolean;
}

/** A talent and what it brings; those that still sleep are pale. */
class FormationTalentListRender extends viewOf(
  dialog(
    'FormationTalentListRender',
    { width: 500, height: 64 },
    ground('row'),
    heading('Name', { left: 18, centerY: 0, fontSize: 22 }),
    softText('Info', { left: 150, centerY: 0 }),
    softText('State', { right: 18, centerY: 0 }),
  ),
) {
  declare Data: Shown;

  override commitData(): void {
    const { level, name, gain, isAwake } = this.Data;
    this.Name.text = name;
    this.Info.text = gain;
    // Only a sleeping talent names its level, the one that the hero must still reach.
    this.State.text = isAwake ? text('develop_awake') : text('formation_newjjdji', level);
    this.State.color = colors.paper[isAwake ? 'good' : 'soft'];
    this.alpha = isAwake ? 1 : 0.7;
  }
}

/** What advances have awakened in a hero, and what they still will. */
export class FormationReliveFramePopup extends popup(
  viewOf(
    dialog(
      'FormationReliveFramePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('formation_newtfsx'), close: 'BtnClose', width: 560, height: 560 },
        list('TalentList', {
          itemRender: FormationTalentListRender,
          gapY: 8,
          left: 30,
          top: 92,
          width: 500,
          height: 430,
        }),
      ),
    ),
  ),
) {
  static Show = (hero: HeroInfo) => FormationReliveFramePopup.open(hero);
  declare Data: HeroInfo;

  override commitData(): void {
    const hero = this.Data.heroValue!;
    // Reaching the level is enough: a talent of level 5 sleeps at `reliveLevel` 4 and is awake at
    // 5. The spread makes new entries, so the talents from `talentsOf` stay without the flag.
    this.TalentList.array = talentsOf(hero).map((talent) => ({
      ...talent,
      isAwake: talent.level <= hero.reliveLevel,
    }));
  }
}
