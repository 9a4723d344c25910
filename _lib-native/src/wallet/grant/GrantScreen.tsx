/*
 * Lets a member fill a red packet and send it into the chat whose id is in the route. The form,
 * the balance and the limits live in useGrantForm; rows and sheets report to it and show what it
 * keeps. On sending, the newest form is checked by faultOf, then the chat, and only then does
 * useWrite carry the packet out, renew the balances and leave the page. A visit can send one
 * packet, which is why the button stays closed once sending has begun.
 */
import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { currentRoster } from "../../chat/currentRoster";
import { Button } from "../../components/Button";
import { FormScroll } from "../../components/FormScroll";
import { NotFoundScreen } from "../../components/NotFoundScreen";
import { useActionMenu } from "../../dialogs/useActionMenu";
import { AuthWrapper } from "../../guards/AuthWrapper";
import { message, strings } from "../../i18n/texts";
import type { Roster } from "../../messenger/database/rows";
import { useGroupMembers } from "../../messenger/groups/groupMembers";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { sendMessageStatus } from "../../messenger/requests/sendMessageStatus";
import { useRosterItem } from "../../messenger/rosters/rosterQueries";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useWrite } from "../../press/useWrite";
import { addToast } from "../../toast/toast";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import { usePacketListsButton } from "../packet-lists/usePacketListsButton";
import { grantedPackets } from "../redPacketRequests";
import { refreshCoins } from "../refreshCoins";
import { AmountRow, ChoiceRow, MessageRow, ReceiverName } from "./GrantRows";
import { Cover } from "./Cover";
import { Exclusive } from "./Exclusive";
import { faultOf, type GrantForm } from "./grantForm";
import { sendRedPacket } from "./sendPacket";
import { useGrantForm } from "./useGrantForm";

/**
 * Each kind with the key of its text, in the order of the menu. PERSONAL is missing on purpose of
 * the layout below: a form of that kind finds no entry here and so gets no row for changing it.
 */
const types = [
  ["RANDOM", "tQXwJI"],
  ["NORMAL", "VS7W+7"],
  ["EXCLUSIVE", "Qh4AVR"],
] as const;

export function GrantScreen() {
  // A route opened without parameters has none at all, hence the empty object. The id is checked
  // here, so the form below can rely on having one.
  const { id } = (useRoute().params ?? {}) as { id?: string };
  return (
    <AuthWrapper>
      <DatabaseWrapper>{id ? <GrantWalletScreen id={id} /> : <NotFoundScreen />}</DatabaseWrapper>
    </AuthWrapper>
  );
}

export default GrantScreen;

/** Fills a red packet with coins and sends it into a chat. */
function GrantWalletScreen({ id }: { id: string }) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const { leave } = useOwnPlace();
  const openMenu = useActionMenu();
  const { data: roster, isSuccess } = useRosterItem(id);
  // This is also false as long as the chat has not been read, so the members are asked for only
  // when it is known to be a group.
  const isGroup = roster?.type === "G";
  const members = useGroupMembers(roster?.rosterId, isGroup).data;
  const grant = useGrantForm(roster, isGroup ? members : undefined);
  // The amounts can't be typed until the balance is settled, because what is typed is cut down to
  // that balance.
  const { form, balance, expiring, memberCount, isBalanceSettled: isOpen } = grant;
  // One state for both sheets, so they can't be open at the same time; undefined means that
  // neither is.
  const [sheet, setSheet] = useState<"cover" | "members">();
  // One packet for each visit, whatever becomes of it.
  const [isSpent, setSpent] = useState(false);
  const { walletType } = form;

  const putAside = () => {
    Keyboard.dismiss();
    setSheet(undefined);
  };
  // Returns the handler for a row. The keyboard goes first, as it would otherwise share the screen
  // with the sheet.
  const open = (next: typeof sheet) => () => {
    Keyboard.dismiss();
    setSheet(next);
  };
  usePacketListsButton(putAside);
  useLeaveWithMember();

  // An open sheet is put away before the menu comes. Choosing the kind that is already set keeps
  // the entries, another one begins an empty form.
  const openTypes = () => {
    putAside();
    openMenu(
      types.map(([type, title]) => ({ title: message(title), run: () => grant.choose(type) })),
    );
  };

  const { walletTotal, walletCount, receiver } = form;
  // The first argument names the packet by chat, kind, total, count and receiver. A packet of 500
  // coins in 3 parts for chat 12 gives "red packet 12 RANDOM 500 3 undefined", as it has no
  // receiver; another amount gives another name.
  const [grantPacket, isSending] = useWrite(
    `red packet ${id} ${walletType} ${walletTotal} ${walletCount} ${receiver?.rosterId}`,
    (filled: GrantForm, chat: Roster) => ({
      // Sends the form and chat that were handed over at the press and not those of the latest
      // render, so what was checked is what goes out.
      send: () => sendRedPacket(filled, chat),
      // Both are renewed together: the coins shown elsewhere and the balance that limits this
      // form.
      changes: () => Promise.all([refreshCoins(), grant.readBalance()]),
      records: grantedPackets,
      spent: () => undefined,
      done: () => strings("order_result_title"),
      next: leave,
    }),
  );

  const send = () => {
    // Form and bounds are asked for at the moment of the press and come from one call, so they fit
    // each other even if this render is older.
    const { form: filled, bounds } = grant.now();
    // Yields the key of a text, or undefined if the packet can be sent. A fault ends the press
    // before the packet is spent, so the member can correct the form and press again.
    const fault = faultOf(filled, bounds);
    if (fault) return addToast(message(fault));
    if (isSpent || isSending) return;
    // A friendship may have ended since the chat was opened, and nobody would see the packet.
    const chat = currentRoster(roster ?? undefined);
    // This also comes before the packet is spent: if the chat can't take a message now, the form
    // stays usable.
    if (!chat || !sendMessageStatus(chat)) return;
    // Set before the sending begins and never taken back here, so even after a failure the page
    // has to be opened anew for another packet.
    setSpent(true);
    void grantPacket(filled, chat);
  };

  // Binds one field of the form to a row: its value, whether it is open, and the handler that
  // types into it. The allowed names are taken from typeInto, so the two can't drift apart.
  const amount = (field: Parameters<typeof grant.typeInto>[0]) => ({
    value: form[field],
    isOpen,
    onType: grant.typeInto(field),
  });

  // Waits for a finished read, since a missing chat can't be told from one that is still being
  // read by the data alone.
  if (isSuccess && !roster) return <NotFoundScreen />;
  // The row for a random total types into randomTotal but shows walletTotal, and the value has to
  // follow the spread to win over it. If 30000 is typed and then 2 packets are asked for, the row
  // shows 20000, while the typed 30000 is kept for a larger count.
  return (
    <>
      <FormScroll
        style={{ backgroundColor: colors.elevation.level1 }}
        contentContainerStyle={[styles.page, { paddingBottom: 16 + bottom }]}
      >
        {expiring > 0 && (
          <Text variant="bodySmall" style={[styles.expiring, { color: colors.error }]}>
            {message("qGS356")} {expiring}
          </Text>
        )}
        <View style={styles.balance}>
          <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
            {message("hL8HaS")}
          </Text>
          <Text variant="headlineSmall">{balance}</Text>
        </View>

        {types.map(
          ([type, title]) =>
            type === walletType && (
              <ChoiceRow
                key={type}
                label={message(title)}
                icon="chevron-down"
                onPress={openTypes}
              />
            ),
        )}
        {(walletType === "RANDOM" || walletType === "NORMAL") && (
          <View>
            <AmountRow
              withPacket
              label={message("8gas01")}
              placeholder={message("8KQ2Fz")}
              maxLength={3}
              onFocus={() => setSheet(undefined)}
              {...amount("walletCount")}
            />
            <Text variant="bodySmall" style={[styles.hint, { color: colors.onSurfaceVariant }]}>
              {message("ngbHVu")} {memberCount} {message("981M2U")}
            </Text>
          </View>
        )}
        {walletType === "RANDOM" && (
          <AmountRow
            label={message("SYIVun")}
            maxLength={8}
            {...amount("randomTotal")}
            value={walletTotal}
          />
        )}
        {(walletType === "NORMAL" || walletType === "PERSONAL") && (
          <AmountRow label={message("L2VsK5")} maxLength={5} {...amount("singleAmount")} />
        )}
        {walletType === "EXCLUSIVE" && (
          <>
            <ChoiceRow label={message("NEuUoO")} icon="chevron-right" onPress={open("members")}>
              {form.receiver && <ReceiverName receiver={form.receiver} members={members} />}
            </ChoiceRow>
            <AmountRow label={message("BuBHel")} maxLength={5} {...amount("exclusiveAmount")} />
          </>
        )}
        <MessageRow value={form.message} onType={(text) => grant.change({ message: text })} />
        <ChoiceRow label={message("Jpg3/W")} icon="chevron-right" onPress={open("cover")} />

        <Text variant="headlineMedium" style={styles.total}>
          Velko: {walletTotal}
        </Text>
        <Button
          mode="contained"
          disabled={isSpent || isSending}
          loading={isSending}
          buttonColor="#C8483A"
          textColor="#FFFFFF"
          onPress={send}
        >
          {message("IAaRHX")}
        </Button>
        <Text variant="bodySmall" style={[styles.foot, { color: colors.onSurfaceVariant }]}>
          {message("frXue9")}
        </Text>
      </FormScroll>
      <Cover
        visible={sheet === "cover"}
        onDismiss={putAside}
        defaultCover={form.backgroundId}
        message={form.message || message("YVyVmW")}
        selected={(backgroundId) => {
          // The sheet leaves its closing to this page, so each choice closes it before the form is
          // changed.
          putAside();
          grant.change({ backgroundId });
        }}
      />
      <Exclusive
        visible={sheet === "members"}
        onDismiss={putAside}
        groupMembers={members ?? []}
        selected={(memberId) => {
          putAside();
          // The sheet gives only an id, but the form keeps the whole roster row, from which the
          // receiver's name and picture are drawn.
          grant.change({ receiver: queryRosterItemByRosterId(memberId, "P") });
        }}
      />
    </>
  );
}

/**
 * The bottom padding is not set here for good: the page adds the safe area to it, which is known
 * only during a render.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  expiring: { textAlign: "right" },
  balance: { alignItems: "center", gap: 4, paddingVertical: 4 },
  hint: { paddingHorizontal: 16, paddingTop: 4 },
  total: { textAlign: "center", fontWeight: "700", marginTop: 8 },
  foot: { textAlign: "center" },
});
