import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect, useEffectEvent, useRef, useState, type ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Portal } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";
import { useBackButton } from "../navigation/useBackButton";
import { enterView } from "../platform/layerFocus";
import { doubleTap } from "../press/useSeen";
import { useCover, useIsUncovered, useLayer } from "./openLayers";
import { TapShield } from "./TapShield";
import { riseTime } from "./useRise";

interface LayerProps {
  /** False while it goes, or while another screen is in front. */
  open: boolean;
  /** For the back button. Without it, what lies in the layer sees to that. */
  onClose?: () => void;
  /** It covers a part of the page alone, and the rest stays in use. */
  beside?: boolean;
  /** What it asks. Another question in the same place has to be read first, too. */
  question?: unknown;
  children: ReactNode;
}

/**
 * Whatever opens over a page lies in one of these. The page beneath can neither be read nor reached
 * meanwhile, and what has just opened takes no tap: the second half of a double tap must answer nothing.
 */
export function Layer(props: LayerProps) {
  // A portal is drawn beside the screens, where nobody knows which one it belongs to.
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  return (
    <Portal>
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <OpenLayer {...props} />
        </NavigationRouteContext>
      </NavigationContext>
    </Portal>
  );
}

function OpenLayer({ open, onClose, beside = false, question, children }: LayerProps) {
  const view = useRef<View>(null);
  const place = useLayer(open && !beside);
  const isInFront = place === "in front" || (open && beside);
  const important = useCover(view, place === "covered");
  const isChanging = useIsChanging(open, question);
  const isUncovered = useIsUncovered(place === "covered");
  const close = useEffectEvent(() => onClose?.());
  useBackButton(() => onClose?.(), open && !!onClose);

  useEffect(() => {
    if (isInFront) return enterView(view.current, () => close());
  }, [isInFront, question]);

  return (
    <View
      ref={view}
      role={open ? "dialog" : undefined}
      aria-modal={open && !beside}
      tabIndex={-1}
      aria-hidden={!open}
      importantForAccessibility={open ? important : "no-hide-descendants"}
      // Phones tell what appears here, but not each figure that changes later.
      accessibilityLiveRegion={open && isChanging ? "polite" : "none"}
      collapsable={false}
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      {children}
      {(isChanging || isUncovered) && <TapShield />}
    </View>
  );
}

/** True while something has just opened, asks another question, or goes. */
function useIsChanging(open: boolean, question: unknown): boolean {
  const [settled, setSettled] = useState<{ open: boolean; question?: unknown }>({ open: false });
  useEffect(() => {
    const timer = setTimeout(() => setSettled({ open, question }), open ? doubleTap : riseTime);
    return () => clearTimeout(timer);
  }, [open, question]);
  return settled.open !== open || (open && settled.question !== question);
}

interface GroundProps {
  color?: string;
  testID?: string;
  /** Missing where only the buttons of the layer close it. */
  onPress?: () => void;
}

/** What lies between a page and what has opened over it; a tap on it closes that. */
export function Ground({ color, testID, onPress }: GroundProps) {
  const style = [StyleSheet.absoluteFill, { backgroundColor: color }];
  if (!onPress) return <View testID={testID} style={style} />;
  return (
    <Pressable
      // Not one more button of that name: most layers have a cross or an answer that says so.
      accessibilityLabel={ownText("close")}
      // The Escape key does the same.
      tabIndex={-1}
      testID={testID}
      style={style}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  // Browsers frame what has the focus, and here that is the whole window.
  layer: { outlineStyle: "solid", outlineWidth: 0 },
});
