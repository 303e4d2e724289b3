/** What the player owns one by one: gear and stacks by their own number, heroes by that of their value. */
interface OwnedRecord {
  pid?: number;
  heroValue?: { pid: number };
}

const pidOf = ({ pid, heroValue }: OwnedRecord): number | undefined => heroValue?.pid ?? pid;

/**
 * Copies what has arrived into a stored record and leaves the rest: a received message holds only the fields that were
 * sent. A message inside is merged the same way, since screens hold on to it.
 */
export function updateRecord<T extends object>(stored: T, received: Partial<T>): T {
  for (const [field, value] of Object.entries(received) as [keyof T, T[keyof T]][]) {
    if (value === undefined) continue;
    const inner = stored[field];
    if (isRecord(inner) && isRecord(value)) updateRecord(inner, value);
    else stored[field] = value;
  }
  return stored;
}

/** For pushes: writes the received records into the stored ones and adds those that are new. */
export function mergeRecords<T extends OwnedRecord>(list: T[], received: readonly T[]): void {
  refill(list, merged(list, received).values());
}

/** For pushed stacks of items: as `mergeRecords`; a stack that was used up leaves the list. */
export function mergeStacks<T extends { pid: number; num: number }>(list: T[], received: readonly T[]): void {
  mergeRecords(list, received);
  keepOnly(list, (stack) => stack.num > 0);
}

/** For full lists: drops what they lack and takes over their order. */
export function replaceRecords<T extends OwnedRecord>(list: T[], received: readonly T[]): void {
  const all = merged(list, received);
  refill(
    list,
    received.map((record) => all.get(pidOf(record))!),
  );
}

export function removeRecords(list: OwnedRecord[], pids: readonly number[]): void {
  keepOnly(list, (record) => !pids.includes(pidOf(record) ?? 0));
}

function merged<T extends OwnedRecord>(list: readonly T[], received: readonly T[]): Map<unknown, T> {
  const all = new Map(list.map((record) => [pidOf(record), record]));
  for (const record of received) {
    const stored = all.get(pidOf(record));
    if (stored) updateRecord(stored, record);
    else all.set(pidOf(record), record);
  }
  return all;
}

const keepOnly = <T>(list: T[], wanted: (record: T) => boolean): void => refill(list, list.filter(wanted));

/** The list stays the same one, since screens hold on to it too. */
function refill<T>(list: T[], records: Iterable<T>): void {
  list.splice(0, list.length, ...records);
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
