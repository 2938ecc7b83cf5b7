/*
 * Presents the winning alliance in a dialog with a button to praise it. The window listens from
 * the start of the program: showing the window named by DOOR rearms it, and the next
 * UNION_WAR_GAME that allows praise opens it if that window is still visible. Once open, it asks
 * for the winners and redraws when they or the game state arrive.
 */
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// Wider than the 150 of a legion's area, which leaves a gap of 10 between neighbours.
constexpr float PITCH = 160;

// The alliance that has won the war across servers, and who leads its legions.
struct GlobalUnionWarWinnerFrame final : SlideWnd {
  // No button leads here: it shows beside how far the war is, once each time that the player looks at that.
  static constexpr auto DOOR = "GlobalUnionWarActivityInfoFrame";
  void init() override {
    RegisterEvent(UI_SHOW, &GlobalUnionWarWinnerFrame::onShown, this);
    RegisterEvent(UNION_WAR_GAME, &GlobalUnionWarWinnerFrame::onGame, this);
  }
  // Showing the other window again allows one more appearance here.
  void onShown(const UIShowEvent& shown) {
    if (shown.window->classname() == DOOR) hasCome = false;
  }
  void onGame() {
    if (!war().game || !war().game->praise || !WngMrg::getInstance().isVisible(DOOR)) return;
    // The flag is set in the same step as it is read, so further game messages during one visit do
    // not bring the dialog back after the player has closed it.
    if (!std::exchange(hasCome, true)) showWnd();
  }

  void onLoad() override {
    buildDialog("GLOBAL_UNION_WAR_TITLE2", {640, 640}, {"", &GlobalUnionWarWinnerFrame::onPraise, "praise"});
    CreateElem({
        richLabel("praise_text", "ht_24_cc_stroke_saddlebrown", {0, 0, 230, 84})
            .in("praise")
            .says("GLOBAL_UNION_WAR_CONTENT13"),
        richText("text", {40, 84, 560, 120}).untouched(),
        panel("line", "zhiTiao", {40, 214, 560, 6}),
        area("legion", {0, 250, 150, 250}).repeated(opUnionConfig::places, opUnionConfig::places, {PITCH, 0}),
        control<UIPetIconBox>("head", {20, 10, 110, 110}).in("legion"),
        label("name", "ht_20_cc_stroke", {0, 134, 150, 32}).fits().in("legion"),
    });
    elem<RichDisplayer>("text").setCentred(true, true);
    refreshOn(UNION_WAR_WINNER, UNION_WAR_GAME);
  }
  void askServer() override { war().ask(UnionWarAsk::Winner); }
  void onShow() override {
    SlideWnd::onShow();
    GuideSystem::getInstance().leaveWaiting(PRAISE_TIPS);  // he may think about it
  }

  void refresh() override {
    // As long as the game state is unknown the button is not grey. It turns grey once the state
    // says that praise is no longer possible.
    elem("praise").setGrey(war().game && !war().game->praise);
    std::vector<UnionWinner> winner = war().winner;
    // Works on a copy, cut to the number of areas built in onLoad(), so a longer list cannot reach
    // past them.
    winner.resize(std::min(winner.size(), size_t(opUnionConfig::places)));
    std::string names, legions;
    for (size_t i = 0; i < size_t(opUnionConfig::places); ++i) {
      elem("legion", i).setVisible(i < winner.size());
      if (i >= winner.size()) continue;
      // The areas are centred by how many there are: three stand at 80, 240 and 400, a single one
      // at 240.
      elem("legion", i).setPos((640 - PITCH * float(winner.size())) / 2 + PITCH * float(i), 250);
      elem<UIPetIconBox>("head", i).setPersonIcon(winner[i].body);
      elem("name", i).setTitle(winner[i].name);
      // These names go into rich text, where markup signs would be read as such, so they are
      // escaped. The label above takes the name as it is.
      names += (i ? "," : "") + XmlConverter::escape(winner[i].name);
      legions += (i ? "," : "") + XmlConverter::escape(winner[i].legion);
    }
    AddRdContent(elem<RichDisplayer>("text"),
                 winner.empty() ? "" : Localize_cns("GLOBAL_UNION_WAR_CONTENT12", names, legions),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
  }

  void onPraise() { war().ask(UnionWarAsk::Praise); }

  static GlobalUnionWar& war() { return GetActivity<GlobalUnionWar>(); }
  bool hasCome = false;
};

// With init the events are registered before the window has ever been opened. It needs this, as it
// opens itself in answer to one of them.
REGISTER_WND(GlobalUnionWarWinnerFrame, {.init = true});

}  // namespace
