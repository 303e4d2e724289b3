import { type Book, books, lessonOf } from '../books';
import { amount, provisions } from '../items';

interface Lesson extends Book {
  /** What a breakthrough takes. */
  fly_cons: string;
  /** What the first step takes; the others take as many times as much as there are steps below them. */
  cons: string;
}

export default Object.fromEntries(
  Object.entries(books).map(([id, book]): [string, Lesson] => [
    id,
    {
      ...book,
      fly_cons: amount('item', Number(id), 2),
      cons: amount('resource', provisions, lessonOf(book.quality)),
    },
  ]),
);
