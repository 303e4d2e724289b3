/*
 * Registers the contact hub with a plain Model and a controller that has the view brought up to
 * date whenever it is added.
 */
import { Controller } from '#framework/Controller';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { ContactView } from './ContactView';

class ContactController extends Controller<Model, ContactView> {
  override initialize(): void {
    // The view is passed as the caller too, so that its method runs with the right `this`.
    this.view.addEventListener('added', this.view, this.view.invalidNow);
  }
}

/** The hub of chat, mail and friends. */
export default moduleOf('Contact', Model, ContactView, ContactController, {
  open: (view) => ModuleManager.openByView(view, LayerManager.modal, false, true, false, true),
});
