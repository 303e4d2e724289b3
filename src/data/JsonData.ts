/** A loaded table or language file on its way into the store. */
export class JsonData {
  /** The table's name. */
  name = '';
  path = '';
  /** The content of the file. */
  data: unknown = undefined;
}
