import { shouldPolyfill as lacksLocale } from "@formatjs/intl-locale/should-polyfill.js";
import { shouldPolyfill as lacksPluralRules } from "@formatjs/intl-pluralrules/should-polyfill.js";

// Some phones' script engines know no locales or plural rules, which packages rely on.
if (lacksLocale()) require("@formatjs/intl-locale/polyfill-force.js");
if (["en", "th", "zh"].some((locale) => lacksPluralRules(locale))) {
  require("@formatjs/intl-pluralrules/polyfill-force.js");
  require("@formatjs/intl-pluralrules/locale-data/en.js");
  require("@formatjs/intl-pluralrules/locale-data/th.js");
  require("@formatjs/intl-pluralrules/locale-data/zh.js");
}
