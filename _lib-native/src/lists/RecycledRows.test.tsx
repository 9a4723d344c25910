/*
 * Checks that a long list draws few rows, and that rows sharing an id all appear.
 */
import { renderAsync, screen } from "@testing-library/react-native";
import { Text } from "react-native";

import { RecycledRows } from "./RecycledRows";

test("of thousands of rows those in view are drawn, twins and newcomers among them", async () => {
  // Halving the place makes pairs: places 0 and 1 both get id 0, places 2 and 3 get id 1.
  const rows = Array.from({ length: 2000 }, (_, place) => ({
    id: place >> 1,
    name: `row ${place}`,
  }));
  const list = (shown: typeof rows) => (
    <RecycledRows rows={shown} renderRow={({ name }) => <Text>{name}</Text>} />
  );
  const { rerenderAsync } = await renderAsync(list(rows));
  expect(await screen.findByText("row 0")).toBeTruthy();
  expect(screen.getByText("row 1")).toBeTruthy();
  expect(screen.getAllByText(/^row/).length).toBeLessThan(40);

  // The newcomer is a third row with id 0.
  await rerenderAsync(list([{ id: 0, name: "row new" }, ...rows]));
  expect(screen.getByText("row new")).toBeTruthy();
  expect(screen.getByText("row 0")).toBeTruthy();
});
