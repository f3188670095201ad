import styles from './VolumeSlider.module.css';

interface Props {
  label: string;
  /** From 0 to 1. */
  volume: number;
  onChange: (volume: number) => void;
}

export const VolumeSlider = ({ label, volume, onChange }: Props) => {
  const percent = Math.round(volume * 100);
  const text = percent === 0 ? 'Off' : `${percent}%`;
  return (
    <label className={styles.row}>
      <span className={styles.label}>{label}</span>
      <span className={styles.track} style={{ '--volume': volume }}>
        <input
          type="range"
          min={0}
          max={1}
          step={0.05}
          value={volume}
          aria-valuetext={text}
          className={volume > 0 ? styles.slider : styles.silent}
          onChange={(event) => onChange(Number(event.target.value))}
        />
        <output className={styles.value}>{text}</output>
      </span>
    </label>
  );
};
