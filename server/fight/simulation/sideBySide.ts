import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';

const ask = <Question, Answer>(child: ChildProcess, question: Question): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const end = (code: number | null) => reject(new Error(`A simulation ended with code ${code}`));
    child.once('exit', end);
    child.once('message', (answer) => {
      child.off('exit', end);
      resolve(answer as Answer);
    });
    child.send(question as object);
  });

/** Has a module answer many questions, on all processors at once. It gets each as a message, and sends its answer back. */
export const answersOf = async <Question, Answer>(module: URL, questions: readonly Question[]): Promise<Answer[]> => {
  const answers: Answer[] = [];
  const open = [...questions.entries()];
  const work = async () => {
    const child = fork(fileURLToPath(module));
    for (let next = open.shift(); next; next = open.shift()) answers[next[0]] = await ask(child, next[1]);
    child.kill();
  };
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), questions.length) }, work));
  return answers;
};
