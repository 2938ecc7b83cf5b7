/*
 * Makes and fills the bubble that previews a conversation. One function lists the elements for a
 * row and the other fills them by the same names, so a name changed in one must change in both.
 */
#include "game/logic/ui/Friend/LastLine.h"

#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/chat/ChatBubble.h"

ElemTable lastLine() {
  return {
      panel("own", "xiTongLiaoTianKuang", {248, 36, 340, 72}).untouched(),
      panel("his", "haoYouXinXiKuang", {248, 36, 340, 72}).untouched(),
      richText("duiHuaKuang", {265, 38, 306, 68}).untouched(),
  };
}

void showLastLine(ElemList& row, const std::vector<ChatLine>& lines) {
  auto& preview = row.get<RichDisplayer>("duiHuaKuang");
  preview.setCentred(false, true);
  preview.setRowDistance(8);
  preview.clear();
  // Testing said first keeps back() from being called on an empty list.
  const bool said = !lines.empty(), own = said && lines.back().roleId == GetHeroProperty(HERO_ID);
  // Both bubbles lie on the same spot, so at most one may show.
  row.get("own").setVisible(own);
  row.get("his").setVisible(said && !own);
  if (said && lines.back().MsgType)
    preview.add(XmlConverter::parseText(own ? "#VOICE_ICON_RIGHT" : "#VOICE_ICON_LEFT"));
  else if (said)
    preview.add(
        wordsOf(lines.back(),
                {.defalut_font = "ht_20_lc", .default_color = "ublack", .in_bubble = true, .no_change_font = true}));
}
