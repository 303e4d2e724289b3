/*
 * Gives the shared sites model what is particular to altars: their messages, table, texts and
 * pictures, and a log of what happened to them. Answers that the server grants come in through the
 * handlers registered in initialize. The log is stored whole and then announced with 'changed', so
 * whoever shows it reads it from this model.
 */
import { SitesModel } from '#controls/sites/SitesModel';
import { granary } from '#data/addresses/granary';
import type { ViewArrayLogResponse } from '#data/messages/modules/granary';
import { altars, type RivalSite } from '#data/sites';
import { Slot } from '#data/Slot';
import { text } from '#helpers/text';

/** Altars. They burn for a while after a raid, and what happens to them is written down. */
export class GranaryModel extends SitesModel {
  readonly messages = altars;
  readonly table = 'JsonGranary';
  readonly prefix = 'granary';
  readonly slot = Slot.granary;
  readonly texts = {
    choose: 'granary_make',
    build: 'granary_make',
    nothing: 'granary_nonegranary',
    noBuilds: 'granary_nonemaketimes',
  } as const;
  log: ViewArrayLogResponse | undefined;

  override initialize(): void {
    super.initialize();
    this.onGranted(granary.getGranaryRecord, this.onLog);
    // The pid comes from the request, as the handler takes nothing but the values from the answer;
    // without a request it falls back to 0.
    this.onGranted(
      this.messages.raid,
      ({ values }, request) => this.endRaid({ pid: request?.pid ?? 0, values }),
      this.lookAround,
    );
  }

  override raid({ pid }: RivalSite): void {
    this.request(this.messages.raid, { pid });
  }

  override pictureOf(kind: number): string {
    return `images/Sites/altar_${kind}.png`;
  }

  override refusalOf(site: RivalSite): string | undefined {
    // The refusal of the base class comes first. Burning is looked at when that gives none, and a
    // burningTime of 0 refuses nothing.
    return super.refusalOf(site) ?? (site.burningTime ? text('granary_attacking') : undefined);
  }

  askForLog(): void {
    this.request(granary.getGranaryRecord);
  }
  protected onLog(log: ViewArrayLogResponse): void {
    this.log = log;
    this.dispatchEvent('changed');
  }
}
