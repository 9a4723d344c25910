import { useOwnPlace, VideoRender, VideoUploadComponent, type Attachment } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

/** Films for the friends' circle, and shows what the server keeps in place of a new post. */
export default function FriendsCircleVideo() {
  const [film, setFilm] = useState<Attachment>();
  const { leave } = useOwnPlace();
  if (!film) {
    return (
      <VideoUploadComponent
        platform="nabri"
        business="friendsCircle"
        recordCallback={setFilm}
        onBackPress={leave}
      />
    );
  }
  return (
    <View style={styles.page}>
      <VideoRender url={film.url} thumbnailUrl={film.urlSmall} blurHash={film.blurHash} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: "center", padding: 24 } });
