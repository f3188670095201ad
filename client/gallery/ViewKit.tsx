/*
 * Shows sample pages of the interface side by side, each in a frame of its own, with radio buttons
 * for the amount of motion. The choice reaches the pages only as the data-motion attribute of
 * their frames; none of them gets a prop.
 */
import { useState } from 'react';
import '../views/theme.css';
import { ButtonsPage } from './kit/ButtonsPage.tsx';
import { CornersPage } from './kit/CornersPage.tsx';
import { ListsPage } from './kit/ListsPage.tsx';
import { PicturesPage } from './kit/PicturesPage.tsx';
import { ScreenPage } from './kit/ScreenPage.tsx';
import { SignsPage } from './kit/SignsPage.tsx';
import { WaitingPage } from './kit/WaitingPage.tsx';
import styles from './ViewKit.module.css';

/**
 * The order here is the order on screen, and each key becomes part of an element id, such as
 * kit-buttons. Renaming a key therefore changes that id.
 */
const pages = {
  buttons: ButtonsPage,
  corners: CornersPage,
  pictures: PicturesPage,
  signs: SignsPage,
  lists: ListsPage,
  screen: ScreenPage,
  waiting: WaitingPage,
};

/** The pieces that every screen is built from, in their states, on screens of a phone's size. */
export const ViewKit = () => {
  const [motion, setMotion] = useState('full');
  return (
    <>
      {['full', 'calm', 'still'].map((choice) => (
        <label key={choice}>
          <input type="radio" checked={motion === choice} onChange={() => setMotion(choice)} />
          {choice}
        </label>
      ))}
      <div className={styles.phones}>
        {Object.entries(pages).map(([name, Page]) => (
          <div key={name} id={`kit-${name}`} className={styles.phone} data-motion={motion}>
            <Page />
          </div>
        ))}
      </div>
    </>
  );
};
