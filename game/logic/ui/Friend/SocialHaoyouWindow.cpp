// The friends page of the social hub: talks, friends, requests and the blacklist, each a page of its own.

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"

namespace {

constexpr const char* MENU[] = {"HUI_HUA", "TAO_LUN_ZU", "HAOYOU", "SHENQING", "BLACK_BTN_NAME"};

// An entry without a page has no button.
struct SocialHaoyouWindow final : SocialWindowBase {
  using SocialWindowBase::SocialWindowBase;

  void onLoad() override {
    CreateElem({tab("menu", &SocialHaoyouWindow::onChoose)});
    float x = 0;
    for (const char* titleKey : MENU) {
      const auto* make = valueAt(SocialPage::all(), "haoyou/" + std::string(titleKey));
      if (!make) continue;
      CreateElem({checkBox(titleKey, "anNiu_tab", {x, 0, 116, 50}).says(titleKey)});
      elem<Tab>("menu").addItem(elem<CheckBox>(titleKey));
      pages.push_back(
          (*make)(content(), std::string(titleKey) + "_page", {0, 60, content().w(), content().h() - 60}, parentWnd));
      x += 121;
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
