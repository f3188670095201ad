/**
 * The way that is left on pages that came without encryption. A phone's keyboard stays away from a field that can only be
 * read, and a phone zooms in on smaller letters.
 */
const copySelected = (text: string): boolean => {
  const before = document.activeElement as HTMLElement | null;
  const field = Object.assign(document.createElement('textarea'), { value: text, readOnly: true });
  field.style.cssText = 'position: fixed; font-size: 16px';
  document.body.append(field);
  field.focus({ preventScroll: true });
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  before?.focus({ preventScroll: true });
  return isCopied;
};

/** False when the device doesn't take the text. Some only take it while a tap is being handled. */
export const copyText = async (text: string): Promise<boolean> => {
  try {
    if (!navigator.clipboard) return copySelected(text);
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};
