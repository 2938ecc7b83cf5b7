/*
 * Lays out one chat line as a bubble with a head, a notice box or a challenge. ChatBubble::show
 * sorts the line, fills and measures the text, and then one of three layouts places the parts
 * around that size and sets the bubble's height. The same bubble is shown again with other lines,
 * so whatever one layout changes must be set again or cleared for the next.
 */
#include "game/logic/ui/kit/chat/ChatBubble.h"

#include <algorithm>

#include "engine/draw/Pictures.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChannelVoice.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/task/TaskExecutor.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/vip/VipSystem.h"

namespace {

// The first three are the widths at which text breaks into rows.
constexpr float SPEECH = 400, NOTICE = 470, CHALLENGE = 350, LEAST_HEIGHT = 110;
constexpr auto FONT = "ht_20_lc";
constexpr const char* HEAD[] = {"head_bg", "head", "vip_level"};

// The bubbles of honoured players: what hangs at its lower corner, lies on its edge and hangs below it.
struct SuperVip {
  int level;
  const char *bubble, *corner, *top, *below;
  float side, lift;
  const char* colour;
};
// Levels are matched exactly, so 12 or 17 finds no entry. An empty picture name leaves that
// ornament out.
constexpr SuperVip SuperVipImageConfig[] = {
    {13, "duiHuaWanJia02", "duiHuaWanJia02_2", "", "", 10, 1, "ublack"},
    {14, "duiHuaWanJia03", "duiHuaWanJia03_2", "duiHuaWanJia03_Y", "", 15, 1, "ublack"},
    {15, "duiHuaWanJia04", "duiHuaWanJia04_2", "duiHuaWanJia04_Y", "", 15, 1, "ublack"},
    {16, "duiHuaWanJia05", "duiHuaWanJia05_2", "duiHuaWanJia05_4", "duiHuaWanJia05_3", 10, 2, "white"},
};
// Whether the line was said among people who know each other.
bool isTalk(const ChatLine& line) { return line.channel == CHAT || line.channel == GROUP; }
// Talks get no decoration: the result is null there whatever the level.
const SuperVip* superVip(const ChatLine& line) {
  if (isTalk(line)) return nullptr;
  const auto found = std::ranges::find(SuperVipImageConfig, line.VipLevel, &SuperVip::level);
  return found == std::end(SuperVipImageConfig) ? nullptr : found;
}

// An empty name or an unknown picture counts as 0 by 0, so sums with it still work.
Size sizeOf(const char* image) {
  const ImageArea* area = *image ? Engine::current().pictures.area(image) : nullptr;
  return area ? Size{float(area->w), float(area->h)} : Size{};
}

}  // namespace

// Outside SYSTEM a line counts as the system's only when it has no role id, no name, no talk
// channel and no duel result. A duel result is therefore not of the system, though show() lays it
// out as a notice too.
bool isOfSystem(const ChatLine& line) {
  const bool isSaid = line.roleId || !line.name.empty() || isTalk(line);
  return line.channel == SYSTEM || !(isSaid || line.legionPKResult);
}

// Voice messages give only a mark here; show() builds their full row itself. `font` is a copy, so
// the link parser set for notices does not reach the caller.
std::vector<RichRun> wordsOf(const ChatLine& line, FontRecord font) {
  if (line.MsgType) return XmlConverter::parseText(Localize_cns("VOICE_MARK"), font);
  const bool isNotice = isOfSystem(line);
  if (isNotice) font.link_parser = noticeLink;
  return isNotice ? XmlConverter::parseText(line.data, font) : chatRuns(line.data, font);
}

void showBeginning(RichDisplayer& line, Control& more) {
  line.showFirstRow();
  const Size size = line.textSize();
  // The text size still covers all rows. With rows 24 high, two rows make 48, more than 36, and
  // `more` appears; a single row of 24 does not reach it.
  more.setVisible(size.h > 1.5f * line.h());
  more.setPos(line.x() + size.w + 4, line.y());
}

ChatBubble::ChatBubble(std::string name) : Control(std::move(name)), box_(addDraw(Draw::Kind::NineSlice)) {
  box_.whole = false;
  for (Ref<Draw>& ornament : ornaments_) {
    ornament = &addDraw(Draw::Kind::Image);
    ornament->whole = false;
  }
  // These places are only a start for the head, name and text, which the layouts move for each
  // line.
  CreateElem(
      {
          picture("head_bg", "kuang02", {0, 2, 106, 106}).untouched(),
          control<UIPetIconBox>("head", {0, 7, 100, 96}),
          picture("vip_level", "", {0, 70, 106, 20}).untouched(),
          label("name", FONT, {120, 0, 340, 30}).fits().colour("darksalmon"),
          richText("rd", {0, 0, SPEECH, 60}),
          button("legion_chat_btn", "anNiu13_default", {478, 24, 108, 66}),
          picture("legion_chat_icon", "tiaoZhan", {28, 7, 52, 52}).in("legion_chat_btn").untouched(),
      },
      *this, elems_, this);
  elems_.get<RichDisplayer>("rd").setRowDistance(2);
  elems_.get("rd").on(GuiEvent::TranslateWord,
                      {[](const GuiArgs& args) { *args.reply = executeGetReplaceWord(args.text); }, this});
  setSize(WIDTH, LEAST_HEIGHT);
}

void ChatBubble::show(const ChatLine& line) {
  line_ = line;
  // A line without a role id is not the hero's own, even if HERO_ID reads 0 as well.
  own_ = line.roleId && line.roleId == GetHeroProperty(HERO_ID);
  const bool notice = isOfSystem(line) || line.legionPKResult;
  const SuperVip* vip = line.legionPK || notice ? nullptr : superVip(line);
  const FontRecord font{.defalut_font = FONT,
                        .default_color = line.legionPK ? "white"
                                         : vip         ? vip->colour
                                                       : "ublack",
                        .in_bubble = true};
  auto& text = elems_.get<RichDisplayer>("rd");
  // The last line has shrunk the text box, so the full width must be back before words are added,
  // or they would break too early. Afterwards the box is drawn in to the measured size plus 5.
  text.setSize(notice ? NOTICE : line.legionPK ? CHALLENGE : SPEECH, 60);
  text.clear();
  std::vector<RichRun> words =
      line.MsgType ? XmlConverter::parseText(voiceRow(line, own_, font.default_color), {.in_bubble = true})
                   : wordsOf(line, font);
  // Dots stand in for a line without words, so that the bubble has something to measure and show.
  text.add(words.empty() ? XmlConverter::parseText(".......", font) : std::move(words));
  const Size size = text.textSize();
  text.setSize(size.w + 5, size.h + 5);
  for (const char* part : HEAD) elems_.get(part).setVisible(!notice);
  elems_.get("name").setVisible(notice || line.legionPK || !own_);
  elems_.get("legion_chat_btn").setVisible(line.legionPK);
  elems_.get("legion_chat_btn")
      .setGrey(own_ || ClubSystem::getInstance().isChallengeOver(line.roleId));  // a touch tells why
  // Only decorate() sets these pictures, so without this an honoured player's ornaments would stay
  // on the next line shown here.
  for (const Ref<Draw>& ornament : ornaments_) ornament->image.clear();
  if (notice)
    showNotice(size);
  else if (line.legionPK)
    showChallenge();
  else
    showSpeech(size);
  // The layouts write the fields of box_ directly, so it is told of the change once they are done.
  box_.changed();
}

void ChatBubble::showNotice(Size text) {
  // Text 20 high gives 45: the box is 50 high, the text starts at 11.5 and the whole bubble is 52
  // high.
  const float height = std::max(text.h + 15, 45.f);
  Control& title = elems_.get("name");
  title.setFont("ht_20_rc");
  // The title's right edge ends at 80, five before the box, however wide the label is.
  title.setPos(80 - title.w(), 7);
  title.setTitle(Localize_cns(line_.legionPKResult ? "LEGION_PK_CONTENT13" : "MSG_SYS"));
  box_.image = "xiTongLiaoTianKuang";
  box_.mirrored = false;
  box_.area = {85, 0, text.w + 40, height + 5};
  elems_.get("rd").setPos(100, (height - 2 - text.h) / 2);
  setSize(WIDTH, height + 7);
}

// Sets the name's font and place again because showNotice() changes both. A layout that wants the
// name elsewhere must move it after this call.
void ChatBubble::showHead(Point at) {
  auto& head = elems_.get<UIPetIconBox>("head");
  const bool isPortrait = own_ && isTalk(line_);  // in a channel the hero looks as everybody sees him
  isPortrait ? head.setPetIcon(heroArt(GetHeroProperty(HERO_MODEL)), PetIconType::PLAYER)
             : head.setPetIcon(line_.body ? line_.body : ANY_HEAD);
  elems_.get("head_bg").setPos(at.x, at.y);
  head.setPos(at.x + 3, at.y + 5);
  elems_.get("vip_level").setPos(at.x, isTalk(line_) ? 83 : 70);
  elems_.get("vip_level").setImage(VipSystem::badge(line_.VipLevel));
  elems_.get("name").setFont(FONT);
  elems_.get("name").setPos(120, 0);
  elems_.get("name").setTitle(senderLabel(line_));
}

void ChatBubble::showSpeech(Size text) {
  showHead({own_ ? 490.f : 2, 2});
  const SuperVip* vip = superVip(line_);
  const bool talk = isTalk(line_);
  // In a talk, text of 200 by 20 gives a box of 245 by 54. The hero's box ends at 500, so it
  // starts at 255; another's starts at 110.
  const float width = std::max(text.w + (talk ? 45 : 40), vip ? sizeOf(vip->bubble).w : 84.f),
              height = std::max(text.h + (talk ? 14 : 20), 54.f);
  box_.image = talk && !own_ ? "duiHuaWanJia01" : "duiHuaZiJi01";
  box_.mirrored = !own_ && !talk;
  box_.area = {own_ ? 500 - width : 110, 30, width, height};
  const float above = talk ? (height - text.h) / 2 : 7;
  elems_.get("rd").setPos(box_.area.x + (own_ ? 10 : 30), 30 + above);
  decorate();
  // A talk grows once its text is higher than 40, a channel line once it is higher than 70: text
  // 100 high gives 180 and 140.
  setSize(WIDTH, talk ? 120 + std::max(text.h - 40, 0.f) : std::max(text.h + 40, LEAST_HEIGHT));
}

// Runs after showSpeech() has set box_.area, which it adjusts and hangs the ornaments on. The text
// has its place by then and stays there.
void ChatBubble::decorate() {
  const SuperVip* vip = superVip(line_);
  if (!vip) return;
  box_.mirrored = !own_;
  box_.image = vip->bubble;
  // If the picture is 70 high and the box 54 at y 30, the box moves to y 9 and becomes 70 high, so
  // its lower edge rises from 84 to 79.
  if (const float least = sizeOf(vip->bubble).h; box_.area.h < least) {  // it grows upwards
    box_.area.y += box_.area.h - least - 5;
    box_.area.h = least;
  }
  const Rect at = box_.area;
  // `x` counts from the edge away from the head: the left for the hero, the right for others. In a
  // box 200 wide, a picture of 30 with x 10 stands at 10 or at 160.
  const auto hang = [&](size_t number, const char* image, float x, float y) {
    const Size size = sizeOf(image);
    Draw& ornament = *ornaments_[number];
    ornament.image = image;
    ornament.mirrored = !own_;
    ornament.area = {at.x + (own_ ? x : at.w - x - size.w), at.y + y, size.w, size.h};
  };
  // The corner reaches `side` into the box and 7 below it, the top one dips `lift` under the upper
  // edge, and the last starts 3 above the lower edge at the head's end.
  hang(0, vip->corner, vip->side - sizeOf(vip->corner).w, 7 + at.h - sizeOf(vip->corner).h);
  hang(1, vip->top, 0, vip->lift - sizeOf(vip->top).h);
  hang(2, vip->below, at.w - sizeOf(vip->below).w, at.h - 3);
}

void ChatBubble::showChallenge() {
  showHead({7, 5});
  box_.image = "tips_wuPinTiao";
  box_.mirrored = false;
  box_.area = {0, 0, WIDTH, LEAST_HEIGHT};
  // Must follow showHead(), which puts the name at the top again.
  elems_.get("name").setPos(120, 5);
  elems_.get("rd").setPos(120, 42);
  setSize(WIDTH, LEAST_HEIGHT + 5);
}
