import type { Button } from '#engine/Button';
import { button, type Definition, type Group, type Props, type Words } from '#engine/layout';
import { type Common, kit, colors } from './looks';

/** What tells text buttons apart; for a button whose meaning changes with its data. */
export const buttonLooks = {
  main: { skin: kit('btn_main'), labelColor: '#fff3d6' },
  plain: { skin: kit('btn_plain'), labelColor: colors.paper.text },
  claim: { skin: kit('btn_jade'), labelColor: '#f4fff2' },
  ink: { skin: kit('btn_ink'), labelColor: colors.ink.text },
  done: { skin: kit('btn_done'), labelColor: colors.paper.bad },
  /** Looks used up, but a tap tells why. */
  waiting: { skin: kit('btn_plain_disabled'), labelColor: '#5c5648' },
} as const;

const textButton =
  (look: keyof typeof buttonLooks) =>
  <const Name extends string, const C extends readonly (Definition | Group)[] = []>(
    name: Name,
    caption: Words,
    props: Props<Button> = {},
    ...children: C
  ) =>
    button(
      name,
      {
        ...buttonLooks[look],
        label: caption,
        labelDisabledColor: '#5c5648',
        width: 180,
        height: 60,
        anchorX: 0.5,
        anchorY: 0.5,
        ...props,
      },
      ...children,
    );

/** The one main action of a screen. */
export const mainButton = textButton('main');
export const plainButton = textButton('plain');
/** Takes what the player has earned. */
export const claimButton = textButton('claim');
export const inkButton = textButton('ink');

/** A button that is a picture of the kit. */
export const pictureButton = <const Name extends string>(
  name: Name,
  skin: Common,
  props: Props<Button> = {},
) => button(name, { skin: kit(skin), anchorX: 0.5, anchorY: 0.5, ...props });

/** Closes the window or dialog that it stands in; sits on the frame's upper right corner. */
export const closeButton = (props: Props<Button> = {}) =>
  pictureButton('BtnClose', 'btn_close', { right: -6, top: 8, ...props });

/** Closes a page that stands inside a window, which has a close button of its own. */
export const backButton = (props: Props<Button> = {}) =>
  pictureButton('BtnClose', 'btn_next', { width: 48, height: 48, scaleX: -1, ...props });
