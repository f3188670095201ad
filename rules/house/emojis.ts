/** What visitors can say about a house, by their numbers among the words of the quick chat: 👋 👀 👌 💯 ✨ 🔥 */
export const emojis: readonly number[] = [74, 75, 78, 58, 102, 103];
