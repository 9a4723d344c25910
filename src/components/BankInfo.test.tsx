/*
 * Follows the bank logo through several redraws of one mounted component, because the logo that
 * stays is state and a fresh mount would lose it.
 */
import { renderAsync, screen } from "@testing-library/react-native";

import { BankInfo } from "./BankInfo";

const logo = () => screen.queryByTestId("bank-logo")?.props;

test("a logo stays until another one is found; sizes fall back to 50", async () => {
  const { rerenderAsync } = await renderAsync(<BankInfo bankLogo="SCB" />);
  expect(logo()).toBeUndefined();
  await rerenderAsync(<BankInfo bankLogo="scb" bankLogoWidth={0} />);
  expect(logo()).toMatchObject({ style: { width: 50, height: 50 } });
  const { source } = logo()!;
  // Every plain object inherits a "constructor", so this name would pass a careless lookup.
  await rerenderAsync(<BankInfo bankLogo="constructor" />);
  expect(logo()!.source).toEqual(source);
  await rerenderAsync(<BankInfo bankLogo="https://bank.example/logo.png" bankLogoWidth={60} />);
  expect(logo()).toMatchObject({ source: [{ uri: "https://bank.example/logo.png" }] });
});
