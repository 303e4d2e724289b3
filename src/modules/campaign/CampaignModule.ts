import { Controller } from '#framework/Controller';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { CampaignView } from './CampaignView';

/** Gathers the places to trade. */
export default moduleOf('Campaign', Model, CampaignView, Controller<Model, CampaignView>);
