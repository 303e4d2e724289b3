/*
 * Holds the last training state received and asks for it again or for one level more. Both replies
 * replace the whole state before their event goes out, so listeners read the new values; a refusal
 * leaves the state as it was.
 */
import { fitness } from '#data/addresses/fitness';
import type { FitnessResponse } from '#data/messages/modules/fitness';
import { Model } from '#framework/Model';

interface Events {
  changed: [];
  trained: [];
  refused: [];
}

/** Martial training raises all heroes level by level. */
export class FitnessModel extends Model<Events> {
  fitnessData: FitnessResponse | undefined;

  override initialize(): void {
    this.onGranted(fitness.fitness, (state) => {
      this.fitnessData = state;
      this.dispatchEvent('changed');
    });
    this.onGranted(
      fitness.fitnessUpgrade,
      (state) => {
        this.fitnessData = state;
        this.dispatchEvent('trained');
      },
      () => this.dispatchEvent('refused'),
    );
  }

  doFitness(): void {
    this.request(fitness.fitness);
  }
  doFitnessUpgrade(): void {
    this.request(fitness.fitnessUpgrade);
  }
}
