/*
 * Redraws the whole boss view when a full state has arrived, and its numbers alone when some of
 * them have changed; refresh asks for the full state.
 */
import { Controller } from '#framework/Controller';
import type { MapBossModel } from './MapBossModel';
import type { MapBossView } from './MapBossView';

export class MapBossController extends Controller<MapBossModel, MapBossView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('arrived', view, view.invalidNow);
    model.addEventListener('changed', view, view.drawNumbers);
  }

  override refresh(): void {
    this.model.doGetBossInfo();
  }
}
