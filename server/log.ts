/** Takes what whoever runs the server has to know. Never what players send, and never how they log in. */
export type Log = (line: string) => void;
