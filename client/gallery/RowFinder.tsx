/*
 * Searches the rows of the content while the user types and shows each hit as an article. The text
 * goes to findRows, the hits are cut to a maximum, and each one collects its own pictures and the
 * rows that name it while it renders. The search text is the only state; everything else is worked
 * out from it again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { pictureNames, pictureUrl } from '../pictures/pictures.ts';
import { widths } from './folders.ts';
import styles from './gallery.module.css';
import { findRows, rowsThatName, type ToldRow } from './rows.ts';

/** Short words find many rows; nobody reads more than these. */
const MOST_ROWS = 20;

/**
 * A number must end where the name goes on, or row 1 would also get the pictures of rows 10 to 19.
 * For monsters/1, "monsters/1.png" passes, while "monsters/12.png" leaves "2.png", which begins
 * with a digit and is dropped.
 */
const picturesOf = ({ folder, number }: ToldRow): string[] =>
  pictureNames().filter(
    (name) => name.startsWith(`${folder}/${number}`) && !/^\d/.test(name.slice(`${folder}/${number}`.length)),
  );

/**
 * The folder is looked up only for pictures that were found, so a row without pictures never gets
 * to the assertion on it. The image key joins name and width because the same picture appears once
 * per width.
 */
const FoundRow = observer(({ row }: { row: ToldRow }) => (
  <article className={styles.row}>
    <h2>
      {row.name} <small>{`${row.title} ${row.number}`}</small>
    </h2>
    {picturesOf(row).map((name) =>
      (widths[row.folder!] ?? [110]).map((width) => (
        <img key={name + width} src={pictureUrl(name)} width={width} alt="" />
      )),
    )}
    <dl>
      {row.fields.map(([field, text]) => (
        <div key={field}>
          <dt>{field}</dt>
          <dd>{text}</dd>
        </div>
      ))}
      <div>
        <dt>named by</dt>
        <dd>
          {rowsThatName(row)
            .map(({ name, title }) => `${name} (${title})`)
            .join(', ') || 'nobody'}
        </dd>
      </div>
    </dl>
  </article>
));

/** One row of the content with its pictures, all that is told of it, and who else names it. */
export const RowFinder = () => {
  // All hits are kept until rendering, as the last line needs their full count: 27 hits give 20
  // articles and "and 7 more".
  const [wanted, setWanted] = useState('');
  const found = findRows(wanted);
  return (
    <>
      <input
        type="search"
        aria-label="Find a row"
        placeholder="Warm Mud, or monster 12"
        value={wanted}
        onChange={(event) => setWanted(event.target.value)}
      />
      {found.slice(0, MOST_ROWS).map((row) => (
        <FoundRow key={`${row.title} ${row.number}`} row={row} />
      ))}
      {found.length > MOST_ROWS && <p>{`and ${found.length - MOST_ROWS} more`}</p>}
    </>
  );
};
