/** Five to eleven digits; some write them in groups. */
const qqNumber = /^\s*[\d.]{5,11}\s*$/;
const mobileNumber = /^1[3458]\d{9}$/;

function isMailAddress(text: string): boolean {
  if (/^[.@]|[.@]$|@\./.test(text)) return false;
  return text.includes('@') && text.includes('.');
}

/** Whether somebody can be reached by it: a QQ number, a mail address or a mobile number. */
export const isContact = (text: string): boolean =>
  qqNumber.test(text) || isMailAddress(text) || mobileNumber.test(text);
