export const LONGEST_NAME = 15;

/** Letters, digits and a few signs, with at least one letter or digit among them. */
const NAME = /^[a-zA-Z0-9?!<>._^~:+=-]*[a-zA-Z0-9][a-zA-Z0-9?!<>._^~:+=-]*$/;

export const isCharacterName = (name: string): boolean => name.length <= LONGEST_NAME && NAME.test(name);

export const LONGEST_LABEL = 6;

/** Names of equipment sets follow the same rule. */
export const isLabel = (label: string): boolean => label.length <= LONGEST_LABEL && NAME.test(label);
