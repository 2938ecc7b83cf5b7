/*
 * Lists the legions of the global elite fight with logo, name, server and number. askServer
 * requests the list, LEGION_FIGHTS_INFO brings a refresh, and fillRow then sets each row from one
 * legion record.
 */
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The legions of all servers that meet in the elite fight.
struct GlobalLegionTofightFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("LEGION_FGIHT_TEXT14", {.look = "Wnd/template12", .layer = Layer::Top});
    CreateElem({scroll("scroll", {7, 76, 626, 764})});
    fightersList.create(elem<Scroll>("scroll"), {.row = {576, 120}, .gap = 8, .centred = true},
                        {
                            panel("bg", "wuPinhengTiao", {0, 0, 576, 120}),
                            panel("logo_bg", "heiDi", {10, 8, 104, 104}),
                            picture("logo", "", {16, 14, 92, 92}),
                            label("name", "ht_24_lc_stroke", {130, 16, 420, 38}).fits().colour("gold"),
                            label("server", "ht_20_lc", {130, 64, 280, 32}),
                            label("number", "ht_20_rc", {400, 64, 156, 32}).colour("navajowhite"),
                        },
                        {&GlobalLegionTofightFrame::fillRow, this});
    refreshOn(LEGION_FIGHTS_INFO);
  }

  void askServer() override { Send<C2G_FACELITESERVER_APPLY_LIST>(); }

  // True picks the global fight of the two. An EliteWnd would get this from isGlobal, but this
  // window is a plain BaseWnd and belongs to the global fight alone, so the choice is fixed.
  void refresh() override { fightersList.show(eliteFight(true).legions); }

  void fillRow(ElemList& row, const EliteLegion& legion) {
    // The number is filled up to two digits: logo 7 becomes junTuanTBxiao_07 and logo 12 becomes
    // junTuanTBxiao_12.
    row.get("logo").setImage(format("junTuanTBxiao_%02d", legion.legionILogo));
    row.get("name").setTitle(legion.legionIName);
    // Server 3 appears as S3 after the localized words.
    row.get("server").setTitle(Localize_cns("LEGION_FGIHT_TEXT15") + " S" + std::to_string(legion.serverId));
    row.get("number").setTitle(Localize_cns("LEGION_FGIHT_TEXT16") + " " + std::to_string(legion.legionId));
  }

  RecordList<EliteLegion> fightersList;
};

REGISTER_WND(GlobalLegionTofightFrame);

}  // namespace
