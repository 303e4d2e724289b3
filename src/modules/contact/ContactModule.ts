import { Controller } from '#framework/Controller';
import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { ContactView } from './ContactView';

class ContactController extends Controller<Model, ContactView> {
  override initialize(): void {
    this.view.addEventListener('added', this.view, this.view.invalidNow);
  }
}

/** The hub of chat, mail and friends. */
export default class ContactModule extends Module<'Contact', Model, ContactView, ContactController> {
  constructor() {
    super('Contact');
  }

  override open(): void {
    ModuleManager.openByView(this.view!, LayerManager.modal, false, true, false, true);
  }

  protected override make() {
    return {
      model: new Model(),
      view: ContactView.create<ContactView>(),
      controller: new ContactController(),
    };
  }
}
