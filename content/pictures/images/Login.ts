import { entryWith } from '../kit/symbols';

/** The round entries of the login screen. */
export default {
  notice: entryWith('scroll-unfurled'),
  account: entryWith('person'),
  feedback: entryWith('quill-ink'),
};
