// Two ways out of the game to tell others what the player thinks of it: the platform's shop, and the official page.

#include "engine/device/Device.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

// What both pages share. A derived page calls build() from its onLoad() with the keys of its texts
// and supplies onAppraise(), which the button reaches as a virtual call.
struct AppraisePage : WelfarePage {
  using WelfarePage::WelfarePage;
  void build(const char* text, const char* buttonText) {
    CreateElem({
        panel("bg", "tips", {20, 20, 600, 200}),
        richText("explain", {44, 40, 552, 160}),
        button("go", "anNiu2_default", {190, 500, 260, 84}, &AppraisePage::onAppraise).says(buttonText),
    });
    AddRdContent(elem<RichDisplayer>("explain"), Localize_cns(text),
                 {.defalut_font = "ht_28_lc_stroke", .default_color = "cyan"});
  }
  virtual void onAppraise() = 0;
};

struct ShopAppraiseWindow final : AppraisePage {
  using AppraisePage::AppraisePage;
  void onLoad() override { build("LABEL_SHANGCHENGPINGJIA", "QIANWANGPINGJIA"); }
  void onAppraise() override { RoleSystem::openShopScore(); }
};

// Whoever comes back from the official page is thanked.
struct FBAppraiseWindow final : AppraisePage {
  using AppraisePage::AppraisePage;

  void onLoad() override {
    build("FB_APPRAISE_CONTENT", "FB_APPRAISE_CONTENT2");
    CreateElem({
        label("reward", "ht_24_cc", {20, 240, 600, 40}).says("FB_APPRAISE_CONTENT1").colour("gold"),
        panel("reward_box", "duiHuanJiangLiDi", {170, 290, 300, 180}),
        panel("reward_cell", "kuang05", {90, 30, 120, 120}).in("reward_box"),
        picture("frame", "kuang_1", {7, 7, 106, 106}).in("reward_cell"),
        control<ItemIcon>("prize", {12, 12, 96, 96}).in("reward_cell"),
    });
    elem<ItemIcon>("prize").isFramed = false;
    // The resume is heard while the page is shown, which is how the return from the browser is
    // noticed.
    whileShown(GAME_RESUME, &FBAppraiseWindow::onGameResume);
  }
  // Forgets a visit from an earlier showing, so a resume without a new touch on the button asks
  // for nothing.
  void onShow() override { bComment = false; }
  void refresh() override {
    const auto& prizes = tableRows<SharePrize>("Welfare/DailySharePrize.csv");
    // Null when the table has no row with this key; the icon is then left as it is, as it is for a
    // row without rewards.
    const SharePrize* prize = findBy(prizes, &SharePrize::key, std::string(FAN_SCORE));
    // The prize as it will come, also when it is no diamonds.
    if (prize && !prize->reward.empty()) showWithCount(elem<ItemIcon>("prize"), prize->reward.front());
  }

  void onAppraise() override {
    // Set before the browser opens, because the game may be sent to the background by it and the
    // resume looks at this flag.
    bComment = true;
    const std::string address = SdkHelper::getInstance().getStringConfigDef("OfficialUrl");
    if (!address.empty()) Engine::current().device.openBrowser(address);
  }
  void onGameResume() {
    // Reads and clears the flag in one step, so one touch leads to one request however often the
    // game resumes afterwards.
    if (std::exchange(bComment, false)) Send<C2G_PLAT_DAILY_SHARE>({FAN_SCORE});
  }

  bool bComment = false;  // the player has gone there
};

bool isSetOn(const char* key) { return SdkHelper::getInstance().getBoolConfigDef(key); }
// On an iPhone or iPad the answer is no whatever the settings say; elsewhere the setting decides.
bool hasShop() {
  const Platform platform = Engine::current().device.platform;
  return platform != Platform::IPhone && platform != Platform::IPad && isSetOn("IsShopAppComment");
}

const RegisterPage<ShopAppraiseWindow> SHOP(
    {.name = "ShopAppraiseWindow", .titleKey = "SHANGCHENGPINGJIA", .order = 6, .isOffered = [](WelfareHub& hub) {
       // Both must hold, and the gift is asked about only where there is a shop.
       return hasShop() && isGiftOffered<32, false>(hub);
     }});
const RegisterPage<FBAppraiseWindow> OFFICIAL_PAGE(
    {.name = "FBAppraiseWindow", .titleKey = "FB_APPRAISE", .order = 7, .isOffered = [](WelfareHub& hub) {
       // Players in English get the page even where the setting is off, but the gift must be on
       // offer for them too.
       return (isSetOn("IsFBComment") || isEnglish()) && isGiftOffered<33, false>(hub);
     }});

}  // namespace
