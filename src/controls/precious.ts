import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { CustomAlert } from './CustomAlert';

/** From this quality on nobody wants to lose something by a hasty tap. */
const PRECIOUS = 6;

/**
 * Uses heroes or gear up as material. What is precious is named first, and the player can still keep it; so is what is better
 * than the thing of quality `raised` that it goes into.
 */
export function useUp(
  things: readonly { name: string; quality: number }[],
  use: () => void,
  raised = Infinity,
): void {
  const names = things
    .filter(({ quality }) => quality >= PRECIOUS || quality > raised)
    .map(({ name }) => name);
  if (!names.length) return use();
  const counted = [...new Set(names)].map((name) => {
    const count = names.filter((other) => other === name).length;
    return count > 1 ? `${name}x${count}` : name;
  });
  CustomAlert.Show({
    text: text('develop_precious', counted.join('、')),
    cancel: DataManager.GetLanguage('common_cancelabel'),
    done: (confirmed) => confirmed && use(),
  });
}
