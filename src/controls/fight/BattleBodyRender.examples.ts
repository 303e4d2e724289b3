/*
 * Builds two demo scenes from six heroes of rising quality: a still one that shows speech, buffs
 * and facing, and one that starts a different motion on nearly each card. Both call field(), which
 * places freshly made cards on a new node, so nothing done in one scene reaches the other.
 */
import { Node } from '#engine/Node';
import { BattleBodyRender } from './BattleBodyRender';

const heroes = [
  { heroId: 10001, quality: 1, level: 5, upPos: 1 },
  { heroId: 10043, quality: 3, level: 23, upPos: 2 },
  { heroId: 10103, quality: 4, level: 32, reliveLevel: 3, upPos: 3 },
  { heroId: 10151, quality: 5, level: 41, reliveLevel: 12, upPos: 4 },
  { heroId: 10169, quality: 6, level: 150, upPos: 5 },
  { heroId: 10253, quality: 7, level: 120, heroName: '天下第一猛将', upPos: 6 },
];

function cards(): BattleBodyRender[] {
  return heroes.map((hero, index) => {
    const card = BattleBodyRender.create();
    // Life grows fourfold per card, from 12,000 for the first to 12,288,000 for the sixth, so
    // short and long numbers are both seen in the bar.
    const hp = 12_000 * 4 ** index;
    card.setHero(hero);
    card.setMaxHp(hp);
    card.setHp(hp - index * 1500);
    card.setRage(index);
    card.x = 140 - Math.floor(index / 3) * 130;
    card.y = 60 + (index % 3) * 90;
    return card;
  });
}

function field(): [Node, BattleBodyRender[]] {
  const node = Object.assign(new Node(), { width: 270, height: 330 });
  return [node, cards().map((card) => node.addChild(card))];
}

export default {
  BattleBodyRender: () => {
    const [node, shown] = field();
    // The repeated 3 adds no second icon, since a buff already shown is skipped.
    shown[1]!.addBuff('0,1|0,3|0,3');
    shown[4]!.speak('来将通名！某刀下不斩无名之鬼');
    shown[2]!.direction = 2;
    shown[2]!.speak('休走！');
    return node;
  },
  'BattleBodyRender in motion': () => {
    const [node, [first, second, third, fourth, fifth, sixth]] = field();
    for (const card of [first, second]) {
      card!.changeHp(4000, 1);
      card!.hitting(1);
    }
    void first!.injureOnce(1);
    void second!.injureMore(1);
    // This card has 189,000 left of 192,000, so it survives with 89,001.
    third!.changeHp(99_999, 1);
    void fourth!.dodge(1);
    void fifth!.wave(1);
    void sixth!.startEnterScene();
    return node;
  },
};
