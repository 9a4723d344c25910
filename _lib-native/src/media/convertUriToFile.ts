import { filePart, memoryPart, type UploadPart } from "../platform/localFiles";
import { getFileName, getMimeType } from "./fileTypes";

interface FileLabel {
  name: string;
  type: string;
}

function fromDataUri(uri: string, given?: FileLabel): UploadPart {
  const comma = uri.indexOf(",");
  const type = /:([^;]*)/.exec(uri.slice(0, comma))?.[1] ?? "";
  const content = Uint8Array.from(atob(uri.slice(comma + 1)), (letter) => letter.charCodeAt(0));
  return memoryPart(content, given?.name ?? type.replace("/", "."), given?.type ?? type);
}

/**
 * A local file as a part of a multipart form. Where a server wants the file under another name or
 * type than its own, the caller gives them.
 */
export function convertUriToFile(uri: string, given?: FileLabel): UploadPart {
  if (uri.startsWith("data")) return fromDataUri(uri, given);
  const name = getFileName(uri);
  return filePart(uri, given?.name ?? name, given?.type ?? getMimeType(name));
}
