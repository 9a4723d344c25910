/*
 * Drives useSlip with uploads that stay pending until the test answers them, and checks which
 * picked files are deleted from the phone. openPage renders the hook and returns the tools: pick
 * queues one picture and chooses it, arrivals answers uploads, gone reports deletions. The
 * deletion list and the logged-in member live outside the page, so the steps within a test depend
 * on their order.
 */
import { act, renderHook } from "@testing-library/react-native";
import { startTokenGeneration } from "lib-native";

import { phoneMedia } from "../../../test/phoneMedia";
import { recordComes } from "../../../test/recordComes";
import { useSlip } from "./useSlip";

const slip = (name: string) => ({
  uri: `file:///cache/ImagePicker/${name}.jpg`,
  width: 9,
  height: 9,
});
const meet = (id?: string) => act(async () => recordComes(id));

function openPage() {
  // One resolver for each upload, in the order of the picks. Called without an address, it still
  // replies with code 0, and the hook then keeps the picture before.
  const arrivals: ((url?: string) => Promise<void>)[] = [];
  const page = renderHook(() =>
    useSlip({
      upload: () =>
        new Promise((resolve) =>
          arrivals.push((url) =>
            act(async () => resolve({ code: 0, message: "", payload: { url } })),
          ),
        ),
    }),
  );
  const pick = (name: string) => {
    phoneMedia.picked = [slip(name)];
    return act(async () => page.result.current.chooseImages());
  };
  // Emptying the list while reading it means that each call tells only of deletions since the last
  // one.
  const gone = () => phoneMedia.deleted.splice(0).map((uri) => /(\w+)\.jpg$/.exec(uri)?.[1]);
  return { page, arrivals, pick, gone };
}

test("a slip stays on the phone only while a page shows or sends it", async () => {
  const { page, arrivals, pick, gone } = openPage();
  await pick("first");
  await arrivals[0]!("https://cdn/first.jpg");
  await pick("lost");
  await arrivals[1]!(undefined);
  expect(page.result.current).toMatchObject({
    picture: slip("first").uri,
    address: "https://cdn/first.jpg",
  });
  expect(gone()).toEqual(["lost"]);

  await pick("second");
  await arrivals[2]!("https://cdn/second.jpg");
  expect(gone()).toEqual(["first"]);

  await pick("late");
  page.unmount();
  expect(gone()).toEqual(["second"]);
  // The page is gone, but its file was still being sent; only the reply lets it go.
  await arrivals[3]!("https://cdn/late.jpg");
  expect(new Set(gone())).toEqual(new Set(["late"]));
});

test("a slip waits for its member to log in anew, and goes when another one does", async () => {
  await meet("1");
  const { page, arrivals, pick, gone } = openPage();
  await pick("own");
  await arrivals[0]!("https://cdn/own.jpg");
  await meet();
  expect(page.result.current.address).toBe("https://cdn/own.jpg");
  // They have logged in, but who they are is still to come.
  startTokenGeneration();
  await act(async () => page.rerender({}));
  expect(page.result.current).toMatchObject({ picture: undefined, address: "" });
  await meet("1");
  expect(page.result.current.address).toBe("https://cdn/own.jpg");
  expect(gone()).toEqual([]);
  startTokenGeneration();
  await meet("2");
  expect(page.result.current).toMatchObject({ picture: undefined, address: "" });
  expect(gone()).toEqual(["own"]);
});
