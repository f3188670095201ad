/*
 * Lists pictures in collapsible folders, each headed by its name and the number of its pictures.
 * The outer component sorts the names into folders on each render and hands every folder the same
 * silhouettes flag, so one checkbox restyles all of them. A folder draws each picture once per
 * width that belongs to the folder, side by side.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { pictureNames, pictureUrl } from '../pictures/pictures.ts';
import { type PictureFolder, sortIntoFolders } from './folders.ts';
import styles from './gallery.module.css';

const Folder = observer(({ folder, silhouettes }: { folder: PictureFolder; silhouettes: boolean }) => {
  // Follows the toggle event of the details element, which opens and closes by itself. The images
  // are mounted only while it is open, so closed folders cause no image requests.
  const [open, setOpen] = useState(false);
  return (
    <details onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary>
        {folder.name} ({folder.pictures.length})
      </summary>
      {open && (
        <div className={silhouettes ? styles.silhouettes : styles.pictures}>
          {folder.pictures.map(({ name, label }) => (
            <figure key={name}>
              {folder.widths.map((width) => (
                <img key={width} src={pictureUrl(name)} width={width} alt="" />
              ))}
              <figcaption>{label}</figcaption>
            </figure>
          ))}
        </div>
      )}
    </details>
  );
});

/** Every picture by folder, at the sizes in which players see it. */
export const PictureFolders = observer(() => {
  const [silhouettes, setSilhouettes] = useState(false);
  return (
    <>
      <label>
        <input type="checkbox" checked={silhouettes} onChange={(event) => setSilhouettes(event.target.checked)} />
        as silhouettes
      </label>
      {sortIntoFolders(pictureNames()).map((folder) => (
        <Folder key={folder.name} folder={folder} silhouettes={silhouettes} />
      ))}
    </>
  );
});
