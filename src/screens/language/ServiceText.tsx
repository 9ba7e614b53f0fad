import { OpenUrlNative } from '../display/OpenUrlNative.ts';
import { Text, type TextProps } from '../kit/text.tsx';
import { CptVeskServiceLabel } from './CptVeskServiceLabel.ts';

interface ServiceTextProps extends TextProps {
  /** The field of the channel's remote mode that holds the line. */
  field?: string;
}

/**
 * A text with a line of the channel below it, such as where to reach the customer service. With `rich` that line may hold
 * links to web pages.
 */
export const ServiceText = ({ field = 'kf', ...text }: ServiceTextProps) => (
  <Text {...text}>
    <CptVeskServiceLabel key={field} />
    {text.rich && <OpenUrlNative />}
  </Text>
);
