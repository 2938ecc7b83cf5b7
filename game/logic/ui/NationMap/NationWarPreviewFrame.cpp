/*
 * Shows the city of one server: who rules it and what resources it has. showCityPreview stores the
 * server id before the window appears, askServer requests that city, and refresh looks it up by
 * the same id in the cities that nationWar() holds. Until there is an entry for it, the window is
 * drawn without a ruler and without resources.
 */
#include "game/logic/ui/NationMap/NationWarPreviewFrame.h"

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// The city of a server as its neighbours see it.
struct NationWarPreviewFrame final : BaseWnd {
  void setServerIdAndShow(int server) {
    serverID = server;
    showWnd();
  }

  void onLoad() override {
    buildDialog("GLOBAL_NATION_WAR_BTN7", {560, 410});
    CreateElem({
        picture("ornament", "xingXing", {168, 13, 26, 26}).repeated(2, 2, {198, 0}).untouched(),
        panel("owner", "wuPinhengTiao", {30, 84, 500, 124}),
        panel("head_bg", "heiDi", {46, 102, 88, 88}),
        control<UIPetIconBox>("head", {50, 106, 80, 80}).untouched(),
        label("name", "ht_22_lc_stroke", {152, 92, 370, 36}).fits().colour("gold"),
        label("legion", "ht_20_lc", {152, 128, 370, 32}).fits(),
        label("id", "ht_20_lc", {152, 162, 370, 32}),
        label("nobody", "ht_20_lc", {152, 128, 370, 32}).says("GLOBAL_NATION_WAR_CONTENT39").colour("navajowhite"),
        area("rule", {60, 218, 440, 2}).filled({214, 170, 90, 120}),
        label("resource", "ht_22_cc_stroke", {30, 222, 500, 40}).colour("oldlace"),
    });
    // Index 1 is the second of the two ornaments, turned round so that the pair is symmetrical.
    elem("ornament", 1).draws().front()->mirrored = true;
    refreshOn(NATION_CITY);
  }
  void askServer() override { nationWar().sendMsgToGetCityInfo(serverID); }

  void refresh() override {
    // Only the last three digits of the id are shown, so 12045 becomes S45.
    elem("title").setTitle("S" + std::to_string(serverID % 1000) + " " + Localize_cns("GLOBAL_NATION_WAR_BTN7"));
    const G2C_GUOZHAN_CITY* city = valueAt(nationWar().cities, serverID);
    // King is null both while the city is unknown and when its king has id 0, and each line below
    // has to cope with that.
    const WarQueue* king = city && city->king.id ? &city->king : nullptr;
    auto& head = elem<UIPetIconBox>("head");
    king ? head.setPersonIcon(king->id, king->body) : head.emptyIcon();
    // This label lies where the legion line does, which is why that line is emptied when there is
    // no king.
    elem("nobody").setVisible(!king);
    elem("name").setTitle(king ? king->name + " " + levelText(king->level) : "");
    elem("legion").setTitle(king ? Localize_cns("LEGION") + Localize_cns("MAOHAO") + king->facName : "");
    elem("id").setTitle(king ? "ID" + Localize_cns("MAOHAO") + std::to_string(king->id) : "");
    elem("resource").setTitle(city ? Localize_cns("GLOBAL_NATION_WAR_CONTENT38", city->resource) : "");
  }

  int serverID = FIRST_NATION_SERVER;
};

REGISTER_WND(NationWarPreviewFrame);

}  // namespace

void showCityPreview(int server) { windowOf<NationWarPreviewFrame>().setServerIdAndShow(server); }
