import { Avatar, useTheme } from "react-native-paper";

interface RosterPictureProps {
  size: number;
  avatar?: string;
  /** Stands in for a missing picture. */
  label: string;
}

/** The small picture on a card. */
export function RosterPicture({ size, avatar, label }: RosterPictureProps) {
  const { colors } = useTheme();
  if (!avatar) return <Avatar.Text size={size} label={label} />;
  return (
    <Avatar.Image
      size={size}
      source={{ uri: avatar }}
      style={{ backgroundColor: colors.background }}
    />
  );
}
