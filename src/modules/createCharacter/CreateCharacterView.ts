import { TypedText } from '#controls/TypedText';
import { ease } from '#engine/Ease';
import { loader } from '#engine/Loader';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { sceneView } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ColorHelper } from '#helpers/ColorHelper';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { DialogueOtherPopup } from '#controls/DialogueOtherPopup';
import { CreateCharacterConst } from './CreateCharacterConst';
import type { CreateCharacterModel } from './CreateCharacterModel';

const Sex = { male: 1, female: 2 };

/** The heroes that the four identities bring along. */
const identities = [10401, 10412, 10406, 10416];

/** They load while the story is told, so that every identity shows at once who it is. */
const figures = (): string[] =>
  identities.map((id) =>
    GameConfig.getHeroBreandImagePath(DataManager.getJsonItem('JsonHero', id)?.model_id ?? id),
  );

/** Seconds between two signs of life, as long as the game itself sends none. */
const HEARTBEAT = 16;

/** Blanks and punctuation of the English keyboard; only "@" may stand in a name. */
const forbidden = /[ -/:-?[-`{-~]/;

const OPENING = 999;
/** What new players get who name a friend. */
const GIFT = 20001;

function fadeIn(node: Node): void {
  Tween.clear(node);
  node.alpha = 1;
  Tween.from(node, { alpha: 0 }, 250, ease.quadOut);
}

const Scene = sceneView<typeof import('./ui/CreateCharacter.scene').default>(
  'modules/createCharacter/ui/CreateCharacter',
);

/** Tells how the story begins and makes the player's character on the way: name first, then identity. */
export class CreateCharacterView extends Scene {
  declare model: CreateCharacterModel;
  #sex = Sex.male;
  #role = 1;
  #seconds = 0;
  #chapter: 1 | 2 = 1;
  /** The player has chosen an identity and is only asked for another name. */
  #isRenaming = false;
  #story = new TypedText(this.PlotContent);
  #intro = new TypedText(this.Content);

  override initUI(): void {
    this.Background.skin = GameConfig.getBackgroundImagePath('login');
    const gift = ResourceHelper.itemStrsToText(DataManager.getJsonItem('JsonGifts', GIFT)?.drop_fix);
    this.InputRecommendNumber.prompt = text('create_recommend_gift', gift.trim());
  }

  override initEvent(): void {
    this.addEventListener('added', this, this.begin);
    this.addEventListener('removed', this, this.end);
    this.PlotFrame.addEventListener('click', this, this.readOn);
    this.Content.addEventListener('click', this, this.readIntro);
    for (const node of [this.BoyFrame, this.BtnBoy])
      node.addEventListener('click', this, this.selectSex, [Sex.male]);
    for (const node of [this.GrilFrame, this.BtnGril])
      node.addEventListener('click', this, this.selectSex, [Sex.female]);
    this.BtnRandom.addEventListener('click', this, this.makeUpName);
    this.BtnConfirm.addEventListener('click', this, this.confirm);
    this.BtnCreate.addEventListener('click', this, this.create);
    this.TabBar.selectHandler = (index) => this.#showIdentity(index);
  }

  protected begin(): void {
    GlobalModel.instance.addEventListener('getCheckNickNameSuccessEvent', this, this.onNameAccepted);
    timer.loop(1000, this, this.beat);
    void loader.load(figures());
    this.#isRenaming = false;
    this.#tell(1);
  }
  protected end(): void {
    GlobalModel.instance.removeEventListener('getCheckNickNameSuccessEvent', this, this.onNameAccepted);
    timer.clear(this, this.beat);
    this.#story.stop();
    this.#intro.stop();
  }
  protected beat(): void {
    this.#seconds = (this.#seconds + 1) % HEARTBEAT;
    if (this.#seconds === 0) GlobalModel.instance.doHearBeat();
  }

  // The story

  #tell(chapter: 1 | 2): void {
    this.#chapter = chapter;
    this.#show('story');
    this.#story.type(text(chapter === 1 ? 'create_tips1' : 'create_tips2'));
  }

  /** The first tap shows the whole text, the second one goes on. */
  protected readOn(): void {
    if (!this.#story.isHurried) {
      this.#story.isHurried = true;
    } else if (this.#chapter === 1) {
      this.#show('name');
      this.makeUpName();
      this.selectSex(Sex.male);
      this.#intro.type(text('create_tips3'));
    } else {
      this.#show('identity');
      this.TabBar.select(0);
    }
  }

  #show(step: 'story' | 'name' | 'identity'): void {
    const { PlotFrame: story, SelectRoleView: name, SelectIdentityView: identity } = this;
    for (const node of [story, name, identity]) node.visible = false;
    const shown = { story, name, identity }[step];
    shown.visible = true;
    fadeIn(shown);
    this.BtnCreate.visible = step === 'identity';
  }

  // Name and sex

  protected readIntro(): void {
    this.#intro.isHurried = true;
  }
  protected makeUpName(): void {
    this.InputNickname.text = this.model.getName();
  }
  protected selectSex(sex: number): void {
    this.#sex = sex;
    this.BtnBoy.selected = sex === Sex.male;
    this.BtnGril.selected = sex === Sex.female;
    const gray = ColorHelper.GetGrayScaleFilter();
    this.BoyFrame.filters = sex === Sex.male ? undefined : gray;
    this.GrilFrame.filters = sex === Sex.female ? undefined : gray;
  }

  protected confirm(): void {
    const nickname = this.InputNickname.text;
    const recommender = this.InputRecommendNumber.text;
    if (!nickname) return speaker.toast(text('create_namenotnull'));
    if (forbidden.test(nickname)) return speaker.toast(text('common_punctuation'));
    if (recommender === '0') {
      this.InputRecommendNumber.text = '';
      return speaker.toast(text('recommendnumber_nothingness'));
    }
    DataManager.playName = nickname;
    DataManager.recommendNumber = Number.parseInt(recommender) || 0;
    const server = ModuleManager.getModelByName('Login')?.channelData.serverId ?? '';
    const { recommendNumber } = DataManager;
    GlobalModel.instance.doCheckNickname(nickname, Number.parseInt(server), recommendNumber);
  }
  /** An impatient second tap is answered too. */
  protected onNameAccepted(): void {
    if (!this.SelectRoleView.visible) return;
    if (this.#isRenaming) this.#show('identity');
    else this.#tell(2);
  }
  askForAnotherName(): void {
    this.#isRenaming = true;
    this.#show('name');
  }

  // Identity

  #showIdentity(index: number): void {
    this.#role = index + 1;
    [this.SelectType1, this.SelectType2, this.SelectType3, this.SelectType4].forEach((label, at) => {
      label.color = at === index ? '#fff3d6' : '#3b2a18';
    });
    const hero = DataManager.getJsonItem('JsonHero', identities[index]!);
    if (!hero) return;
    this.Figure.skin = GameConfig.getHeroBreandImagePath(hero.model_id);
    fadeIn(this.Figure);
    this.Information.text = hero.info;
    const normal = DataManager.getJsonItem('JsonSkill', hero.normalskill_id);
    const rage = DataManager.getJsonItem('JsonSkill', hero.rageskill_id);
    this.SkillName1.text = normal?.name ?? '';
    this.SkillInfo1.text = normal?.info ?? '';
    this.SkillName2.text = rage?.name ?? '';
    this.SkillInfo2.text = rage?.info ?? '';
  }

  protected create(): void {
    DialogueOtherPopup.Show(OPENING);
    const choice = [this.InputNickname.text, this.#sex, this.#role];
    this.dispatchEvent(CreateCharacterConst.CREATE_CHARACTER_EVENT, choice);
  }
}
