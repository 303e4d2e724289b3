import { ink, mix, qualityColors } from '../look';
import { largeEnvelope, padlock, pedestal, symbol } from '../kit/signs';
import { circle } from '../kit/trigrams';

/** What the shared controls need beside the kit. */
export default {
  diban: pedestal(),
  lock: padlock(),
  sex_1: symbol('male', 24, '#7db8ea'),
  sex_2: symbol('female', 24, '#f0a0b4'),
  trigrams: circle(),
  envelope: largeEnvelope(),
  envelope_gold: largeEnvelope('url(#goldFill)', '#f4d48a'),
  envelope_purple: largeEnvelope(mix(qualityColors[4], ink.dark, 0.4), qualityColors[4]),
};
