/** Some phones push the page up to show what is typed, and leave it there when the keyboard goes. */
export const comeBackAfterTyping = (): void =>
  document.addEventListener('focusout', () => window.scrollTo({ top: 0, behavior: 'instant' }));
