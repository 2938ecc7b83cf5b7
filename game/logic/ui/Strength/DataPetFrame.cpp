/*
 * Shows how one pet fares in a contest: two bands of other pets, and below them the stones with
 * the lowest win rates. showDataPetFrame() merely sends a request; the window opens when the
 * answer reaches updateWnd() by way of onDetail(), provided that asked accepts its entry. The
 * answer is kept in detail, and refresh() draws everything from there. Changing the tab thus needs
 * no new request.
 */
#include "game/logic/ui/Strength/DataPetFrame.h"

#include <algorithm>

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/strength/DataSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Gem/ElemGemInfoFrame.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr Size ROW{585, 210};
constexpr int SHOWN = 4, COLOURS = 4;
enum Tabs : int { MAGIC_STONES, ELEMENT_STONES };

struct Stone {
  std::string icon, frame;
  UsageRecord usage;
  // The number below the win rate: wins for a magic stone, all battles for an element stone.
  int counted = 0;
  // What a touch does travels with the stone, so the list needs no case for the two sorts.
  Handler<Point> touched;
};
struct StoneRow {
  std::string caption;
  std::vector<Stone> stones;  // the worst first, and no more than are shown
};

// How a pet fares in a contest: who fells it, who stands beside it, and which of its stones serve it worst.
struct DataPetFrame final : UnfoldWnd {
  void ask(opStatisticType type, int pet) {
    // Noted before the request goes out, so that updateWnd() can compare the answer with it.
    asked.askToOpen(pet);
    DataSystem::applyPetDetailData(type, pet);
  }
  void updateWnd(const G2C_STATISTICS_PET& told) {
    // An answer that isn't accepted leaves detail and the window as they were.
    if (!asked.take(told.entry)) return;
    detail = told;
    showOutOf("DataFrame");
  }
  // Entry 0 stands for no pet. refresh() looks up the entry without a check, so there must be one
  // before it runs.
  bool hasSubject() const override { return detail.entry; }

  void onLoad() override {
    opensFrom = "DataFrame";
    buildScreen("DATA_TIPS6", Layer::Top);
    beginsAnew = true;
    // The order must be that of Tabs, because onClickTab() casts the index. The element stones
    // come last, so leaving them out doesn't shift the other tab.
    std::vector<std::string> kinds{"GEN_TIPS1"};
    if (RoleSystem::chenkFunctionIsOpen("elementStone")) kinds.emplace_back("ELEM_GEM_TXT21");
    addBand("killer", "DATA_TIPS12", 74);
    addBand("partner", "DATA_TIPS15", 226);
    CreateElem({
        tabs("checkBox", {20, 380, 600, 54}, std::move(kinds), &DataPetFrame::onClickTab),
        scroll("stones", {28, 442, 596, 410}),
        richText("note", {28, 866, 480, 70}),
    });
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("DATA_TIPS23"), {.defalut_font = "ht_18_lc"});

    stones.create(elem<Scroll>("stones"), {.row = ROW, .none = "DATA_NO_STONES"},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
                      label("caption", "ht_20_cc_stroke", {20, 6, ROW.w - 40, 30}),
                      label("rates", "ht_18_lc", {14, 132, 110, 28}).says("DATA_TIPS20"),
                      label("counts", "ht_18_lc", {14, 166, 110, 28}).says("DATA_TIPS21"),
                      panel("frame", "", {140, 40, 88, 88}).repeated(SHOWN, SHOWN, {112, 0}),
                      button("stone", "", {7, 7, 74, 74}).in("frame"),
                      label("rate", "ht_18_cc", {-10, 92, 108, 28}).in("frame").colour("orange"),
                      label("count", "ht_18_cc", {-10, 126, 108, 28}).in("frame"),
                  },
                  {&DataPetFrame::fillRow, this});
    // touchedCell() is the place within the row. fillRow() hides the frames beyond the last stone,
    // so a frame that can be touched has a stone at that index; at() would throw otherwise.
    stones.on("stone",
              {[this](const StoneRow& touched) { touched.stones.at(stones.touchedCell()).touched(stones.touchedAt()); },
               this});
  }
  // The name is the prefix by which fillBand() finds the parts again. Four heads of 84, each 136
  // further on, start at 54, 190, 326 and 462; the last ends at 546, which leaves 54 on the right
  // as on the left.
  void addBand(const std::string& name, const char* titleKey, float y) {
    CreateElem(
        {panel(name + "_bg", "tips_xinXiDi", {20, y, 600, 144}),
         label(name + "_title", "ht_20_lc_stroke", {20, 4, 560, 32}).in(name + "_bg").says(titleKey).colour("gold"),
         label(name + "_none", "ht_18_cc", {20, 44, 560, 84}).in(name + "_bg").says("DATA_NOBODY"),
         control<UIPetIconBox>(name, {54, 44, 84, 84})
             .repeated(SHOWN, SHOWN, {136, 0})
             .in(name + "_bg")
             .on(MOUSE_UP, &DataPetFrame::onClickPet)});
  }

  void forget() override { curTab = MAGIC_STONES; }
  void onClickTab(const GuiArgs& args) {
    curTab = Tabs(args.index);
    refresh();
  }
  // The entry is read from the box itself, since its index refers to the sorted copy in
  // fillBand(), not to the list in detail.
  void onClickPet(const GuiArgs& args) { showKindOfPet(dynamic_cast<UIPetIconBox&>(*args.window).entry()); }

  void refresh() override {
    elem("title").setTitle(PetSystem::getInstance().config(detail.entry)->Name);
    elem<TabRow>("checkBox").choose(curTab);
    fillBand("killer", detail.killer);
    fillBand("partner", detail.partner);
    stones.show(curTab == MAGIC_STONES ? magicStones() : elementStones());
  }
  // Takes the list by value, because sorting must not disturb detail. The most frequent meetings
  // come first, and equal counts keep the order in which the server sent them. With fewer than
  // four pets the boxes left over are hidden, as they may still hold those of the pet shown
  // before.
  void fillBand(const std::string& name, std::vector<PetMeeting> pets) {
    elem(name + "_none").setVisible(pets.empty());
    std::ranges::stable_sort(pets, std::greater(), &PetMeeting::count);
    for (size_t i = 0; i < SHOWN; ++i) {
      auto& head = elem<UIPetIconBox>(name, i);
      head.setVisible(i < pets.size());
      if (i < pets.size()) head.setPetIcon(pets[i].entry);
    }
  }

  static StoneRow worstOf(std::string caption, std::vector<Stone> stones) {
    // Sorted before the cut, or the first four would stay instead of the worst four. Rates of 60,
    // 20, 50, 40 and 30 percent become 20, 30, 40 and 50.
    std::ranges::stable_sort(stones, {}, [](const Stone& stone) { return stone.usage.rate(); });
    if (stones.size() > SHOWN) stones.resize(SHOWN);
    return {std::move(caption), std::move(stones)};
  }
  std::vector<StoneRow> magicStones() const {
    std::vector<StoneRow> rows;
    // Colours count from 1, while their frames begin one higher: colour 1 has kuang_2. A colour
    // without stones gets no row.
    for (int colour = 1; colour <= COLOURS; ++colour) {
      std::vector<Stone> all;
      // The handler copies id and colour, because it runs at a touch, long after this loop and its
      // reference are gone.
      for (const MagicStoneUsage& stone : detail.magic)
        if (stone.colour == colour)
          all.push_back({.icon = GetItemImageNameByEntryId(stone.id),
                         .frame = "kuang_" + std::to_string(colour + 1),
                         .usage = stone,
                         .counted = stone.winCount,
                         .touched = {[id = stone.id, colour](Point at) { showItemHint(id, at, colour + 1); }}});
      if (all.empty()) continue;
      rows.push_back(worstOf(Localize_cns("DATA_TIPS19", colour), std::move(all)));
    }
    return rows;
  }
  std::vector<StoneRow> elementStones() const {
    std::vector<Stone> all;
    for (const ElemGemUsage& gem : detail.elemGem) {
      // Wins and losses are put into a UsageRecord so that worstOf() and winRateText() can treat
      // these stones like the magic ones.
      const UsageRecord usage{.winCount = gem.winCount, .lostCount = gem.lostCount};
      all.push_back({.icon = getElemGemIcon({.type = gem.type, .level = gem.level}),
                     .frame = "kuang_1",
                     .usage = usage,
                     .counted = usage.battles(),
                     .touched = {[gem](Point) { showElemGemInfoFrame(gem.type, gem.subType, gem.level); }}});
    }
    // No row at all, since a row without stones would count as content and keep DATA_NO_STONES
    // from view.
    if (all.empty()) return {};
    return {worstOf("", std::move(all))};
  }

  static void fillRow(ElemList& row, const StoneRow& shown) {
    row.get("caption").setTitle(shown.caption);
    for (size_t i = 0; i < SHOWN; ++i) {
      const Stone* stone = i < shown.stones.size() ? &shown.stones[i] : nullptr;
      // Stone, rate and count lie in the frame and vanish with it, so the texts of an unused place
      // needn't be cleared.
      row.get("frame", i).setVisible(stone);
      if (!stone) continue;
      row.get("frame", i).setImage(stone->frame);
      row.get("stone", i).setImage(stone->icon);
      row.get("rate", i).setTitle(winRateText(stone->usage));
      row.get("count", i).setTitle(std::to_string(stone->counted));
    }
  }

  Awaited asked;
  G2C_STATISTICS_PET detail;
  Tabs curTab = MAGIC_STONES;
  RecordList<StoneRow> stones;
};

REGISTER_WND(DataPetFrame);

void onDetail(const G2C_STATISTICS_PET& message) { windowOf<DataPetFrame>().updateWnd(message); }
ON_SERVER_MESSAGE(G2C_STATISTICS_PET, onDetail);

}  // namespace

void showDataPetFrame(opStatisticType type, int pet) { windowOf<DataPetFrame>().ask(type, pet); }
