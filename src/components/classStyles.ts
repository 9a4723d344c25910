import type { ImageStyle, TextStyle } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

/** Class names: a text of them, a list, or a map from name to whether it applies. */
export type ClassValue =
  | string
  | number
  | boolean
  | null
  | undefined
  | readonly ClassValue[]
  | { readonly [name: string]: unknown };

export type StyleEntry = TextStyle & ImageStyle;
type StyleTable = Record<string, StyleEntry>;

export function _getClassName(value: ClassValue): string {
  if (typeof value === "string") return value.trim();
  if (typeof value !== "object" || value === null) return "";
  const names = Array.isArray(value)
    ? value.map(_getClassName)
    : Object.entries(value).map(([name, applies]) => (applies ? name.trim() : ""));
  return names.filter(Boolean).join(" ");
}

/**
 * A table from class names to styles. The hook gives the look-up `_getStyle`, in which a later class
 * wins over an earlier one and an unknown class adds nothing. Each colour scheme has its table built
 * once.
 */
export function classStyles(build: (colors: MD3Theme["colors"]) => StyleTable) {
  const tables = new WeakMap<object, StyleTable>();

  function tableFor(colors: MD3Theme["colors"]): StyleTable {
    const known = tables.get(colors);
    if (known) return known;
    const table = build(colors);
    tables.set(colors, table);
    return table;
  }

  return function useClassStyles() {
    const table = tableFor(useTheme<MD3Theme>().colors);
    return (value: ClassValue): StyleEntry[] =>
      _getClassName(value)
        .split(/\s+/)
        .map((name) => (Object.hasOwn(table, name) ? table[name]! : {}));
  };
}

/** A class and its modifiers, in the order in which they win over each other. */
export const getCls = (base: string, modifiers: Record<string, unknown>): ClassValue =>
  [
    base,
    ...Object.entries(modifiers).map(([name, applies]) => applies && `${base}--${name}`),
  ] as ClassValue;
