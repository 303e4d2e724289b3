import { glide } from '#controls/fight/motions';
import { brushText, goldBar, inkText, qualityColor } from '#controls/kit';
import type { BattleHeroValue } from '#data/messages/modules/battle';
import { box, dialog, image } from '#engine/layout';
import { loader } from '#engine/Loader';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { Mathf } from '#helpers/Mathf';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import type { BattleModel } from '../BattleModel';
import { nameOf } from '../playback/Fighter';
import { effectsOf, portraitsOf } from '../playback/resources';

/** Apart from the files of the module, which stay. */
const PORTRAITS = 'BattlePortraits';
/** Heroes who pass the time with a word. */
const speakers = [
  10238, 10253, 10229, 10241, 10232, 10256, 10178, 10154, 10169, 10268, 10262, 10250, 10247, 10244, 10235,
  10226,
] as const;

/** A load that is over sooner is not worth a screen of its own; one that takes longer doesn't hold up the battle. */
const SHORT = 250;
const LONG = 8000;
/** Once it is there it can be read. */
const READABLE = 700;

const HEAD = 56;
const PLACES = 6;

class LoadHead extends viewOf(
  dialog(
    'LoadHead',
    { width: HEAD, height: HEAD + 24 },
    image('HeadIconImg', { x: 3, y: 3, width: HEAD - 6, height: HEAD - 6 }),
    image('HeadImg', { width: HEAD, height: HEAD }),
    inkText('Name', { y: HEAD, centerX: 0, fontSize: 16 }),
  ),
) {}

/** Covers the field while the pictures and sounds of a battle are on their way. */
export class BattleLoadView extends viewOf(
  dialog(
    'BattleLoadView',
    { width: 640, height: 300, tappable: true, visible: false },
    box('Background', {}),
    image('HeroBrand', { x: 150, y: 18, width: 150, height: 200 }),
    inkText('LoadText', { x: 312, y: 54, width: 180, fontSize: 20, wrap: true }),
    brushText('LoadName', { x: 312, y: 172, fontSize: 30 }),
    goldBar('AtkProgress', { x: 150, y: 224, width: 290 }),
    inkText('AtkProgressLabel', { x: 450, y: 218, fontSize: 18 }),
    box('AtkBox', { x: 8, y: 20 }),
    box('DefBox', { x: 512, y: 20 }),
  ),
) {
  override initUI(): void {
    this.Background.graphics.rectangle(0, 0, 640, 300, '#120c08');
  }

  /** Ends when the battle can be shown. Whatever is missing by then comes while it runs. */
  async load({ ownerHeros, enemyHeros, isAttacker }: BattleModel): Promise<void> {
    const [attackers, defenders] = isAttacker ? [ownerHeros, enemyHeros] : [enemyHeros, ownerHeros];
    const heroes = [...attackers, ...defenders];
    const progress = (share: number): void => this.setProgress(share * 100, 100);
    // Effects are few and come again in every fight, so they stay.
    const loaded = loader.load(effectsOf(heroes), { progress });
    void loader.load(portraitsOf(heroes), { group: PORTRAITS, priority: 2 });
    if (await isOver(loaded, glide<Node>(this, {}, SHORT))) return;
    this.show(attackers, defenders);
    await Promise.all([Promise.race([loaded, glide<Node>(this, {}, LONG)]), glide<Node>(this, {}, READABLE)]);
    this.visible = false;
  }

  show(attackers: readonly BattleHeroValue[], defenders: readonly BattleHeroValue[]): void {
    this.setHeros(attackers, 'Atk');
    this.setHeros(defenders, 'Def');
    this.#speak();
    this.visible = true;
  }

  setHeros(heroes: readonly BattleHeroValue[], side: 'Atk' | 'Def'): void {
    const slots = this[`${side}Box`];
    for (const head of [...slots.children]) head.destroy();
    for (const [place, hero] of heroes.slice(0, PLACES).entries()) {
      const { quality, fashionId } = hero;
      const head = slots.addChild(LoadHead.create());
      Object.assign(head, { x: Math.floor(place / 3) * 62, y: (place % 3) * 86 });
      head.HeadImg.skin = GameConfig.getFrameImagePath(`Ring_${quality}`);
      head.HeadIconImg.skin = GameConfig.getHeadImagePath(`hero_${fashionId}`);
      head.Name.color = qualityColor(quality, 'ink');
      head.Name.text = nameOf(hero);
    }
  }

  setProgress(value: number, total: number): void {
    this.AtkProgress.value = value / total;
    this.AtkProgressLabel.text = `${Math.round(value)}%`;
  }

  /** The battle is over: its portraits make room for those of the next one. */
  unloadRes(): void {
    Tween.clear(this);
    this.visible = false;
    loader.clearGroup(PORTRAITS);
  }

  #speak(): void {
    const id = speakers[Mathf.randRange(0, speakers.length - 1)]!;
    const row = DataManager.getJsonItem('JsonHero', id);
    this.LoadText.text = DataManager.GetLanguage(`battle_loadtext_${id}`);
    this.LoadName.text = StringHelper.unicodeDecode(row?.name);
    this.HeroBrand.skin = GameConfig.getHeroBreandImagePath(row?.model_id ?? id);
  }
}

/** Whether the first of two is over before the other. */
const isOver = (first: Promise<unknown>, other: Promise<unknown>): Promise<boolean> =>
  Promise.race([first.then(() => true), other.then(() => false)]);
