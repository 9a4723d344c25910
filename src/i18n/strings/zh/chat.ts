/**
 * Chinese texts for contacts, friends and chat settings, keyed as in Thai.
 */
export const chat = {
  chat_books: "通讯录",
  chat_add_friend: "添加好友",
  chat_setting: "设置",
  chat_personal_settings: "个人设置",
  chat_cancel: "取消",
  chat_add_friends: "添加更多好友",
  chat_blockList_list: "黑名单",
};
