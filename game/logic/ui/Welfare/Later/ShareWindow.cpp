/*
 * Offers to share a picture on one of three networks and passes on what came of it. A touch on a
 * row notes the network and starts its share function; the outcome comes back later as
 * SHARE_RETURN and goes to ShareSystem together with the noted network. The text of a row depends
 * on whether the hero's save record already holds a share for it.
 */
#include "game/logic/activity/ShareSystem.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "rules/Welfare.h"

namespace {

constexpr Event<Value> SHARE_RETURN{"SHARE_RETURN"};

// What sets one row apart from another: its image, its key in the FIRST_SHARES record, the
// function that starts the sharing, and the type under which the outcome is handed in. The last
// two must belong to the same network.
struct Network {
  const char *logo, *record;
  void (*share)();
  ShareTypeIndex type;
};
const std::vector<Network> NETWORKS = {
    {"weiBoLOGO", "xinLang", &ShareSystem::sharePicToSianWeibo, ShareTypeIndex::XinLangShare},
    {"weiXinLOGO", "weiXin", &ShareSystem::sharePicToWXZone, ShareTypeIndex::WeiXinShare},
    {"TXweiBoLOGO", "qq", &ShareSystem::sharePicToQQZone, ShareTypeIndex::QQShare},
};

// A picture of the game for the player's friends elsewhere.
struct ShareWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        scroll("scroll", {20, 10, 604, 520}),
        picture("hint_icon", "tanHao", {40, 564, 26, 30}).untouched(),
        label("hint", "ht_20_lc", {76, 560, 520, 40}).says("SHARE_HIMI4").colour("navajowhite"),
    });
    rows.create(elem<Scroll>("scroll"), {.row = {590, 150}, .gap = 18},
                {
                    panel("bar", "fenXiangTiao", {0, 0, 590, 150}),
                    picture("logo", "", {30, 35, 80, 80}).untouched(),
                    richLabel("shared", "ht_22_lc", {140, 50, 430, 50}).untouched(),
                },
                {[](ElemList& elems, const Network& network) {
                  // No entry under the network's key means that it has not been shared yet, which
                  // picks SHARE_HIMI3 over SHARE_HIMI2.
                  const bool isFirst = getSaveRecord(FIRST_SHARES)[network.record].isNothing();
                  elems.get("logo").setImage(network.logo);
                  elems.get("shared").setTitle(Localize_cns(isFirst ? "SHARE_HIMI3" : "SHARE_HIMI2"));
                }});
    rows.on("", {&ShareWindow::onClickShareBtn, this});
    refreshOn(HERO_INFO_UPDATE);
    whileShown(SHARE_RETURN, &ShareWindow::onShareReturn);
  }
  void refresh() override { rows.show(NETWORKS); }

  void onClickShareBtn(const Network& network) {
    // Noted before the call: the outcome does not say which network it is about, and if it came
    // during share(), an older type would still stand here.
    curShare = network.type;
    network.share();
  }
  void onShareReturn(const Value& outcome) {
    // Empty until the first touch, so an outcome that no row has started is dropped.
    if (curShare) ShareSystem::onShareReturn(*curShare, outcome);
  }

  std::optional<ShareTypeIndex> curShare;
  RecordList<Network> rows;
};

const RegisterPage<ShareWindow> PAGE({.name = "ShareWindow", .titleKey = "SHARE_HIMI1", .order = 9});

}  // namespace
