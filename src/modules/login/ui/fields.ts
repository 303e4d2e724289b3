import { kit, paperText } from '#controls/kit';
import { image, textInput, type Props } from '#engine/layout';
import type { TextInput } from '#engine/TextInput';

/** Room that the captions take, so that all fields begin below each other. */
const CAPTION = 136;

/** A field with its caption; the whole row moves when others come and go. */
const field = <const Row extends string, const Caption extends string, const Name extends string>(
  [row, caption, name]: readonly [Row, Caption, Name],
  props: Props<TextInput> & { caption: string },
) => {
  const { caption: text, y, ...input } = props;
  return image(
    row,
    { skin: kit('input'), width: 468, height: 52, centerX: 0, y },
    paperText(caption, { text, left: 16, centerY: 0, color: '#7a5c34' }),
    textInput(name, { left: CAPTION, right: 12, top: 2, bottom: 2, maxLength: 20, ...input }),
  );
};

/** Account, password and, for a registration, the password once more; `AccountForm` places the first two. */
export const accountFields = (confirmationY: number) =>
  [
    field(['AccountImage', 'AccountLabel', 'AccountInput'], {
      caption: '账号：',
      prompt: '请输入账号',
    }),
    field(['PasswordImage', 'PasswordLabel', 'PasswordInput'], {
      caption: '密码：',
      prompt: '请输入密码',
      password: true,
    }),
    field(['ConfirmPasswordImage', 'PasswordAgainLabel', 'ConfirmPasswordInput'], {
      caption: '确认密码：',
      prompt: '请再次输入密码',
      password: true,
      y: confirmationY,
    }),
  ] as const;
