/*
 * Collects incoming chat lines and shows the newest of them as a strip over the map, with a
 * separate box for lines to all servers. An event first passes the table of channels, is then
 * stored, and only after that drawn, if the controls are loaded. Drawing rebuilds both texts from
 * the stored lines, so there is no partial update to keep in step. Two timers clear up afterwards:
 * one hides strip and box after a quiet time, the other ends the flash.
 */
#include "game/logic/ui/Chat/ChatTraceFrame.h"

#include <algorithm>
#include <deque>
#include <optional>

#include "engine/stage/Stage.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/chat/ChatBubble.h"

namespace {

constexpr Point TOP{0, 64};
constexpr Point ALONE{3, 0}, UNDER_THE_BOX{3, 43};  // the lines of the channels
constexpr auto FONT = "HT_18_cc_stroke_ublack";
// Messages kept and rows visible are different limits: a single long message can fill all three
// rows and push the older ones out of view.
constexpr size_t MOST_LINES = 3, MOST_ROWS = 3;
constexpr int BLANK_MS = 180'000, FLASH_MS = 4000, FLASH_EFFECT = 90145;

struct ChannelStyle {
  channelType channel;
  const char *label, *colour;
};
constexpr ChannelStyle STYLES[] = {{WORLD, "CHANNEL_WORLD", "navajowhite"},
                                   {TEAM, "CHANNEL_TEAM", "deepskyblue"},
                                   {FACTION, "CHANNEL_FACTION", "lime"},
                                   {UNION, "UNION_LEGION_CHAT_TITLE", "white"},
                                   {SERVER, "", "cyan"}};
// Null means that the channel is not shown here. The table thus serves as the filter for incoming
// lines too, and a new channel needs an entry in it.
const ChannelStyle* styleOf(int channel) {
  const auto found = std::ranges::find(STYLES, channel, &ChannelStyle::channel);
  return found == std::end(STYLES) ? nullptr : found;
}

// The newest lines of the channels along the head of the map, and above them the newest one of all servers.
struct ChatTraceFrame final : BaseWnd {
  // Events can arrive before onLoad has made any control, which is why the handlers below test
  // mRootFrame before they touch one.
  void init() override {
    RegisterEvent(PRECEDURE_DEACTIVE, &ChatTraceFrame::onPrecedureDeactive, this);
    RegisterEvent(CHAT_RECV_CHANNEL_MSG, &ChatTraceFrame::onRecvWorldMsg, this);
    RegisterEvent(CHAT_RECV_CHANNEL_MSG_EX, &ChatTraceFrame::onRecvWorldMsg, this);
    RegisterEvent(HERO_ENTER_GAME, &ChatTraceFrame::onReclearKuafu, this);
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 150, TOP.x, TOP.y);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        panel("chatBg", "liaoTianDi", {0, -5, 640, 80}).untouched(),
        richText("chatRd", {3, 0, 560, 80}).in("chatBg").on(LINK, &ChatTraceFrame::onClickHyperLink),
        panel("kuafuBg", "kuaFuLiaoTianTextBg01", {10, 0, 550, 45}).untouched(),
        figure("pearl_actview", {40, 5, 510, 30}).in("kuafuBg").untouched(),
        richText("kuafuchatRd", {40, 0, 510, 35}).in("kuafuBg").on(LINK, &ChatTraceFrame::onClickHyperLink),
    });
    elem<RichDisplayer>("kuafuchatRd").setRowDistance(20);  // the next row stays out of view
    elem<RichDisplayer>("kuafuchatRd").setWrapWords(false);
    elem<RichDisplayer>("kuafuchatRd").setCentred(false, true);
    elem<RichDisplayer>("chatRd").setRowDistance(4);
    moveWithNotice(*mRootFrame);
    for (const char* box : {"chatBg", "kuafuBg"}) elem(box).setVisible(false);  // until somebody speaks
  }

  void onShow() override {
    // A server line from before is not put into the box again by the next drawing; it has to be
    // followed by a new one.
    kuafuIsNew = false;
    BaseWnd::onShow();
  }
  void onHide() override {
    // Both timers act on the controls of the strip, so neither is left running once it is hidden.
    blank.stop();
    unLoadEffect();
    BaseWnd::onHide();
  }

  void onPrecedureDeactive() {
    packets.clear();
    if (mRootFrame) elem("chatBg").setVisible(false);
  }
  void onReclearKuafu() {
    // The flag can stay as it is, because draw asks for the line as well as for the flag.
    kuafuPacket.reset();
    if (mRootFrame) elem("kuafuBg").setVisible(false);
  }

  void onRecvWorldMsg(const ChatRecvChannelMsgEvent& args) {
    const ChatLine& line = args.packet;
    // Must stay ahead of the storing: allLines and analyzeHyperLink use the result of styleOf
    // without a test for null.
    if (!styleOf(line.channel)) return;
    // Stands before the test for the controls, so voices of team and faction are played even while
    // there is no strip to draw.
    if (line.MsgType > 0 && (line.channel == TEAM || line.channel == FACTION)) playByItself(line);
    if (line.channel == SERVER) {
      kuafuPacket = line;
      kuafuIsNew = true;
    } else {
      packets.push_back(line);
      // A fourth line drops the oldest of the three. Server lines do not count here, as they have
      // a place of their own.
      if (packets.size() > MOST_LINES) packets.pop_front();
    }
    if (!mRootFrame) return;
    if (line.channel == SERVER) loadEffect();
    draw();
    if (isVisible()) blank.start(BLANK_MS, &ChatTraceFrame::onTimeOut, this);
  }
  static void playByItself(const ChatLine& line) {
    const auto voice = readWhole(line.data);
    // Silent if no voice can be read from the data, if the hero spoke himself, or if he has
    // switched automatic playing off.
    if (!voice || isHero(line) || !GameSound::getAutoVoicStatus()) return;
    GameSound::addAutoPlayList(*voice);
    GameSound::startPlayAutoList();
  }

  void draw() {
    const bool box = kuafuPacket && kuafuIsNew;
    elem("kuafuBg").setVisible(box);
    if (box) {
      auto& text = elem<RichDisplayer>("kuafuchatRd");
      write(text, analyzeHyperLink(*kuafuPacket, "navajowhite"));
      // Measured only now, as the size depends on the text just written. The control is 35 high: a
      // text of 50 moves down to 6, one of 30 stays at 0.
      text.setPos(text.x(), text.textSize().h > text.h() ? 6 : 0);  // a long one begins at its upper edge
      // Undoes the jump to the last row that write ends with.
      text.showFirstRow();
    }

    elem("chatBg").setVisible(!packets.empty());
    auto& text = elem<RichDisplayer>("chatRd");
    write(text, allLines());
    const Point at = box ? UNDER_THE_BOX : ALONE;
    // Needs the text written above. If the last three rows are 60 high together, the text becomes
    // 59 high and its background 105.
    const float height = text.lastRowsHeight(MOST_ROWS);
    text.setPos(at.x, at.y);
    text.setSize(text.w(), height - 1);
    elem("chatBg").setSize(640, height + 45);
  }
  std::vector<RichRun> allLines() const {
    std::vector<RichRun> all;
    for (const ChatLine& line : packets) {
      // The break goes between two lines and not before the first, so three lines get two breaks.
      if (!all.empty()) all.push_back({.kind = RichRun::Kind::Break, .font = FONT});
      std::ranges::move(analyzeHyperLink(line, styleOf(line.channel)->colour), std::back_inserter(all));
    }
    return all;
  }
  // Where no link is, a touch goes to the map.
  static void write(RichDisplayer& text, std::vector<RichRun> runs) {
    const bool links = std::ranges::any_of(runs, [](const RichRun& run) { return !run.link.empty(); });
    text.setTouches(links ? TOUCH_PRESS : TOUCH_NONE);
    text.clear();
    text.add(std::move(runs));
    text.showLastRow();
  }
  // Who speaks has the colour of his channel, and his words that of the strip.
  static std::vector<RichRun> analyzeHyperLink(const ChatLine& line, const char* colour) {
    const ChannelStyle& style = *styleOf(line.channel);
    const FontRecord font{.defalut_font = FONT, .default_color = colour, .no_change_font = true};
    // Server lines have an empty label and begin with the sender at once.
    const std::string label = *style.label ? Localize_cns(style.label) : "";
    const std::string sender = isHero(line) ? Localize_cns("SELF") : senderLabel(line);
    auto runs = XmlConverter::parseText(
        std::string("#little_space#") + style.colour + XmlConverter::marked(label + sender + Localize_cns("MAOHAO")),
        font);
    // The words are parsed apart from the sender, with the colour passed in. For a server line
    // that gives a cyan sender and navajowhite words; the other channels pass their own colour, so
    // both parts match.
    std::ranges::move(wordsOf(line, font), std::back_inserter(runs));
    return runs;
  }

  // Hides the panels but keeps the stored lines, so the next message appears together with those
  // before it.
  void onTimeOut() {
    blank.stop();
    elem("chatBg").setVisible(false);
    elem("kuafuBg").setVisible(false);
  }

  void onClickHyperLink(const GuiArgs& args) { openChatLink(args.text, {channelOption::ITEM, channelOption::PET}); }

  // A flash in the box tells that somebody speaks to all servers.
  void loadEffect() {
    auto& viewer = elem<ActorViewer>("pearl_actview");
    // While the timer runs the figure is still in the viewer. A second server line within the 4
    // seconds therefore adds no other one and only starts the time anew.
    if (!flash.isLive()) viewer.add(FLASH_EFFECT, true).play("sheen");
    flash.start(FLASH_MS, &ChatTraceFrame::unLoadEffect, this);
  }
  void unLoadEffect() {
    flash.stop();
    elem<ActorViewer>("pearl_actview").clear();
  }

  static bool isHero(const ChatLine& line) { return line.roleId == GetHeroProperty(HERO_ID); }

  std::deque<ChatLine> packets;  // the oldest first
  std::optional<ChatLine> kuafuPacket;
  bool kuafuIsNew = false;  // it has come since the strip was shown
  TimerOwner blank, flash;
};

REGISTER_WND(ChatTraceFrame, {.init = true});

}  // namespace

// Asks the same table as the strip's own filter, so the two cannot disagree.
bool isToldOnMap(int channel) { return styleOf(channel); }
