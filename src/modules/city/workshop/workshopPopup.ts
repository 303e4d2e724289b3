/*
 * Builds the popup class for one workshop; the given craft supplies node names, texts, game data
 * and server requests. Data comes in by model events: those of the master run commitData, those of
 * the room run showRoom, and both end in #showWork, which passes the state on to the room picture.
 * The open tab, the chosen recipe and the stepper's count are shared by the drawing and the acting
 * methods, and #turnTo resets them together. The visibility of the production and completion
 * frames also serves as state: showRoom, collect and #showWork read it back.
 */
import { Countdown } from '#controls/Countdown';
import { CostLine } from '#controls/cost';
import { CountStepper } from '#controls/CountStepper';
import { goTo } from '#controls/goTo';
import { colors, qualityColor } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { useUp } from '#controls/precious';
import { keepAsking, popup } from '#controls/Popup';
import { pulse } from '#controls/pulse';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { follow } from '#controls/sources/ways';
import { Practice } from '#data/buildings';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { jobPrice, MOST_MADE, practicePrice, practices } from '#data/workshops';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import type { Tab } from '#engine/Tab';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { itemOf } from '#helpers/items';
import { numbered, partOf } from '#helpers/parts';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { cityModel } from '../CityModel';
import { CityCompleteTipsPopup } from '../upgrades/CityCompleteTipsPopup';
import { type Craft, firstRecipe, masterAt, recipeOf, type Station } from './crafts';
import { heights, MOST_STATIONS, STATION_ROW, steps, workshopLayout } from './layout';
import { gearIn, unusedOf } from './materials';

const SILVER = '9,99901';
/**
 * The index of the second tab; every other index is treated as the practice tab.
 */
const MAKE = 1;

const drawGold = (line: Label, price: number): void =>
  showGoldPrice(line, `${text('common_goldlabel')}：${price}`, price);

/**
 * A workshop of the city. On its first tab the master practises; on the second one things are made at anvils or seal
 * moulds. `choose` lets the player choose what to make.
 */
export function workshopPopup(
  craft: Craft,
  choose: <Caller extends { hide: () => void }>(
    caller: Caller,
    handler: (this: Caller, recipe: number) => void,
  ) => unknown,
) {
  return class WorkshopPopup extends popup(viewOf(workshopLayout(craft)), { life: 'kept' }) {
    static Show = (data?: unknown) => this.open(data);

    /**
     * finishPractice reads the seconds of this countdown again, so the price it offers fits the
     * time that is left at the click.
     */
    #practice = new Countdown(this, (seconds) => this.#drawPractice(seconds), craft.askMaster);
    #job = new Countdown(this, (seconds) => this.#drawJob(seconds), craft.askRoom);
    /** How long the present practice and the present job take in all. */
    #practiceLength = 1;
    /**
     * Starts at 1 and not 0 because #drawJob divides by it.
     */
    #jobLength = 1;
    /**
     * The lines are matched to a recipe by place: the first entry of make_cost goes to Material1,
     * the second to Material2 and so on.
     */
    #costs = [1, 2, 3, 4].map(
      (place) =>
        new CostLine(partOf(this, `Material${place}`) as Label, partOf(this, `MaterialNum${place}`) as Label),
    );
    /**
     * A changed count alters the costs and the duration, so the whole recipe is drawn again.
     */
    #count = new CountStepper(this, steps, () => this.#drawRecipe());
    /** What is being made, or what the player has chosen to make; 0 for nothing. */
    #recipe = 0;
    #tab = 0;
    /** The master's level as the player has seen it. */
    #level = 0;

    override initUI(): void {
      this.Min.label = text('city_reset');
      this.Probability.text = `${text('city_successrate')}：`;
      this.ExperienceAdd1.text = this.#gain(Practice.some);
      this.ExperienceAdd2.text = this.#gain(Practice.many);
    }

    /**
     * Wires the controls first and the model last, because the controls need no model while
     * everything after the check below does.
     */
    override initEvent(): void {
      this.TabBar.selectHandler = (tab) => this.onSelectTabbar(tab);
      // The success rate depends on the station, so another station tab means drawing the recipe
      // again.
      this.#stationTabs.selectHandler = () => this.#drawRecipe();
      this.ConsumeTen.addEventListener('click', this, this.practise, [Practice.some]);
      this.ConsumeHundred.addEventListener('click', this, this.practise, [Practice.many]);
      this.Complete.addEventListener('click', this, this.finishPractice);
      // The craft names its own select button, and a node that is not found is skipped.
      for (const name of [craft.nodes.select, 'Reselect'])
        partOf(this, name)?.addEventListener('click', this, () => choose(this, this.onSelectHandler));
      this.BeginMake.addEventListener('click', this, this.begin);
      this.Quick.addEventListener('click', this, this.finishJob);
      for (const node of [this.Receive, this.Room.Product])
        node.addEventListener('click', this, this.collect);
      this.GoToShop.addEventListener('click', this, this.goToShop);
      for (const { node, row } of craft.ways)
        partOf(this, node)?.addEventListener('click', this, this.goForMaterials, [row]);

      const model = cityModel();
      if (!model) return;
      // Two sets of events keep the halves apart: news of the master does not redraw the stations,
      // and news of the room does not redraw the master.
      for (const event of craft.events.master) this.hear(model, event, this.commitData);
      for (const event of craft.events.room) this.hear(model, event, this.showRoom);
      this.addEventListener('added', this, this.start);
      keepAsking(this, () => this.ask());
    }

    /**
     * Runs whenever the popup is added, so it opens on the practice tab with nothing chosen,
     * whatever was shown before.
     */
    protected start(): void {
      this.TabBar.show(0);
      this.#turnTo(0);
    }

    get #stationTabs(): Tab {
      return partOf(this, craft.nodes.stations) as Tab;
    }

    /**
     * #turnTo draws what the model already holds; asking afterwards brings the fresh state, which
     * arrives through the events.
     */
    protected onSelectTabbar(tab: number): void {
      this.#turnTo(tab);
      this.ask();
    }

    /**
     * The tab and the recipe are set first because the drawing below reads both. The heights and
     * visibilities set here are needed even though showRoom sets some of them again: showRoom
     * returns early while there is no room data.
     */
    #turnTo(tab: number): void {
      this.#tab = tab;
      this.#recipe = 0;
      this.Box.height = heights[tab === MAKE ? 1 : 0];
      this.StrengthenFrame.visible = tab !== MAKE;
      this.MakeFrame.visible = tab === MAKE;
      this.LevelNameOther.visible = tab === MAKE;
      this.#stationTabs.show(0);
      this.#count.start(MOST_MADE);
      this.commitData();
      this.showRoom();
    }

    /** The master has learnt so much that he bears another title. */
    #celebrate(level: number, title: string): void {
      // A seen level of 0 means nothing has been drawn yet, so the first draw only stores the
      // level. With 0 seen and a master at 3 nothing is announced; when 4 arrives later, 4 > 3 > 0
      // and the promotion is shown.
      if (this.#level > 0 && level > this.#level) {
        LabelAlert.Show(text('city_promoted', title));
        sound.playSound(GameConfig.getSoundPath('levelup'));
      }
      this.#level = level;
    }

    /** Asks for what the open tab shows. */
    protected ask(): void {
      if (this.#tab === MAKE) craft.askRoom();
      else craft.askMaster();
    }

    // The master

    override commitData(): void {
      // Until both the master and the row of his level are known, the labels stay as they are.
      const master = craft.master();
      const row = master && masterAt(craft, master.level);
      if (!master || !row) return;
      // Undefined when the table has no row for a higher level; the labels for the next level are
      // then emptied.
      const next = masterAt(craft, master.level + 1);
      for (const label of [this.LevelName, this.LevelNameOther])
        label.text = StringHelper.unicodeDecode(row.name);
      this.#celebrate(master.level, this.LevelName.text);
      this.LevelName.color = qualityColor(row.quality, 'paper');
      this.LevelNameOther.color = qualityColor(row.quality, 'ink');
      this.NextLevelLabel.text = next ? `${text('city_nextlevel')}：` : '';
      this.NextLevelName.text = next ? StringHelper.unicodeDecode(next.name) : '';
      this.NextLevelName.color = qualityColor(next?.quality ?? 1, 'paper');
      // A maxExp of 0 marks the highest level. The bar is then set to full, which also avoids
      // dividing by zero, and no more practice is offered.
      const isHighest = master.maxExp === 0;
      this.Exp.text = isHighest
        ? text('city_fulllevel')
        : `${text(craft.texts.exp)}：${master.exp}/${master.maxExp}`;
      this.ExpBar.value = master.maxExp ? master.exp / master.maxExp : 1;

      const isBusy = master.remainTime > 0;
      this.ConsumeFrame.visible = !isBusy && !isHighest;
      this.CompleteFrame.visible = isBusy;
      // The type is part of the node names, as in `Silver${type}`, so the values of Practice must
      // match the names in the layout. The colour only warns; practise does the real check.
      for (const type of [Practice.some, Practice.many]) {
        const { runs } = practices[type]!;
        const price = this.#price(type);
        this[`Silver${type}`].text = `${text('common_silverlabel')}：${price}`;
        this[`Silver${type}`].color =
          colors.paper[Number(DataManager.userValue.silver) < price ? 'bad' : 'good'];
        this[`Length${type}`].text = text('city_takes', StringHelper.formatTime1(row.cd * runs));
      }
      // An idle master may have a makeType without an entry in practices; runs is then 0 and the
      // gain stays blank.
      const { runs = 0 } = practices[master.makeType] ?? {};
      this.ExperienceAdd3.text = runs ? this.#gain(master.makeType) : '';
      // Kept at 1 or more because #drawPractice divides by it. With a cd of 60 and 10 runs it is
      // 600; with 0 runs it is 1.
      this.#practiceLength = Math.max(row.cd * runs, 1);
      if (isBusy) this.#practice.start(secondsLeft(master.record, master.remainTime));
      else this.#practice.stop();
      this.#showWork();
    }

    #gain = (makeType: number): string => `+${practices[makeType]!.exp}${text(craft.texts.exp)}`;

    /**
     * The third field of add_cons is the silver for one run. An add_cons of '9,1,500' with 10 runs
     * costs 5000; without a row for the level the price is 0.
     */
    #price(makeType: number): number {
      const row = masterAt(craft, craft.master()?.level ?? 0);
      return Number(row?.add_cons.split(',')[2] ?? 0) * practices[makeType]!.runs;
    }

    /**
     * The bar shows the share of time that is left, so it shrinks: 150 seconds of 600 give 0.25.
     */
    #drawPractice(seconds: number): void {
      this.Time.text = StringHelper.formatTime1(seconds);
      this.ProgressBarValue.value = seconds / this.#practiceLength;
      drawGold(this.Gold1, practicePrice(seconds));
    }

    /** A master who has just learnt something may ask for more than before. */
    protected practise(makeType: number): void {
      // While an answer about the master is pending, his level and thus the price may be out of
      // date, so the click is ignored.
      if (!craft.master() || craft.isAskingMaster()) return;
      if (UseItemAlert.CheckShow(SILVER, this.#price(makeType))) craft.practise(makeType);
    }

    protected finishPractice(): void {
      if (craft.master())
        CityCompleteTipsPopup.Show(craft.finish.practice, practicePrice(this.#practice.seconds));
    }

    // The stations

    get #stations(): Station[] {
      // toSorted makes a copy, so the model's own list keeps its order. Sorting by id ties each
      // station to a fixed tab: #drawStations and #chosenStation both rely on the index.
      return craft.room()?.stations.toSorted((one, other) => one.id - other.id) ?? [];
    }
    /** The only one that is shown, whatever the others do. */
    get #busy(): Station | undefined {
      // A drawItemId other than 0 marks a station in use, whether its job still runs or waits to
      // be collected. With several in use, the one with the lowest id wins.
      return this.#stations.find(({ drawItemId }) => drawItemId !== 0);
    }

    protected showRoom(): void {
      if (!craft.room()) return;
      const stations = this.#stations;
      const busy = this.#busy;
      const hasStation = stations.length > 0;
      // Comes before #showBench because it may move the selected tab, which decides the station
      // whose rate is drawn.
      this.#drawStations(stations);
      for (const node of [this.#stationTabs, this.Line, this.Bench]) node.visible = hasStation;
      this.LevelNameOther.visible = hasStation && this.#tab === MAKE;
      this.GoToShop.visible = !hasStation;
      this.NotUse.text = hasStation ? '' : text(craft.texts.noStation);

      // What was finished elsewhere leaves the bench free; what the player is about to make stays on it.
      if (busy) this.#recipe = busy.itemId;
      else if (this.MakeCompleteFrame.visible || this.ProductionFrame.visible) this.#recipe = 0;
      // A station in use with no time left is done. With remainTime 30 the progress is shown, with
      // 0 the button to collect.
      const isRunning = busy !== undefined && busy.remainTime > 0;
      const isDone = busy !== undefined && !isRunning;
      // These two flags may change only after the check above, which reads their old values to
      // learn whether a job was on the bench until now.
      this.ProductionFrame.visible = isRunning;
      this.MakeCompleteFrame.visible = isDone;
      for (const node of [this.SelectNumFrame, this.Reselect, this.Materials]) node.visible = !busy;
      this.#showBench();

      // Nobody tells how many are made, so the longest time that was left has to do.
      this.#jobLength = isRunning ? Math.max(this.#jobLength, busy.remainTime) : 1;
      // #jobLength has to be set by now, since #drawJob divides by it.
      if (isRunning) this.#job.start(secondsLeft(busy.record, busy.remainTime));
      else this.#job.stop();
      pulse(this.Receive, isDone);
      this.#showWork();
    }

    #drawStations(stations: readonly Station[]): void {
      // Tabs beyond the number of stations are hidden, and a tab keeps its label when no item name
      // is found.
      numbered<Node, 'Tripod'>(this, 'Tripod', 1, MOST_STATIONS).forEach((item, index) => {
        const station = stations[index];
        item.visible = station !== undefined;
        const name = station && itemOf({ bid: ResourceType.DirectBid, id: station.id })?.name;
        if (name) Object.assign(item, { label: name });
      });
      // The selected tab may have no station behind it after the list has changed; the first tab
      // is then taken.
      if (this.#stationTabs.selectedIndex >= stations.length) this.#stationTabs.show(0);
      // More than half of MOST_STATIONS need a second row, and everything below moves down by
      // STATION_ROW. If the most were 8, four stations would move nothing and five would.
      const moved = stations.length > MOST_STATIONS / 2 ? STATION_ROW : 0;
      this.Line.top = 50 + moved;
      this.Bench.top = 62 + moved;
      // The box grows for the second row only on the tab for making; the practice tab has no
      // stations to fit in.
      this.Box.height = heights[this.#tab === MAKE ? 1 : 0] + (this.#tab === MAKE ? moved : 0);
      this.MakeFrame.height = 488 + moved;
    }

    /**
     * Exactly one of the two frames is visible: the invitation to choose while #recipe is 0,
     * otherwise the recipe with its costs.
     */
    #showBench(): void {
      const chooseFrame = partOf(this, craft.nodes.choose)!;
      chooseFrame.visible = this.#recipe === 0;
      this.ConfigureFrame.visible = this.#recipe !== 0;
      this.#drawRecipe();
    }

    /** Tells whether there is enough of everything. */
    #drawRecipe(): boolean {
      // Without a recipe the old texts stay, and the result is false.
      const row = recipeOf(craft, this.#recipe);
      if (!row) return false;
      const name = partOf(this, craft.nodes.product) as Label;
      name.text = StringHelper.unicodeDecode(row.name);
      name.color = qualityColor(row.quality, 'paper');
      const station = this.#chosenStation;
      // make_rate lists pairs of station id and percentage. From '3,80|4,95' station 4 takes the
      // entry '4,95' and shows 95%.
      const rate = row.make_rate.split('|').find((entry) => Number(entry.split(',')[0]) === station?.id);
      if (rate) this.ProbabilityNum.text = `${rate.split(',')[1]}%`;
      this.Length.text = text('city_takes', StringHelper.formatTime1(row.cd * this.#count.count));
      const entries = row.make_cost.split('|');
      // The lines are all drawn by map before every looks at the results. Calling draw inside
      // every would stop at the first material that is lacking and leave the later lines stale.
      return this.#costs
        .map((cost, index) => cost.draw(this.#costOf(entries[index]), unusedOf))
        .every(Boolean);
    }

    /**
     * Multiplies the amount by the chosen count: '1,205,3' with a count of 4 becomes '1,205,12'. A
     * missing entry is read as kind 0 and gives undefined.
     */
    #costOf(entry: string | undefined): string | undefined {
      const [kind, id, count] = (entry ?? '').split(',').map(Number);
      return kind ? `${kind},${id},${count! * this.#count.count}` : undefined;
    }

    /**
     * A negative index, when no tab is selected, counts as the first tab. The result is undefined
     * if there are no stations.
     */
    get #chosenStation(): Station | undefined {
      return this.#stations[Math.max(this.#stationTabs.selectedIndex, 0)];
    }

    /**
     * Handed to choose as the callback for the player's pick. The count goes back to 1 before the
     * bench is drawn, so that the costs shown are those of a single piece.
     */
    onSelectHandler(recipe: number): void {
      this.#recipe = recipe;
      this.#count.count = 1;
      this.#showBench();
      this.#showWork();
    }

    protected begin(): void {
      const row = recipeOf(craft, this.#recipe);
      const station = this.#chosenStation;
      if (!row || !station) return;
      // Read before useUp, so the callback orders this number even if the stepper has changed by
      // the time it runs.
      const { count } = this.#count;
      if (this.#drawRecipe())
        useUp(gearIn(row.make_cost), () => craft.make(station.id, row.id, row.make_id, count));
      else LabelAlert.Show(text('city_notmaterial'));
    }

    /**
     * #jobLength is the longest remaining time seen for the job. Opened with 300 seconds left, the
     * bar starts full; at 200 it stands at two thirds.
     */
    #drawJob(seconds: number): void {
      this.MakeProgressValue.text = StringHelper.formatTime1(seconds);
      this.MakeProgress.value = seconds / this.#jobLength;
      drawGold(this.QuickPrice, jobPrice(seconds));
    }

    protected finishJob(): void {
      const busy = this.#busy;
      if (busy) CityCompleteTipsPopup.Show(craft.finish.job, jobPrice(this.#job.seconds), busy.id);
    }

    /**
     * The product in the room can be clicked while the job is still running or nothing is made, so
     * the frame's visibility decides whether there is anything to collect.
     */
    protected collect(): void {
      if (this.MakeCompleteFrame.visible && this.#busy) craft.collect(this.#busy.id);
    }

    /** Lets the room above the tabs show it. */
    #showWork(): void {
      const isMaking = this.#tab === MAKE;
      // On the practice tab there is no product, and the room then shows the practice piece
      // instead.
      const hasProduct = isMaking && recipeOf(craft, this.#recipe) !== undefined;
      this.Room.showWork({
        isRunning: isMaking ? hasProduct && this.ProductionFrame.visible : this.CompleteFrame.visible,
        product: hasProduct ? new ResourceValue({ bid: craft.product, id: this.#recipe, num: 1 }) : undefined,
        isDone: isMaking && this.MakeCompleteFrame.visible,
      });
    }

    /**
     * Leads to the first material that falls short for the chosen count: 3 for each piece and a
     * count of 4 need 12, so 10 unused ones are too few. If nothing is lacking the first material
     * is taken, and without a chosen recipe the first recipe of the craft stands in.
     */
    protected goForMaterials(row: number): void {
      const cost = (recipeOf(craft, this.#recipe) ?? firstRecipe(craft))?.make_cost;
      const materials = ResourceHelper.itemStrToValue(cost) ?? [];
      const lacking = materials.find((value) => unusedOf(value) < value.num * this.#count.count);
      follow(row, lacking ?? materials[0]);
    }

    protected goToShop(): void {
      this.hide();
      // The rates of a recipe begin with that of the simplest station.
      const id = Number.parseInt(firstRecipe(craft)?.make_rate ?? '');
      // parseInt stops at the first comma, so '3,80|4,95' gives the id 3.
      goTo('Shop', 0, { bid: ResourceType.DirectBid, id });
    }
  };
}
