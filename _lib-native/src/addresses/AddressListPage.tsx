/*
 * Lists a member's addresses, with a button for a new one, both on the address book page and in
 * the checkout's window. It sends nothing itself: rows report presses through `onDelAddress` and
 * `onUpdateDefault`, so the parent decides whether to ask before deleting, and the form saves
 * through `onAddAddress`. The progress bar follows the shared count of running changes, whichever
 * component began them.
 */
import { StyleSheet, View } from "react-native";
import { Card, Icon, ProgressBar, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../components/Button";
import { message } from "../i18n/texts";
import { DefaultMark } from "./DefaultMark";
import { houseFirst } from "./placeText";
import { useAddressesChanging, type ReceiverAddress, type ReceiverFields } from "./receivers";
import { KeptOnPage } from "../user/useMemberState";
import type { NewAddress } from "./useAreaChoice";
import { useNewAddress } from "./useNewAddress";

type Id = ReceiverAddress["id"];

interface AddressListPageProps {
  list: ReceiverAddress[];
  onDelAddress: (id: Id) => void;
  onUpdateDefault: (id: Id, isDefault: boolean) => void;
  /** Resolves true once the address is saved. */
  onAddAddress: (fields: ReceiverFields) => Promise<boolean>;
  /**
   * Without it there is no button to go back, as on the address book page, which has no window to
   * close.
   */
  onCancel?: () => void;
}

/**
 * Created once for the module, so each drawing passes the same holder to `useNewAddress`. The
 * checkout card has a holder of its own for a first address, which keeps the two forms apart.
 */
const newAddress = new KeptOnPage<NewAddress | undefined>(undefined);

/** All addresses of a member, and the way to a new one. */
export function AddressListPage({ list, onAddAddress, onCancel, ...row }: AddressListPageProps) {
  // `add` answers the press on the button below, and `form` is drawn after the list.
  const [add, form] = useNewAddress(newAddress, onAddAddress);
  const changing = useAddressesChanging();

  return (
    <View style={styles.list}>
      <View style={styles.progress}>{changing && <ProgressBar indeterminate />}</View>
      {!list.length && <NoAddress />}
      {list.map((address) => (
        <AddressRow key={address.id} address={address} {...row} />
      ))}
      <Button mode="outlined" onPress={add}>
        + {message("Ra7aUH")}
      </Button>
      {onCancel && (
        <Button mode="outlined" onPress={onCancel}>
          {message("SmBcVU")}
        </Button>
      )}
      {form}
    </View>
  );
}

function NoAddress() {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.none}>
      <Icon source="map-marker-plus-outline" size={56} color={colors.primary} />
      <Text variant="bodyLarge" style={{ color: colors.onSurfaceVariant }}>
        {message("9BnM7D")}
      </Text>
    </View>
  );
}

type AddressRowProps = Pick<AddressListPageProps, "onDelAddress" | "onUpdateDefault"> & {
  address: ReceiverAddress;
};

/**
 * One address with its mark and its actions. The default address gets no delete button, so it
 * cannot be removed from here while it carries the mark.
 */
function AddressRow({ address, onDelAddress, onUpdateDefault }: AddressRowProps) {
  const { colors } = useTheme<MD3Theme>();
  // A record without the flag counts as not default and can be deleted.
  const { id, isDefault = false } = address;

  return (
    <Card mode="contained" style={[styles.card, { backgroundColor: colors.elevation.level1 }]}>
      <Card.Content style={styles.address}>
        <View style={styles.receiver}>
          <Text variant="titleMedium" style={styles.name}>
            {address.consignee}
          </Text>
          <Text style={{ color: colors.onSurfaceVariant }}>{address.phone}</Text>
        </View>
        <View style={styles.place}>
          {isDefault && (
            <Text
              variant="labelSmall"
              style={[
                styles.badge,
                { color: colors.onPrimaryContainer, backgroundColor: colors.primaryContainer },
              ]}
            >
              {message("ozxBe2")}
            </Text>
          )}
          <Text style={styles.where}>{houseFirst(address)}</Text>
        </View>
        <View style={styles.actions}>
          <DefaultMark
            checked={isDefault}
            label={message("kBylJE")}
            onPress={() => onUpdateDefault(id, !isDefault)}
          />
          {!isDefault && (
            <Button
              icon="delete-outline"
              textColor={colors.onSurfaceVariant}
              onPress={() => onDelAddress(id)}
            >
              {message("tGxdbR")}
            </Button>
          )}
        </View>
      </Card.Content>
    </Card>
  );
}

/**
 * The bar's row is drawn even when it is empty, and its sizes cancel out: height 4 less the two
 * margins of 8 makes -12, which the list's gap of 12 brings back to 0. Whoever changes `gap` has
 * to adjust the margins as well, or the first address shifts.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  // In the gap above the first address, so that nothing moves for it.
  progress: { height: 4, marginTop: -8, marginBottom: -8 },
  none: { alignItems: "center", gap: 12, paddingVertical: 48 },
  card: { borderRadius: 12 },
  address: { gap: 8, paddingBottom: 4 },
  receiver: { flexDirection: "row", alignItems: "center", gap: 12 },
  name: { flex: 1 },
  place: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4, overflow: "hidden" },
  where: { flex: 1 },
  actions: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
