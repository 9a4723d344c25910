/*
 * Draws one long screen on which the kit's components can be seen and tried in different states.
 * The sections stand in the header of the product list, so the page has a single scroller. The
 * page itself holds two states: one sets which kind of user the list is drawn for, the other opens
 * the sheet. The buttons and fields keep their own state further down, so typing in a field does
 * not redraw the page around it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Switch, Text } from "react-native-paper";

import {
  ButtonItem,
  CheckboxItem,
  HomeClass,
  HomeTitle,
  InputItem,
  InputNumber,
  ItemList,
  Loading,
  Navbar,
  Nodata,
  Popup,
  type ScreenNavigation,
} from "..";
import { componentsPictures } from "../../../assets/components";
import { ElementsSection } from "./ElementsSection";
import { sampleGoods } from "./sampleGoods";
import { Section } from "./Section";

/** Every piece of the kit in every state, for those who build screens with it. */
export default function KitGallery({ navigation }: { navigation: ScreenNavigation }) {
  // Reaches the list as `showWithdraw`: true shows the instalments of a product, false its price.
  const [credit, setCredit] = useState(false);
  const [sheet, setSheet] = useState(false);

  // The sheet stands beside the list and not in its header, so it does not scroll away with the
  // sections. Its own onClose and the button inside it both end in setSheet(false).
  return (
    <View style={styles.page}>
      <ItemList
        list={sampleGoods}
        currentUser={{ showWithdraw: credit }}
        navigation={navigation}
        ListHeaderComponent={
          <>
            <Buttons />
            <Fields />
            <Section title="Popup">
              <ButtonItem type="primary" text="เปิดแผ่นเลือก 打开" onClick={() => setSheet(true)} />
            </Section>
            <ElementsSection />
            <Headers navigation={navigation} />
            <Section title="Loading · Nodata">
              <View style={styles.states}>
                <Loading />
                <Nodata />
              </View>
            </Section>
            <Section title="ItemList">
              <View style={styles.row}>
                <Text>showWithdraw</Text>
                <Switch value={credit} onValueChange={setCredit} />
              </View>
            </Section>
          </>
        }
      />
      <Popup visible={sheet} onClose={() => setSheet(false)}>
        <SheetContent onDone={() => setSheet(false)} />
      </Popup>
    </View>
  );
}

function Buttons() {
  // Starts true, so the sixth button is first seen loading; its onClick flips the state to show
  // the change both ways.
  const [loading, setLoading] = useState(true);
  const label = "ตกลง 确定";

  return (
    <Section title="ButtonItem">
      <ButtonItem text={label} />
      <ButtonItem text={label} type="primary" />
      <ButtonItem text={label} plain />
      <ButtonItem text={label} type="primary" disabled />
      <ButtonItem text={label} plain disabled />
      <ButtonItem
        text={label}
        type="primary"
        loading={loading}
        onClick={() => setLoading(!loading)}
      />
      <ButtonItem text={label} loading />
      <ButtonItem
        text={label}
        type="primary"
        compStyle={{ background: "#FFC107", borderRadius: 20 }}
      />
    </Section>
  );
}

function Fields() {
  const [text, setText] = useState("สมชาย ใจดี");
  // Text even for the number field, since onInput hands on a string; starting empty, it lets the
  // placeholder be seen.
  const [amount, setAmount] = useState("");
  const [password, setPassword] = useState("lumora1");
  // Starts on the lower bound, where the minus button asks for nothing; the stepper beside it has
  // a fixed 250 and no handler.
  const [num, setNum] = useState(1);
  const [checked, setChecked] = useState(true);

  return (
    <>
      <Section title="InputItem">
        <InputItem value={text} onInput={setText} />
        <InputItem value={amount} onInput={setAmount} type="number" placeholder="จำนวนเงิน 金额" />
        <InputItem value={password} onInput={setPassword} password iconCloses={false} />
        <InputItem value="0811111111" disabled iconCloses={false} />
      </Section>
      <Section title="InputNumber · CheckboxItem">
        <View style={styles.row}>
          <InputNumber num={num} onChange={setNum} />
          <InputNumber num={250} />
        </View>
        <CheckboxItem checked={checked} onClick={() => setChecked(!checked)}>
          <Text>ยอมรับเงื่อนไข 同意条款</Text>
        </CheckboxItem>
        <CheckboxItem>
          <Text>ยอมรับเงื่อนไข 同意条款</Text>
        </CheckboxItem>
      </Section>
    </>
  );
}

function SheetContent({ onDone }: { onDone: () => void }) {
  // Can live here and not in the page: the popup keeps its content while hidden, so a note typed
  // before closing is there again on reopening.
  const [note, setNote] = useState("");

  return (
    <View style={styles.sheet}>
      <Text variant="titleMedium">ชำระเงิน 付款</Text>
      <InputItem value={note} onInput={setNote} placeholder="หมายเหตุ 备注" />
      <ButtonItem text="ตกลง 确定" type="primary" onClick={onDone} />
    </View>
  );
}

function Headers({ navigation }: { navigation: ScreenNavigation }) {
  // Each position also picks a picture from `sampleGoods`, so this list must not outgrow that one.
  // Pictures repeat every three: the fourth name, position 3, gets the picture of the first, 3 % 3
  // being 0.
  const entries = ["โทรศัพท์มือถือ", "เครื่องใช้ไฟฟ้า", "家具", "ความงาม", "เครื่องครัว"];

  return (
    <>
      <Section title="Navbar">
        <Navbar title="ตะกร้าสินค้า 购物车" back right_txt="จัดการ" />
        <Navbar title="Lumora" title_icon={componentsPictures.loadingCoin} />
        <Navbar title="Lumora" color="#FFDF9B" back right_icon={componentsPictures.clear} />
      </Section>
      <Section title="HomeTitle · HomeClass">
        <HomeTitle title="สินค้าแนะนำ" link="ClassSub" />
        <HomeTitle title="推荐商品">
          <Text> 12:00</Text>
        </HomeTitle>
        <HomeClass
          list={entries.map((name, position) => ({
            name,
            img: sampleGoods[position]!.thumbnail,
          }))}
          navigation={navigation}
        />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  states: { flexDirection: "row", height: 200 },
  sheet: { gap: 16 },
});
