const inserted =
  "😀 😁 😂 😄 🤣 😅 😆 😇 😉 😊 🙂 🙃 😌 😍 😘 😗 😙 😚 😋 😌 🤪 😝 😛 🤑 😎 🤓 🤠 🤗 🤡 😏 😶 😐 😑 😒 🙄 🤔 🤥 " +
  "😳 😞 😟 😠 😡 😔 😕 🙁 😬 😣 😖 😫 😩 😤 😮 😱 😨 😰 😯 😦 😧 😢 😢 😥 😪 🤤 😓 😭 😵 😲 🤐 😷 🤕 🤒 🤢";

export interface EmojiKey {
  emoji: string;
  /** What the key shows, where that is not what it inserts. */
  face?: string;
}

export const emojiKeys: EmojiKey[] = inserted
  .split(" ")
  .map((emoji) => (emoji === "🤪" ? { emoji, face: "😜" } : { emoji }));
