#include "game/logic/fight/FightSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/define.h"
#include "rules/Tables.h"

namespace {

struct UpdateNotice {
  std::string date, text;
  FIELDS(date, text)
};

// What an update has brought, once to each hero: in the run that it began.
struct UpdateNoticeFrame final : BaseWnd {
  void init() override { RegisterEvent(HERO_ENTER_GAME, &UpdateNoticeFrame::onEnterGameCheck, this); }

  void onEnterGameCheck() { FightSystem::getInstance().addEndFightHandler({&UpdateNoticeFrame::showUpdateTips, this}); }
  // Not every update brings news, and nothing is new to somebody who has just begun.
  void showUpdateTips() {
    constexpr int64_t DAY = 86400;
    if (!survivors().g_VersionChange || std::exchange(bShow, true) || !hasSubject()) return;
    Config& config = Config::getInstance();
    const auto& [date, text] = updateList().front();
    const std::string known = date.empty() ? text.substr(0, text.find('\n')) : date;  // a host may give none
    if (config.getRoleSetting("news", "date") == known) return;
    config.setRoleSetting("news", "date", known);
    if (GetServerTime() - RoleSystem::getRoleCreateTime() >= DAY) showWnd();
  }
  bool hasSubject() const override { return !updateList().empty() && !updateList().front().text.empty(); }

  void onLoad() override {
    buildDialog("UPDATE_NOTICE", {660, 960}, Layer::Effect);
    CreateElem({
        label("date", "ht_22_cc", {50, 76, 560, 36}).colour("gold"),
        panel("bg", "tips", {34, 116, 592, 722}),
        richText("content", {54, 128, 552, 696}),
    });
  }

  void refresh() override {
    const UpdateNotice& newest = updateList().front();
    elem("date").setTitle(newest.date);
    elem<RichDisplayer>("content").setRowDistance(6);
    AddRdContent(elem<RichDisplayer>("content"), newest.text, {.defalut_font = "ht_24_cc", .default_color = "oldlace"});
  }

  static const std::vector<UpdateNotice>& updateList() { return tableRows<UpdateNotice>("Welfare/updates.csv"); }

  bool bShow = false;  // this run's have had their time
};

REGISTER_WND(UpdateNoticeFrame, {.init = true});

}  // namespace
