// The friends page of the social hub: talks, friends, requests and the blacklist, each a page of its own.

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "launch/define.h"
#include "launch/framework/SdkHelper.h"

namespace {

constexpr const char* MENU[] = {"HUI_HUA", "TAO_LUN_ZU", "HAOYOU", "SHENQING", "BLACK_BTN_NAME", "TEAM_BUTTON_FRIEND"};

// Where the platform knows friends of the player.
bool knowsFriends() { return !launcher().GAME_FRESH && SdkHelper::getInstance().getBoolConfigDef("InviteFacebook"); }

// An entry without a page has no button.
struct SocialHaoyouWindow final : SocialWindowBase {
  using SocialWindowBase::SocialWindowBase;

  void onLoad() override {
    CreateElem({tab("menu", &SocialHaoyouWindow::onChoose)});
    const float width = content().w() / (knowsFriends() ? 6 : 5);
    float x = 0;
    for (const std::string titleKey : MENU) {
      if (titleKey == "TEAM_BUTTON_FRIEND" && !knowsFriends()) continue;
      const auto* make = valueAt(SocialPage::all(), "haoyou/" + titleKey);
      if (!make) continue;
      CreateElem({checkBox(titleKey, "anNiu_tab", {x, 0, width - 5, 50}).says(titleKey, "ht_18_cc_stroke")});
      elem<Tab>("menu").addItem(elem<CheckBox>(titleKey));
      pages.push_back((*make)(content(), titleKey + "_page", {0, 60, content().w(), content().h() - 60}, parentWnd));
      x += width;
    }
  }
  void onUnLoad() override { pages.clear(); }

  void refresh() override {
    for (size_t i = 0; i < pages.size(); ++i)
      if (i != chosen) pages[i]->hideWindow();
    elem<Tab>("menu").select(int(chosen));
    pages[chosen]->showWindow();
  }

  void onHide() override {
    for (const auto& page : pages) page->hideWindow();
    chosen = 0;
  }

  void onChoose(const GuiArgs& args) {
    chosen = size_t(args.index);
    parentWnd.refreshFrame();
  }

  size_t chosen = 0;
  std::vector<Own<SocialWindowBase>> pages;
};

const SocialPage FRIENDS("haoyou", &SocialPage::make<SocialHaoyouWindow>);

}  // namespace
