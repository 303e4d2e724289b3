/*
 * Shows one hero as an enlarged card with name, role, rank and stars, or a question mark over the
 * card while the hero is unknown. Everything is taken from the record in `Data` at each redraw,
 * and the names of role and rank are looked up in the tables by number.
 */
import { HeroCard } from '#controls/heroes/HeroCard';
import { brushText, heading, outline, qualityColor, softText, starRow } from '#controls/kit';
import { dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { DataManager } from '#managers/DataManager';

export interface Shown {
  /** 0 for somebody who is not revealed yet. */
  id: number;
  quality: number;
  name: string;
  level: number;
  stars: number;
  /** What the hero does in a fight, by its number. */
  role: number;
}

const SCALE = 1.7;

/** A hero that is changed, or who comes of it. */
export class Candidate extends viewOf(
  dialog(
    'Candidate',
    { width: 220, height: 280 },
    view('ReplacRen', HeroCard, { centerX: 0, top: 0, scaleX: SCALE, scaleY: SCALE, anchorX: 0.5 }),
    brushText('Secret', { text: '?', centerX: 0, top: 44, fontSize: 96, ...outline(4) }),
    heading('ReplacName', { centerX: 0, top: 198 }),
    softText('ReplacLevel', { centerX: 0, top: 228 }),
    starRow(20, { centerX: 0, top: 256 }),
  ),
) {
  declare Data: Shown;

  override commitData(): void {
    const { id, quality, name, level, stars, role } = this.Data;
    this.ReplacRen.Data = { id, quality };
    this.Secret.visible = id === 0;
    this.ReplacName.text = name;
    this.ReplacName.color = qualityColor(quality, 'paper');
    // `level` is a key into the table of levels, and what is shown is the name found there, not
    // the number.
    const rank = DataManager.getJsonItem('JsonHerosLevelup', level)?.name ?? '';
    const roleName = DataManager.findLanguage(`common_herotypelabeldesc${role}`) ?? '';
    // Empty parts drop out before joining, so a missing rank leaves the role alone, without a
    // dangling dot.
    this.ReplacLevel.text = [roleName, rank].filter(Boolean).join(' · ');
    HeroHelper.SetHeroStarQualif(stars, this);
  }
}
