/*
 * Asks the server for guilds by name and, where none is found, for recommended ones instead. The
 * view has two states: back() sets up the input form, and searcInfo() replaces it with the result.
 * #wanted ties each answer to the search it belongs to, so both requests pass their name on to
 * searcInfo(), which drops an answer once the player has gone back or searched for something else.
 */
import { heading, inputField, mainButton, paperText, plainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { showRows } from '#controls/lists';
import { union } from '#data/addresses/union';
import type { FamilyApplyValue } from '#data/messages/modules/union';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { letApply, lowestFirst } from './applying';
import { UnionListRender } from './UnionListRender';
import type { UnionModel } from './UnionModel';

/**
 * Limits the input field and is checked once more in search().
 */
const LONGEST = 7;
/** Where the guilds begin, alone and below the words that none was found. */
const TOP = { found: 0, recommended: 96 } as const;

/** Finds guilds by their name. */
export class UnionSearchView extends viewOf(
  dialog(
    'UnionSearchView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    box(
      'ScrImg',
      { left: 0, right: 0, top: 120, height: 240 },
      inputField('ScrInput', {
        centerX: 0,
        top: 0,
        width: 420,
        prompt: '请输入要查找的内容',
        maxLength: LONGEST,
      }),
      softText('TsName', { text: caption('union_kssstsxx'), centerX: 0, top: 66 }),
      mainButton('YesScrBtn', '查找', { centerX: 0, top: 120, width: 220 }),
    ),
    paperText('NoText', { text: '抱歉，您查找的公会不存在，试试别的关键字吧', centerX: 0, top: 12 }),
    softText('NoReStr', { text: caption('union_zbdcgh'), fontSize: 24, centerX: 0, centerY: 0 }),
    box(
      'SeaImg',
      { left: 0, right: 0, top: 0, bottom: 72 },
      heading('UnionTj', { text: caption('union_tjgh'), left: 6, top: -36 }),
      list('SeaList', {
        left: 2,
        right: 2,
        top: 0,
        bottom: 0,
        itemRender: UnionListRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
    plainButton('NoScr', '返回搜索', { centerX: 0, bottom: 0, width: 200 }),
  ),
) {
  declare model: UnionModel;
  /** What the player waits for; an answer to something else comes too late. */
  #wanted = '';

  /**
   * The layout sets no visibility, so back() has to run once to leave only the form in sight.
   */
  override initEvent(): void {
    letApply(this, this.SeaList);
    this.YesScrBtn.addEventListener('click', this, this.search);
    this.NoScr.addEventListener('click', this, this.back);
    this.back();
  }

  /**
   * A name that fails a check gets a message and no request, and the form stays as it is.
   */
  protected search(): void {
    const name = this.ScrInput.text;
    if (name.length < 1 || name.length > LONGEST) return void LabelAlert.Show(text('union_ghmzedlone'));
    if (!StringHelper.isCompareStr(name)) return void LabelAlert.Show(text('union_znywzwsz'));
    // Set before the request goes out, as searcInfo() compares every answer with it.
    this.#wanted = name;
    this.model.askServer(union.unionSearcInfohReq, { name }, ({ values }) => {
      if (values.length) this.searcInfo(name, values);
      else
        this.model.askServer(union.unionRecommandInfohReq, {}, (reply) =>
          this.searcInfo(name, reply.values, false),
        );
    });
  }

  /** Shows the guilds of that name, or those that can be joined instead. */
  protected searcInfo(name: string, guilds: readonly FamilyApplyValue[], isFound = true): void {
    if (name !== this.#wanted) return;
    this.ScrImg.visible = false;
    this.NoScr.visible = true;
    this.SeaImg.visible = guilds.length > 0;
    // Recommended guilds start at 96, which puts their heading at 96 - 36 = 60, below NoText at
    // 12.
    this.SeaImg.top = isFound ? TOP.found : TOP.recommended;
    this.NoText.visible = this.UnionTj.visible = !isFound;
    // search() calls a result found only if it has guilds, so this text comes up only when the
    // recommendations are empty too.
    this.NoReStr.visible = guilds.length === 0;
    showRows(this.SeaList, lowestFirst(guilds));
  }

  protected back(): void {
    this.#wanted = '';
    this.ScrImg.visible = true;
    // UnionTj needs no reset here, as it lies inside SeaImg and disappears with it.
    this.NoScr.visible = this.SeaImg.visible = this.NoText.visible = this.NoReStr.visible = false;
    this.SeaList.array = [];
  }
}
