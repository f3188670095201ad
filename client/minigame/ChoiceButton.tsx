import { LabelButton } from '../views/LabelButton.tsx';

interface Props {
  label: string;
  onClick: () => void;
  /** A greyed button still takes taps, so that the smith can say why. */
  enabled?: boolean;
  /** CSS lengths. */
  width: string;
  height: string;
  fontSize: string;
}

/** Everything that players decide at the smith's table. */
export const ChoiceButton = ({ label, onClick, enabled = true, width, height, fontSize }: Props) => (
  <LabelButton
    colour={enabled ? 'var(--violet)' : 'var(--grey)'}
    label={label}
    onClick={onClick}
    width={width}
    height={height}
    radius="10px"
    textStyle={{ fontSize, mask: 'none' }}
  />
);
