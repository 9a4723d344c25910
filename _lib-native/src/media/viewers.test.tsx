import { act, fireEvent, renderAsync, screen, userEvent } from "@testing-library/react-native";
import { FlatList } from "react-native";
import { PaperProvider } from "react-native-paper";

import { phoneMedia } from "../../../test/phoneMedia";
import { until } from "../../../test/quickTime";
import { logIn } from "../../../test/world";
import type { Attachment } from "./attachment";
import { uploadVideoByBusiness } from "./attachmentUploads";
import { ImageFullScreen } from "./ImageFullScreen";
import { VideoRender } from "./VideoRender";

const draw = (element: React.ReactElement) => renderAsync(element, { wrapper: PaperProvider });
const press = (name: string) => userEvent.press(screen.getByRole("button", { name }));

test("the viewer saves the page that is open, and opens there again", async () => {
  await logIn();
  const names = ["a.jpg", "b.mp4", "c.jpg"];
  const stored = await Promise.all(names.map((name) => uploadVideoByBusiness(name, "x", "y")));
  const attachments = stored as Attachment[];
  await draw(<ImageFullScreen attachments={attachments} attachment={attachments[0]!} />);

  await press("ดูรูปภาพ");
  const list = screen.UNSAFE_getByType(FlatList);
  const { offset } = list.props.getItemLayout(null, 2);
  const nativeEvent = {
    contentOffset: { x: offset },
    contentSize: { width: 3 * offset },
    layoutMeasurement: { width: offset / 2 },
  };
  await act(async () => fireEvent.scroll(list, { nativeEvent }));
  await press("ดาวน์โหลด");
  await until(() => phoneMedia.saved.length === 1);
  await press("ปิด");
  await press("ดูรูปภาพ");
  await press("ดาวน์โหลด");
  await until(() => phoneMedia.saved.length === 2);
  expect(phoneMedia.saved).toEqual(["c.jpg", "c.jpg"]);
});

test.each([
  [undefined, "ปิดเสียง", "เปิดเสียง"],
  [false, "เปิดเสียง", "ปิดเสียง"],
])("a film whose start is %s offers first to %s", async (videoIsMuted, first, then) => {
  await draw(<VideoRender url="a.mp4" videoIsMuted={videoIsMuted} />);
  await press("เล่นวิดีโอ");
  await press(first);
  expect(screen.getByRole("button", { name: then })).toBeTruthy();
});
