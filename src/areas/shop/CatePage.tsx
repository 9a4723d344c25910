/*
 * Shows the shop's departments as a menu on the left and the groups of the chosen one, with their
 * tiles, on the right. Mounting dispatches dispatchMenus once; its payload only decides which
 * department opens first, while what is drawn comes from the store's menu and category, joined by
 * id. Until a try has brought at least one department, the loading view stands in for the page and
 * offers the retry. Groups and tiles both lead to the ClassSub list of their own id.
 */
import { navigate, recordsOf, strings, useRetry } from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { connect, type ConnectedProps } from "react-redux";
import { SafeAreaView } from "react-native-safe-area-context";

import { ordersPictures } from "../../../assets/orders";
import { shopPictures } from "../../../assets/shop";
import { APP_NAME } from "../../constants";
import { classStyles, Loading, Navbar, scalePx2dp, useBarColors } from "../../components";
import { Image, Text, View as Box } from "../../components/mini-program";
import { dispatchMenus } from "../../store/actions/cate";
import type { LegacyState } from "../../store/legacyStore";
import type { ProductCategory } from "../../store/slices/cate";
import { PromotionIncentivePopup } from "../campaigns/promotion/PromotionIncentivePopup";

/**
 * The selector builds a new object each time, but react-redux compares its fields shallowly, so
 * the page renders again only when menu or category is another one. The action comes bound to the
 * store, which is why load can call it from the props and wait for the result.
 */
const bound = connect(({ cate: { menu, category } }: LegacyState) => ({ menu, category }), {
  dispatchMenus,
});

/** The tab that shows what the shop has, department by department. */
export const Cate = bound(function Cate(props: ConnectedProps<typeof bound>) {
  const { menu, category } = props;
  const { bar } = useBarColors();
  const _getStyle = useCateStyles();
  // -1 means that no department is open yet. load tests for a negative number, so ids have to be
  // zero or more.
  const [current, setCurrent] = useState(-1);
  const [loaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  /** Each choice of a department builds its pane anew, so that it starts at its top. */
  const [visit, setVisit] = useState(0);

  // A rejected request and an answer without departments end alike: first is undefined and failed
  // is set. The rejection is handled here, so callers may drop the promise.
  const load = async () => {
    const first = await props.dispatchMenus().then(
      ({ payload }) => recordsOf(payload)[0],
      () => undefined,
    );
    if (first) {
      // The try before may be answered later, when another department is open.
      setCurrent((now) => (now < 0 ? first.id : now));
      // Nothing sets this back to false, so a page once shown is not replaced by the loading view
      // again.
      setLoaded(true);
    } else {
      setFailed(true);
    }
  };

  // The tree is asked for once, however often the tab comes forward.
  const open = useEffectEvent(() => void load());
  useEffect(() => open(), []);

  // Data has to be undefined rather than false while nothing is loaded, as false would be a value
  // of its own.
  const onRetry = useRetry({
    data: loaded || undefined,
    isError: failed,
    refetch: () => {
      // Cleared before the new try, so that the former failure does not count while this one is
      // under way.
      setFailed(false);
      void load();
    },
  });

  const handleMenu = (id: number) => {
    setCurrent(id);
    // Counts presses, not departments: pressing the open department again also changes the key of
    // the right pane and brings it back to its top.
    setVisit(visit + 1);
  };

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (!loaded) return <Loading onRetry={onRetry} />;
  const groups = recordsOf(category.find(({ id }) => id === current)?.childs);
  return (
    <SafeAreaView edges={["top"]} style={[styles.page, { backgroundColor: bar }]}>
      <Navbar title={APP_NAME} title_icon={ordersPictures.cart_logo} />
      <View style={_getStyle("cate-page")}>
        <ScrollView style={_getStyle("cate-menu")} showsVerticalScrollIndicator={false}>
          {menu.map(({ id, name }) => {
            // False where the department is not the current one, which leaves just the base class
            // in effect; the modifier comes second in the list.
            const chosen = id === current && "cate-menu__item--current";
            const chosenText = id === current && "cate-menu__txt--current";
            return (
              <Box
                key={id}
                accessibilityRole="tab"
                accessibilityState={{ selected: id === current }}
                aria-selected={id === current}
                style={_getStyle(["cate-menu__item", chosen])}
                onClick={() => handleMenu(id)}
              >
                <Text style={_getStyle(["cate-menu__txt", chosenText])}>{name}</Text>
              </Box>
            );
          })}
        </ScrollView>
        <ScrollView key={visit} style={styles.page} showsVerticalScrollIndicator={false}>
          {groups.map((group) => (
            <Group key={group.id} group={group} />
          ))}
        </ScrollView>
      </View>
      <PromotionIncentivePopup fromPersonalCenter={false} />
    </SafeAreaView>
  );
});

export default Cate;

/**
 * Returns a handler instead of navigating, so that it can be called while rendering. Groups and
 * tiles share it, each with its own id.
 */
const openList = (productCategoryId: number) => () => navigate("ClassSub", { productCategoryId });

/**
 * Tiles stand three to a row, so places 2, 5, 8 and so on drop their right margin. This goes by
 * the position in the list, not by measured width, and has to change together with the tile sizes
 * in the styles.
 */
function Group({ group }: { group: ProductCategory }) {
  const _getStyle = useCateStyles();

  return (
    <View style={_getStyle("cate-group")}>
      {group.name !== "" && (
        <View style={_getStyle("cate-group__head")}>
          <Text numberOfLines={1} style={_getStyle("cate-group__name")}>
            {group.name}
          </Text>
          <Box
            accessibilityRole="link"
            style={_getStyle("cate-group__all")}
            onClick={openList(group.id)}
          >
            <Text style={_getStyle("cate-group__all-txt")}>{strings("cate_all")}</Text>
            <Image src={shopPictures.rightback} style={_getStyle("cate-group__all-img")} />
          </Box>
        </View>
      )}
      <View style={_getStyle("cate-group__tiles")}>
        {recordsOf(group.childs).map(({ id, name, categoryImg }, place) => (
          <Box
            key={id}
            accessibilityRole="link"
            style={_getStyle(["cate-tile", place % 3 === 2 && "cate-tile--last"])}
            onClick={openList(id)}
          >
            <Image src={categoryImg} mode="aspectFit" style={_getStyle("cate-tile__img")} />
            <Text numberOfLines={2} style={_getStyle("cate-tile__name")}>
              {name}
            </Text>
          </Box>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

/**
 * The widths add up: menu 100, group padding 16, tiles padding 10, three tiles 216 and two gaps 32
 * make 374 before scaling. A margin on the third tile too would make it 390 and could push that
 * tile onto the next line. The menu item keeps a transparent left border, so that its text does
 * not shift when the item is chosen and the border gets its colour.
 */
const useCateStyles = classStyles((colors) => ({
  "cate-page": { flex: 1, flexDirection: "row", backgroundColor: colors.elevation.level1 },
  "cate-menu": { width: scalePx2dp(100), flexGrow: 0, backgroundColor: colors.surface },
  "cate-menu__item": {
    minHeight: scalePx2dp(52),
    justifyContent: "center",
    paddingHorizontal: scalePx2dp(10),
    paddingVertical: scalePx2dp(8),
    borderLeftWidth: scalePx2dp(4),
    borderLeftColor: "transparent",
  },
  "cate-menu__item--current": { borderLeftColor: "#B78016", backgroundColor: "#F4F5F9" },
  "cate-menu__txt": { fontSize: scalePx2dp(13), color: colors.onSurfaceVariant },
  "cate-menu__txt--current": { fontWeight: "bold", color: "#B78016" },
  "cate-group": { padding: scalePx2dp(8), paddingBottom: 0 },
  "cate-group__head": {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: scalePx2dp(8),
  },
  "cate-group__name": { flexShrink: 1, fontSize: scalePx2dp(14), fontWeight: "bold" },
  "cate-group__all": { minHeight: 44, flexDirection: "row", alignItems: "center" },
  "cate-group__all-txt": { fontSize: scalePx2dp(12), color: colors.onSurfaceVariant },
  "cate-group__all-img": { width: scalePx2dp(14), height: scalePx2dp(14) },
  "cate-group__tiles": {
    flexDirection: "row",
    flexWrap: "wrap",
    paddingHorizontal: scalePx2dp(5),
    paddingVertical: scalePx2dp(10),
    rowGap: scalePx2dp(12),
    borderRadius: scalePx2dp(8),
    backgroundColor: colors.surface,
  },
  "cate-tile": { width: scalePx2dp(72), marginRight: scalePx2dp(16), alignItems: "center" },
  "cate-tile--last": { marginRight: 0 },
  "cate-tile__img": { width: scalePx2dp(72), height: scalePx2dp(72) },
  "cate-tile__name": { marginTop: scalePx2dp(4), fontSize: scalePx2dp(12), textAlign: "center" },
}));
