import { kit, paperText } from '#controls/kit';
import { caption, image, textInput, type Props, type Words } from '#engine/layout';
import type { TextInput } from '#engine/TextInput';

/** Room that the captions take, so that all fields begin below each other. */
const CAPTION = 136;

/** A field with its caption; the whole row moves when others come and go. */
const field = <const Row extends string, const Label extends string, const Name extends string>(
  [row, label, name]: readonly [Row, Label, Name],
  props: Props<TextInput> & { words: Words },
) => {
  const { words: text, y, ...input } = props;
  return image(
    row,
    { skin: kit('input'), width: 468, height: 52, centerX: 0, y },
    paperText(label, { text, left: 16, centerY: 0, color: '#7a5c34' }),
    textInput(name, { left: CAPTION, right: 12, top: 2, bottom: 2, maxLength: 20, ...input }),
  );
};

/** Account, password and, for a registration, the password once more; `AccountForm` places the first two. */
export const accountFields = (confirmationY: number) =>
  [
    field(['AccountImage', 'AccountLabel', 'AccountInput'], {
      words: caption('login_accountlabel'),
      prompt: caption('login_inputaccount'),
    }),
    field(['PasswordImage', 'PasswordLabel', 'PasswordInput'], {
      words: caption('login_passwordlabel'),
      prompt: caption('login_inputpassword'),
      password: true,
    }),
    field(['ConfirmPasswordImage', 'PasswordAgainLabel', 'ConfirmPasswordInput'], {
      words: caption('login_passwordagainlabel'),
      prompt: caption('login_inputpasswordagain'),
      password: true,
      y: confirmationY,
    }),
  ] as const;
