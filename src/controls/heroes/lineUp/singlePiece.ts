import type { Quality } from '#content/table';
import type { TextKey } from '#data/content';
import type { HeroCheckInfo } from '#data/messages/leaderboard';
import type { ArtifactValue, PetgodValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { text, writeTexts } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { colors, heading, paperText } from '../../kit';
import { pieceSlot, showPiece, showTotals, values } from './pieces';

const ATTRIBUTES = { left: 24, right: 24, wrap: true } as const;
/** Only so many heroes can have a bond with each other. */
const MOST_IN_BOND = 3;
const HIGHEST_QUALITY = 7;

type Piece = ArtifactValue | PetgodValue;

interface Kind {
  bid: number;
  worn: (card: HeroCheckInfo) => readonly [id: number, piece: Piece] | undefined;
  table: 'JsonArtifact' | 'JsonPetgod';
  levels: 'JsonArtifactStrength' | 'JsonPetgodStrength';
  refined: TextKey;
}

/** The one piece of its kind that a hero wears, with what it gives besides its stats. */
abstract class SinglePiece extends viewOf(
  dialog(
    'SinglePiece',
    { width: 572, height: 470 },
    pieceSlot(1, { width: 572, x: 0, y: 0 }, 'Level', 'RefineLevel', 'Star'),
    values(104, [0, 1, 2, 3]),
    paperText('Attr1', { ...ATTRIBUTES, top: 236 }),
    paperText('Attr2', { ...ATTRIBUTES, top: 272 }),
    heading('FettersDesc', { left: 24, top: 316, fontSize: 22 }),
    paperText('Fetters', { ...ATTRIBUTES, top: 350 }),
  ),
) {
  declare Data: HeroCheckInfo | undefined;
  protected abstract readonly kind: Kind;

  override initUI(): void {
    writeTexts(this, { CurTitle: 'leaderboard_dqsx', FettersDesc: 'leaderboard_newjbjc' });
  }

  override commitData(): void {
    const { bid, worn, refined } = this.kind;
    const [id = 0, piece] = (this.Data && worn(this.Data)) ?? [];
    const item = itemOf({ bid, id });
    showPiece(this, 1, item);
    this.Level1.text = piece ? text('leaderboard_newjjdj', piece.level) : '';
    this.RefineLevel1.text = piece ? text(refined, piece.refineLevel) : '';
    this.Star1.text = piece ? text('leaderboard_newxjdj', piece.star) : '';
    showTotals(this, piece ? [piece] : []);
    this.#showGains(piece?.level ?? 0, item?.quality ?? 1);
    this.#showBond(id);
  }

  #showGains(level: number, quality: number): void {
    const row = DataManager.getJsonItem(this.kind.levels, level);
    const column = Math.min(quality, HIGHEST_QUALITY) as Quality;
    const gains = [
      [this.Attr1, row?.[`attr_spe_${column}`], 'leaderboard_newtx', 'leaderboard_newtxw'],
      [this.Attr2, row?.[`attr_awake_${column}`], 'leaderboard_newtfsd', 'leaderboard_newtfsdw'],
    ] as const;
    for (const [label, gain, caption, none] of gains) {
      label.text = gain ? text(caption) + attributesText(gain) : text(none);
      label.color = colors.paper[gain ? 'good' : 'text'];
    }
  }

  /** What its heroes gain when all of them stand in the line-up. */
  #showBond(id: number): void {
    const { union = '', union_attr = '' } = DataManager.getJsonItem(this.kind.table, id) ?? {};
    const partners = union.split(',').map(Number);
    const lineUp = DataManager.Leaderboard?.heros.map(({ heroValue }) => heroValue?.id) ?? [];
    const isActive = partners.length <= MOST_IN_BOND && partners.every((partner) => lineUp.includes(partner));
    const bond = union && attributesText(union_attr, { separator: '、' });
    this.Fetters.text = bond ? bond + (isActive ? '' : text('leaderboard_newwjh')) : text('leaderboard_wpm');
    this.Fetters.color = colors.paper[bond && isActive ? 'good' : 'soft'];
  }
}

export class LineupGrowingUpView extends SinglePiece {
  protected readonly kind: Kind = {
    bid: ResourceType.ArtifactBid,
    worn: ({ artifactValue: [piece] }) => piece && [piece.artifactId, piece],
    table: 'JsonArtifact',
    levels: 'JsonArtifactStrength',
    refined: 'leaderboard_newjldj',
  };
}

export class LineupAuraView extends SinglePiece {
  protected readonly kind: Kind = {
    bid: ResourceType.PetgodBid,
    worn: ({ petgodValue: [piece] }) => piece && [piece.petgodId, piece],
    table: 'JsonPetgod',
    levels: 'JsonPetgodStrength',
    refined: 'leaderboard_newjxj',
  };
}
