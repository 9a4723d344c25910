import { Avatar, useTheme, type MD3Theme } from "react-native-paper";

import { getFirstCompleteChar } from "../messenger/body/firstCompleteChar";

interface RosterPictureProps {
  size: number;
  avatar?: string;
  name: string;
}

/** The picture of a person or a group, or the first letter of the name. */
export function RosterPicture({ size, avatar, name }: RosterPictureProps) {
  const { colors } = useTheme<MD3Theme>();
  if (!avatar) return <Avatar.Text size={size} label={getFirstCompleteChar(name)} />;
  return (
    <Avatar.Image
      size={size}
      source={{ uri: avatar }}
      style={{ backgroundColor: colors.surfaceVariant }}
    />
  );
}
