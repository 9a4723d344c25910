import { reservedDomainWord } from "../../../config/servers";
import { convertUriToFile } from "../../../media/convertUriToFile";
import { forgetFile } from "../../../media/forgetFile";
import { formOf } from "../../../media/fileUploads";
import { UploadFileTypeImage } from "../../../media/fileTypes";
import { getNabriId } from "../../../messenger/connection/mqttData";
import { writeJpeg } from "../../../platform/imageManipulator";
import { defaultQueryClient } from "../../../query/queryClient";
import { httpPost, upload } from "../../../request/httpClient";
import { memberInfoKey } from "../../../user/memberInfo";

const SIZE = 320;

/** Nobody may pass for the house. */
export const isReserved = (nickname: string, domainWord = reservedDomainWord): boolean =>
  [domainWord, "lumora", "credit"].some(
    (word) => word && nickname.toLowerCase().includes(word.toLowerCase()),
  );

/** Shrinks a square picture, stores it and tells its address. */
export async function uploadPicture(picture: string): Promise<string | undefined> {
  const uri = await writeJpeg(picture, 0.7, { width: SIZE, height: SIZE });
  const extension = /\.(\w+)$/.exec(uri)?.[1] ?? "jpg";
  const file = convertUriToFile(uri, {
    name: `photo.${extension}`,
    type: `image/${extension}`,
  });
  const form = formOf({ file, fileType: UploadFileTypeImage });
  const sent = upload<{ url?: string } | undefined>("/api/file/upload", form);
  return (await sent.finally(() => forgetFile(uri)))?.payload?.url;
}

/** Tells the shop's side of the app, too, who the member is now. */
export async function updateUserInfo(nick: string, avatar: string): Promise<void> {
  try {
    await httpPost("/api/v2/admin/member/update", { id: getNabriId(), nick, avatar });
  } catch {
    // The client has told the person.
  } finally {
    void defaultQueryClient.invalidateQueries({ queryKey: [memberInfoKey] });
  }
}
