/*
 * Shows samples of the mini-program elements in three sections, with what a user does there fed
 * back into the page. Each `onChange` writes to local state, and the next render shows the result:
 * the chosen province's name, the swiper's page in the section's title, the checkbox's mark.
 * Nothing leaves this component.
 */
import { useState } from "react";
import { Text as PaperText } from "react-native-paper";

import { componentsPictures } from "../../../assets/components";
import { Checkbox, Image, Label, Picker, Swiper, SwiperItem, Text, View } from "../mini-program";
import { sampleGoods } from "./sampleGoods";
import { Section } from "./Section";

const provinces = ["กรุงเทพมหานคร", "เชียงใหม่", "ขอนแก่น", "ภูเก็ต", "สงขลา"];
/**
 * Makes 77 entries whose `value` equals their index, which is what lets `range[province]` find the
 * chosen one. The first five have real names; from index 5 on a numbered one steps in, so that
 * entry reads "จังหวัด 府 6".
 */
const range = Array.from({ length: 77 }, (_, value) => ({
  value,
  name: provinces[value] ?? `จังหวัด 府 ${value + 1}`,
}));

/** The elements below the kit, as far as they have a look of their own. */
export function ElementsSection() {
  const [province, setProvince] = useState(0);
  // Counts from 0, as the swiper reports it; the title adds 1, so the first page reads "Swiper 1".
  const [page, setPage] = useState(0);
  // The checkbox shows this value and not one of its own, so without the handler a press would not
  // change it.
  const [checked, setChecked] = useState(false);

  // The second picker has an empty range, to show that case as well. Among the pictures,
  // `widthFix` gets a width only, while the other three modes share a box of 60 by 36, so their
  // ways of fitting the same coin can be compared.
  return (
    <>
      <Section title="Picker">
        <Picker
          id="province"
          label="จังหวัด 府"
          range={range}
          onChange={({ detail }) => setProvince(detail.value)}
        >
          <View style={{ minHeight: 44, justifyContent: "center" }}>{range[province]?.name}</View>
        </Picker>
        <Picker id="district" range={[]}>
          <Text>อำเภอ 县 (ไม่มีรายการ)</Text>
        </Picker>
      </Section>
      <Section title={`Swiper ${page + 1}`}>
        <Swiper
          autoplay
          interval={3000}
          indicatorDots
          style={{ height: 160, borderRadius: 12 }}
          onChange={({ detail }) => setPage(detail.current)}
        >
          {sampleGoods.slice(0, 3).map(({ id, thumbnail }) => (
            <SwiperItem key={id}>
              <Image src={thumbnail} mode="aspectFill" style={{ width: "100%", height: "100%" }} />
            </SwiperItem>
          ))}
        </Swiper>
      </Section>
      <Section title="Label · Checkbox · Image">
        <Label>
          <Checkbox checked={checked} onChange={({ detail }) => setChecked(detail.checked)} />
          <PaperText>ทั้งหมด 全选</PaperText>
        </Label>
        <View style={{ flexDirection: "row", gap: 12, alignItems: "center" }}>
          {(["scaleToFill", "aspectFit", "aspectFill", "widthFix"] as const).map((mode) => (
            <Image
              key={mode}
              src={componentsPictures.loadingCoin}
              mode={mode}
              style={mode === "widthFix" ? { width: 60 } : { width: 60, height: 36 }}
            />
          ))}
        </View>
      </Section>
    </>
  );
}
