/*
 * Runs the notice bar at the top of the screen: texts wait in a list sorted by priority and cross
 * the bar one after another. Showing the bar sets a flag in ChannelMrg, fires an event and slides
 * down the controls given to moveWithNotice; when the last text has crossed, all of that is
 * undone. Links inside a text are marked by withLinks, drawn through noticeLink and, when pressed,
 * opened through the jumps that features register with NoticeJump.
 */
#include "game/logic/ui/Common/PublicNoticeFrame.h"

#include <algorithm>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

constexpr float WIDTH = 640, HEIGHT = 63, TEXT_WIDTH = 426, TEXT_HEIGHT = 30, ONE_ROW = 100000;
// The bar and the controls beneath it share SLIDE_MS, so they move over the same span of time.
constexpr int SLIDE_MS = 200, CROSSING_MS = 30000;
constexpr int STAGE_THAT_OPENS_JUMPS = 1036;

struct Jump {
  const char* function = "";
  std::function<void()> open;
};
std::map<int, Jump>& jumps() {
  static std::map<int, Jump> all;
  return all;
}

// "1;3;Sky tower" names the link type, the window and the shown text, wherever that begins.
struct Link {
  int window;
  std::string shown;
};
// Tries each semicolon in turn as the one behind the link type. In "1;3;Sky tower" the first has a
// digit before it, then 3 and another semicolon, which gives window 3 and "Sky tower". Both
// numbers need at least one digit and the shown text may not be empty. A window number that cannot
// be read becomes 0.
std::optional<Link> linkIn(std::string_view segment) {
  constexpr std::string_view DIGITS = "0123456789";
  for (size_t first = segment.find(';'); first != segment.npos; first = segment.find(';', first + 1)) {
    const size_t second = segment.find_first_not_of(DIGITS, first + 1);
    if (first == 0 || !contains(DIGITS, segment[first - 1]) || second == segment.npos || second == first + 1) continue;
    if (segment[second] != ';' || second + 1 == segment.size()) continue;
    const auto window = readWhole<int>(segment.substr(first + 1, second - first - 1));
    return Link{window.value_or(0), std::string(segment.substr(second + 1))};
  }
  return std::nullopt;
}

// Links are marked before the text is split between bar and chat, so both get the same marked
// text.
const MsgOutput PUBLIC_NOTICE(22, [](const std::string& notice, int count, int priority) {
  const std::string text = withLinks(notice);
  MsgSystem::AddPubilcMsg(text, count, priority);
  Chat_AddChannelMsg(SYSTEM, text);
});

void showFoundPet(const G2C_PET_ENTER_HOOP& hoop) {
  if (!FightSystem::getInstance().isFight()) showSelectPetToChallengeFrame(hoop);
}

struct Lowered {
  Ref<Control> control;
  Point at;  // without the notice
  float by;
  Own<MoveAction> way;
  // With at.y of 10 and by of 60 the control stands at 70 while the notice is on and at 10
  // otherwise.
  Point place() const { return {at.x, at.y + (ChannelMrg::getInstance().IsPublicNoticeOn() ? by : 0)}; }
};

struct BelowNotice : Singleton<BelowNotice> {
  std::vector<Lowered> all;

  // Must run before the entries are used, since a control may have been destroyed since it was
  // added and the others are dereferenced without a check.
  void forgetGone() {
    std::erase_if(all, [](const Lowered& each) { return !each.control; });
  }
  void arrange() {
    forgetGone();
    for (Lowered& each : all) {
      // Starts from where the control is now, so a notice that comes or goes in the middle of a
      // slide causes no leap.
      const Point from{each.control->x(), each.control->y()}, to = each.place();
      each.way = make<MoveAction>(*each.control, SLIDE_MS, Way{from, to});
      each.way->run();
      // A hidden control has no slide to show and is put in its final place at once.
      if (!each.control->isShown()) each.way->finish();
    }
  }
};

}  // namespace

// The first call for a control takes its current position as the one without the notice, so it
// must come before the control is lowered. Later calls change only the distance and keep that
// position, or the shift would add up.
void moveWithNotice(Control& control, float by) {
  BelowNotice& below = BelowNotice::getInstance();
  below.forgetGone();
  const auto known =
      std::ranges::find_if(below.all, [&](const Lowered& each) { return each.control.get() == &control; });
  Lowered& each =
      known != below.all.end() ? *known : below.all.emplace_back(Lowered{&control, {control.x(), control.y()}, by, {}});
  // Drops a slide still under way before the position is set directly.
  each.way.reset();
  each.by = by;
  control.setPos(each.place().x, each.place().y);
}

std::optional<TextLink> noticeLink(const std::string& link) {
  const auto found = linkIn(link);
  if (!found) return std::nullopt;
  TextLink shown{link, found->shown, "red"};
  // Only the link itself is changed, not the shown words. The window can still be read from it, as
  // its numbers and semicolons stay.
  std::ranges::replace(shown.link, ' ', '-');
  return shown;
}

// Two "//" around a link become the signs that the rich text knows.
std::string withLinks(std::string_view text) {
  std::string marked;
  while (!text.empty()) {
    const size_t from = text.find("//"), to = from == text.npos ? from : text.find("//", from + 2);
    // Without a closing pair the rest is kept as it is, slashes included. A closed segment that is
    // no link loses its slashes and stays as ordinary words.
    if (to == text.npos) return marked.append(text);
    const std::string_view segment = text.substr(from + 2, to - from - 2);
    marked += text.substr(0, from);
    marked += linkIn(segment) ? XmlConverter::LINK_SIGN + std::string(segment) + XmlConverter::LINK_SIGN
                              : std::string(segment);
    text.remove_prefix(to + 2);
  }
  return marked;
}

NoticeJump::NoticeJump(int window, const char* function, std::function<void()> open) {
  // A later registration for the same window replaces the earlier one.
  jumps()[window] = {function, std::move(open)};
}

int NoticeJump::windowIn(const std::string& link) {
  const auto found = linkIn(link);
  return found ? found->window : 0;
}

// Gives the action behind a link, or null when it may not be used now. The tests run from the
// player's situation to the link itself, and the first that fails gives the reason. The pointer
// leads into the jumps map, so it is for immediate use, not for keeping.
const std::function<void()>* NoticeJump::behind(const std::string& link, bool tellsWhy) {
  const auto refuse = [tellsWhy](const char* why) {
    if (tellsWhy) tip(why);
    return nullptr;
  };
  if (FightSystem::getInstance().isFight()) return refuse("PLAYER_IN_FIGHT");
  const bool mayGo = StateManager::getInstance().GetCurrentStateType() == LIVE_BASE_STATE && !IsInGlobalActvity() &&
                     !GetActivity<TestBrokenHistory>().GetIsTestPaly();
  if (!mayGo) return refuse("NOTICE_ELSEWHERE");
  const Jump* jump = valueAt(jumps(), windowIn(link));
  if (!jump) return refuse("WINDOW_NOT_OPEN");
  return GuideSystem::getInstance().isFuncOpen(jump->function, tellsWhy) ? &jump->open : nullptr;
}

void PublicNoticeFrame::onLoad() {
  Draw& backing = CreateDrawRectPtr(*mRootFrame, {26, 32, 50, 255});  // the map's top bar does not shine through
  backing.whole = false;
  backing.area = {4, 4, WIDTH - 8, HEIGHT - 8};
  SetFrameSize2(*mRootFrame, WIDTH, HEIGHT, 0, 0, "gongGaoDi");
  mRootFrame->setLayer(Layer::Effect);
  mRootFrame->setTouches(TOUCH_NONE);  // the map's top bar lies beneath it
  CreateElem({
      label("gongGao", "ht_20_lc", {74, 12, 100, 25}).says("GONGGAO"),
      clip("noticeFrame", {128, 14, TEXT_WIDTH, TEXT_HEIGHT}).untouched(),
      richText("content", {0, 0, TEXT_WIDTH, TEXT_HEIGHT})
          .in("noticeFrame")
          .on(LINK, &PublicNoticeFrame::onClickHyperLink),
  });
  elem<RichDisplayer>("content").setCentred(false, true);
  whileShown(PET_ENTER_HOOP, hearerOf(PET_ENTER_HOOP, &showFoundPet));
}

void PublicNoticeFrame::onShow() {
  BaseWnd::onShow();
  // The flag has to be set before the controls are arranged, because their target places are
  // worked out from it.
  announce(true);
  slide(-HEIGHT, 0, {});
}

// Does not announce that the notice is gone; whoever hides the bar for good does that separately.
void PublicNoticeFrame::onHide() {
  BaseWnd::onHide();
  RemoveController(mRootFrame.get(), slide_);
  leaving_ = false;
}

void PublicNoticeFrame::announce(bool on) {
  ChannelMrg::getInstance().setPublicNoticeIsOn(on);
  on ? FireEvent(NOTICE_FRAME_SHOW) : FireEvent(NOTICE_FRAME_HIDE);
  BelowNotice::getInstance().arrange();
}

void PublicNoticeFrame::slide(float from, float to, Handler<> end) {
  RemoveController(mRootFrame.get(), slide_);
  Controller way = CreateControllerPosition(mRootFrame.get(), Motion::Inertional, SLIDE_MS, {0, from}, {0, to});
  way.animation->onEnd = std::move(end);
  slide_ = way.id;
}

// The list rises in priority and is read from its back. A new text goes before the first of equal
// or higher priority, so equals keep their order: adding a second 2 to 1, 2 puts it between them,
// and the older 2 is shown first. The text now crossing is not interrupted, and a count below 1
// becomes 1.
void PublicNoticeFrame::addNewMsg(const std::string& text, int count, int priority) {
  if (leaving_) hideWnd();  // a bar on its way out comes in anew
  showWnd();
  const auto before =
      std::find_if(messageList.begin(), messageList.end(), [&](const Notice& n) { return n.priority >= priority; });
  messageList.insert(before, {withLinks(text), std::max(count, 1), priority});
  if (!curMsgData) showNextMsg();
}

void PublicNoticeFrame::clearMsg() {
  messageList.clear();
  if (!curMsgData) return;
  curMsgData.reset();
  // Stops the crossing, so that its end does not call back for a text that is already gone.
  RemoveController(&elem("content"), crossing_);
  hideWnd();
  announce(false);
}

void PublicNoticeFrame::showNextMsg() {
  curMsgData = std::move(messageList.back());
  messageList.pop_back();
  cross();
}

// The row is first made far too wide so that the text can be measured unbroken, then cut to its
// true width. It travels from the right edge of the clip until its end has left on the left. The
// time is fixed, so long texts move faster: 426 wide covers 852 in 30 seconds, 1278 wide covers
// 1704.
void PublicNoticeFrame::cross() {
  auto& content = elem<RichDisplayer>("content");
  content.setSize(ONE_ROW, TEXT_HEIGHT);
  AddRdContent(content, curMsgData->text,
               {.defalut_font = "ht_20_lc",
                .default_color = "cyan",
                .no_change_font = true,
                .no_break_line = true,
                .link_parser = noticeLink});
  // Only a text with a link takes presses; otherwise they go on to what lies beneath the bar.
  content.setTouches(curMsgData->text.find(XmlConverter::LINK_SIGN) == std::string::npos ? TOUCH_NONE : TOUCH_PRESS);
  const float width = content.textSize().w + 4;
  content.setSize(width, TEXT_HEIGHT);
  RemoveController(&content, crossing_);
  Controller way = CreateControllerPosition(&content, Motion::Inertional, CROSSING_MS, {TEXT_WIDTH, 0}, {-width, 0});
  way.animation->onEnd = {&PublicNoticeFrame::onMoveFinishCallback, this};
  crossing_ = way.id;
}

// A notice that would cross again gives way as soon as anything waits.
void PublicNoticeFrame::onMoveFinishCallback() {
  if (!curMsgData) return Log::Error("PublicNoticeFrame.onMoveFinishCallback");
  // A text with a count of 3 crosses three times if nothing else waits. Its remaining crossings
  // are dropped once another text takes over, as it is not put back in the list.
  if (--curMsgData->count > 0 && messageList.empty()) return cross();
  if (!messageList.empty()) return showNextMsg();
  curMsgData.reset();
  // Announced before the slide, so the lowered controls rise along with the departing bar.
  // leaving_ lets addNewMsg notice that the bar must be brought in again.
  announce(false);
  leaving_ = true;
  slide(0, -HEIGHT, {&PublicNoticeFrame::hideWnd, this});
}

void PublicNoticeFrame::onClickHyperLink(const GuiArgs& args) {
  if (!CampaignSystem::getInstance().isCampaignPass(STAGE_THAT_OPENS_JUMPS)) return tip("OPEN_JUMP_FUND");
  const auto* open = NoticeJump::behind(args.text);
  if (!open) return;
  if (NoticeJump::windowIn(args.text) == PET_RECRUIT) return Send<C2G_ENTER_PET_RECRUIT_HOOP>();  // the answer opens it
  (*open)();
}
