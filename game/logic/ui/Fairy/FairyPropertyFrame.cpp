/*
 * Shows the attributes of one companion with their growth, and below them the text of the pearls.
 * Opening stores the id, and each refresh reads the record again by it, so a FAIRY_UPDATE redraws
 * the window with present values. The attribute rows come from one table, which sets both how many
 * elements are made and what goes into them. The pearls are asked of FairySystem by number and do
 * not depend on the companion shown.
 */
#include "game/logic/ui/Fairy/FairyPropertyFrame.h"

#include <cmath>

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/Log.h"

namespace {

// The position in this table is the row on the screen: refresh() uses the same index for the
// field, its two text keys and the repeated elements. A new entry also needs room in the scroll,
// where rows lie 39 apart.
constexpr struct {
  objectField field;
  const char *name, *growth;
} ROWS[] = {{UNIT_FIELD_STRENGTH, "LILIANG", "LILIANGGAIZAOXISHU"},
            {UNIT_FIELD_INTELLECT, "ZHILI", "ZHILIGAIZAOXISHU"},
            {UNIT_FIELD_AGILITY, "MINJIE", "MINJIEGAIZAOXISHU"},
            {UNIT_FIELD_POWER, "TILI", "TILIGAIZAOXISHU"}};
// Read with the pearl's number less one, so it must hold at least FAIRY_PEARLS names.
constexpr const char* PEARL_NAMES[] = {"PEARL_TEXT16", "PEARL_TEXT17", "PEARL_TEXT18", "PEARL_TEXT19"};

// The attributes of a companion, how fast they grow, and what its pearls add.
struct FairyPropertyFrame final : SlideWnd {
  void showFairyPropertyFrame(int64_t fairy, BaseWnd* opener) {
    fairyId = fairy;
    showWnd(opener);
  }

  bool hasSubject() const override { return FairySystem::getInstance().getFairyInfo(fairyId); }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("NENGLIXIANGQING", {.layer = Layer::Top, .size = {640, 560}});
    mRootFrame->setModal(true, SKILL_TIPS);
    CreateElem({
        panel("rows_bg", "tips_xinXiDiTiao", {24, 74, 592, 176}),
        scroll("rows", {24, 80, 592, 164}),
        richText("attribute", {26, 6, 270, 36}).in("rows").repeated(std::size(ROWS), 1, {0, 39}),
        richText("growth", {316, 6, 260, 36}).in("rows").repeated(std::size(ROWS), 1, {0, 39}),
        panel("pearls_bg", "tips_xinXiDiTiao", {24, 262, 592, 148}),
        richText("pearls", {44, 276, 552, 124}),
        richText("tips", {24, 436, 490, 100}),
    });
    elem<RichDisplayer>("pearls").setRowDistance(6);
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), "#GANTANHAO" + Localize_cns("FAIRY_LEVEL_TIPS3"),
                 {.defalut_font = "ht_18_lc"});
    // Asked once, when the window is built. refreshPearlPro() writes its text whether or not the
    // part is visible.
    const bool pearls = RoleSystem::chenkFunctionIsOpen("fairyPearl");
    for (const char* part : {"pearls", "pearls_bg"}) elem(part).setVisible(pearls);
    refreshOn(FAIRY_UPDATE);
  }

  void refresh() override {
    const FairyRecord* fairy = FairySystem::getInstance().getFairyInfo(fairyId);
    if (!fairy) return Log::Error("FairyPropertyFrame.refreshFrame fairyInfo is not Exist");
    for (size_t i = 0; i < std::size(ROWS); ++i) {
      const auto& [field, name, growth] = ROWS[i];
      write("attribute", i, name, numberText(fairy->property(field)));
      // The ratio becomes a percentage rounded to the nearest whole number: 1.256 gives 125.6 and
      // is shown as 126%.
      write("growth", i, growth, std::to_string(std::lround(fairy->ratio(field) * 100)) + "%");
    }
    refreshPearlPro();
  }

  // `key` is localised here, while `value` must come as finished text.
  void write(const char* column, size_t row, const char* key, const std::string& value) {
    AddRdContent(elem<RichDisplayer>(column, row),
                 XmlConverter::coloured("darksalmon", Localize_cns(key)) + "#rf  " + value,
                 {.defalut_font = "ht_24_lc"});
  }

  // Builds one text for all pearls, a line each, and sets it in a single call. Pearls count from
  // 1.
  void refreshPearlPro() {
    const FairySystem& system = FairySystem::getInstance();
    std::string text;
    for (int i = 1; i <= FAIRY_PEARLS; ++i) {
      const FairyPearl* pearl = system.getPearlInfo(i);
      const std::string name = Localize_cns(PEARL_NAMES[i - 1]) + Localize_cns("MAOHAO");
      // A pearl that is absent, has level 0 or has no words gets the PEARL_TEXT20 line. The test
      // for empty words must stay ahead of words[0], which picks the colour.
      if (pearl && pearl->level > 0 && !pearl->words.empty())
        text += XmlConverter::coloured(system.getPearlRangeColor(pearl->words[0], pearl->value).colour,
                                       name + system.pearlText(i, pearl->level, pearl->words, pearl->value));
      else
        text += XmlConverter::coloured("navajowhite", name + Localize_cns("PEARL_TEXT20"));
      text += "#br";
    }
    AddRdContent(elem<RichDisplayer>("pearls"), text, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  }

  int64_t fairyId = 0;
};

REGISTER_WND(FairyPropertyFrame);

}  // namespace

void showFairyPropertyFrame(int64_t fairyId, BaseWnd* opener) {
  windowOf<FairyPropertyFrame>().showFairyPropertyFrame(fairyId, opener);
}
