import type { ResourceValue } from '#data/messages/common';
import { GashaponOneSuccessPopup } from './GashaponOneSuccessPopup';
import { GashaponTenSuccessPopup } from './GashaponTenSuccessPopup';

/** Shows what was drawn: one thing in great size, or several side by side. */
export function showDrawn(values: readonly ResourceValue[]): void {
  if (values.length === 1) GashaponOneSuccessPopup.Show(values[0]!);
  else if (values.length > 1) GashaponTenSuccessPopup.Show(values);
}
