/*
 * Lays out one chat line as a bubble of speech or as a notice. `show` fills the text at its
 * greatest width and measures what the words really take. With that size `showNotice` or
 * `showSpeech` places the box, the name and the head around the text and sets the height of the
 * whole. Both use the same elements, so `show` first decides which of them are visible.
 */
#include "game/logic/ui/kit/ChatBubble.h"

#include <algorithm>

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChannelVoice.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr float SPEECH = 400, NOTICE = 450, HEAD = 96, LEAST_HEIGHT = 110;
constexpr auto FONT = "ht_20_lc", INK = "black";

// A line with `legionPKResult` is a notice even when it bears a name.
bool isNotice(const ChatLine& line) { return line.name.empty() || line.legionPKResult; }

}  // namespace

std::vector<RichRun> wordsOf(const ChatLine& line, FontRecord font) {
  // The order counts: a voice line gives only its mark, whoever has sent it. Without a `roleId`
  // the data are parsed as markup, with `noticeLink` for the links.
  if (line.MsgType) return XmlConverter::parseText(Localize_cns("VOICE_MARK"), font);
  if (line.roleId) return chatRuns(line.data, font);
  font.link_parser = noticeLink;
  return XmlConverter::parseText(line.data, font);
}

ChatBubble::ChatBubble(std::string name) : Control(std::move(name)), box_(addDraw(Draw::Kind::NineSlice)) {
  box_.whole = false;
  CreateElem(
      {
          control<UIPetIconBox>("head", {0, 7, HEAD, HEAD}),
          label("name", FONT, {120, 0, 340, 30}).colour("darksalmon"),
          richText("text", {0, 0, SPEECH, 60}),
      },
      *this, elems_, this);
  setSize(WIDTH, LEAST_HEIGHT);
}

void ChatBubble::show(const ChatLine& line) {
  line_ = line;
  const bool notice = isNotice(line), own = line.roleId == GetHeroProperty(HERO_ID);
  auto& text = elems_.get<RichDisplayer>("text");
  text.setSize(notice ? NOTICE : SPEECH, 60);
  text.clear();
  text.add(line.MsgType ? XmlConverter::parseText(voiceRow(line, own))
                        : wordsOf(line, {.defalut_font = FONT, .default_color = INK}));
  const Size size = text.textSize();
  text.setSize(size.w + 5, size.h + 5);
  elems_.get("head").setVisible(!notice);
  elems_.get("name").setVisible(notice || !own);
  notice ? showNotice(size) : showSpeech(size, own);
  box_.changed();
}

void ChatBubble::showNotice(Size text) {
  // A text 20 high takes the least height of 45: the box becomes 50 high, the text begins at 12.5,
  // and the whole is 55 high.
  const float height = std::max(text.h + 15, 45.f);
  Control& title = elems_.get("name");
  title.setPos(8, 7);
  title.setTitle(Localize_cns(line_.legionPKResult ? "LEGION_PK_CONTENT13" : "MSG_SYS"));
  box_.image = "xiTongLiaoTianKuang";
  box_.area = {85, 0, text.w + 40, height + 5};
  elems_.get("text").setPos(105, (height - text.h) / 2);
  setSize(WIDTH, height + 10);
}

void ChatBubble::showSpeech(Size text, bool own) {
  auto& head = elems_.get<UIPetIconBox>("head");
  const std::string badge = line_.VipLevel > 0 ? "VIP" + std::to_string(line_.VipLevel) : "";
  own ? head.setPetIcon(heroArt(GetHeroProperty(HERO_MODEL)), PetIconType::PLAYER, badge)
      : head.setPetIcon(line_.body, PetIconType::PET, badge);
  head.setPos(own ? WIDTH - HEAD - 7 : 7, 7);
  Control& name = elems_.get("name");
  name.setPos(120, 0);
  name.setTitle(senderLabel(line_));
  // The hero's own text of 100 x 24 gets a box of 140 x 54 from x 350 to 490, just left of his
  // head at 497. The text begins at 360, 45, and the whole keeps its least height of 110.
  const float width = std::max(text.w + 40, 84.f), height = std::max(text.h + 20, 54.f);
  box_.image = "duiHuaZiJi01";
  box_.mirrored = !own;
  box_.area = {own ? 490 - width : 110, 30, width, height};
  elems_.get("text").setPos(box_.area.x + (own ? 10 : 30), 30 + (height - text.h) / 2);
  setSize(WIDTH, std::max(text.h + 60, LEAST_HEIGHT));
}
