import { box, view } from '#engine/layout';
import { type View, type ViewClass, viewOf } from '#engine/View';
import { fit } from './items/itemCell';
import { HItemListRender4 } from './items/strips';
import { type Ground, ground, heading, numberText, qualityColor, softText } from './kit';

/** One place of a ranking. */
export interface Ranked {
  place: number | string;
  /** Who holds it. */
  name: string;
  /** Their server or guild. */
  from?: string;
  score?: string;
  /** What the place brings, as "kind,id,count|…". */
  rewards?: string;
}

/** The first places have the colours of these qualities. */
const colored = [5, 7, 3, 2];
export const placeColor = (place: number | string, on: Ground = 'paper'): string =>
  qualityColor(colored[Number(place) - 1] ?? 1, on);

const NAME = 84;

/**
 * A list's cell that tells who holds a place, with what score: `rankCell('BossRankRender', ({ rank, nickName }: Damage) =>
 * ({ place: rank, name: nickName, … }))`. It is 44 high for one line, 84 with a server or with rewards.
 */
export function rankCell<Row extends object>(
  name: string,
  describe: (row: Row) => Ranked,
  height: 44 | 84 = 44,
): ViewClass<View & { Data: Row }> {
  const top = height === 44 ? 9 : 12;
  const Base = viewOf(
    box(
      'RankCell',
      { width: 584, height },
      ground('row'),
      heading('Place', { left: 0, width: NAME, centerY: 0, align: 'center' }),
      heading('Name', { left: NAME, top }),
      softText('From', { left: NAME, top: 47 }),
      view('Rewards', HItemListRender4, { top: 41 }),
      numberText('Score', { right: 16, top }),
    ),
  );
  return class extends Base {
    declare Data: Row;

    override initUI(): void {
      this.name = name;
    }

    override commitData(): void {
      const { place, name: holder, from = '', score = '', rewards = '' } = describe(this.Data);
      this.Place.text = String(place);
      this.Place.color = this.Name.color = placeColor(place);
      this.Score.text = score;
      this.Name.text = holder;
      fit(this.Name, this.width - NAME - this.Score.textWidth - 32, [24, 18]);
      this.From.text = from;
      this.Rewards.visible = rewards !== '';
      this.Rewards.x = NAME + (from ? this.From.textWidth + 16 : 0);
      if (rewards) this.Rewards.setData(undefined, rewards, this.width - this.Rewards.x - 12, 36);
    }
  } as never;
}
