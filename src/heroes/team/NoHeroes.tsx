import { Icon, QUIET, Text } from '../../screens/kit/index.ts';

/** Stands in place of a list of heroes that is empty, and says why. */
export const NoHeroes = ({ text }: { text: string }) => (
  <node name="empty">
    <Icon of="heroes" size={140} y={60} />
    <Text text={text} color={QUIET} wrap={560} y={-70} />
  </node>
);
