/*
 * Offers the doors to the four markets: selling, buying, black market and auction house. addDoor()
 * builds each door with its hint and ties it to the function that opens its market. refresh() runs
 * the guide's checks, which can keep the selling door shut, and the menu button registered at the
 * end leads here.
 */
#include "game/logic/ui/Deal/DealFrame.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Deal/AuctionHouseFrame.h"
#include "game/logic/ui/Deal/BlackMarketFrame.h"
#include "game/logic/ui/Deal/GoodBuyFrame.h"
#include "game/logic/ui/Deal/GoodSellFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/GateMark.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

// Made of the menu and the name under which the button is registered below. The window unfolds
// from there, so a change of either must be made here too.
constexpr auto WAY = "MainMenuFrame/shop_btn";

// The trading centre. It stays below the market that a door opens.
struct DealFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("DEALHINI5", {.look = "Wnd/template14", .back = "BUTTON_CLOSE"});
    elem("bg").setImage("jiaoYiSuo");
    // Covers the same rectangle as the selling door and is created before it, so that it lies
    // underneath.
    CreateElem({panel("sell_btn_tips", "anNiu16_default", {55, 256, 530, 112})  // touched while the door above is shut
                    .says("GOOD_SELL", "ht_28_cc_stroke_saddlebrown")
                    .on(MOUSE_UP, &DealFrame::onClickBtnTips)});
    addDoor("sell_btn", "GOOD_SELL", "tips1", "DEALHINI6", 256, "GoodSellFrame", &showGoodSellFrame);
    addDoor("buy_btn", "GOOD_BUY", "tips2", "DEALHINI7", 408, "GoodBuyFrame", &showGoodBuyFrame);
    addDoor("blackMarket_btn", "BLACK_MARKET", "tips3", "BLACK_MARKET_CONTENT2", 560, "BlackMarketFrame",
            &showBlackMarketFrame);
    addDoor("AH_btn", "AH_TITLE1", "tips4", "AH_CONTENT1", 712, "AuctionHouseFrame", &showAuctionHouseFrame);
    // Decided once, at loading, by the same function that the way to the auction house asks about.
    elem("AH_btn").setVisible(RoleSystem::chenkFunctionIsOpen("MountsShop"));
    opensFrom = WAY;
  }

  // The hint sits inside the button, right at its lower edge of 112, so it moves and hides with
  // the door. Window names and functions are kept as bare pointers; pass literals and free
  // functions, which outlive the window.
  void addDoor(const std::string& name, const char* title, const char* tips, const char* hint, float y,
               const char* window, void (*open)()) {
    CreateElem({
        button(name, "anNiu16_default", {55, y, 530, 112}).says(title, "ht_28_cc_stroke_saddlebrown"),
        richText(tips, {0, 112, 530, 30}).in(name).untouched(),
    });
    elem(name).on(MOUSE_UP, {[this, window, open] {
                               // The market is opened first and then pushed by its name, which
                               // must be the class name of the window that open() shows.
                               open();
                               pushShowWnd(window, false);  // it goes with this one
                             },
                             this});
    auto& line = elem<RichDisplayer>(tips);
    line.setCentred(true, false);
    AddRdContent(line, "#GANTANHAO" + Localize_cns(hint),
                 {.defalut_font = "HT_18_lc_stroke_ublack", .default_color = "linen", .no_change_font = true});
  }

  void refresh() override {
    // Takes the mark from the menu button; "shop" is the tips name in its registration.
    GuideSystem::getInstance().clearBtnTips("shop");
    // A shut door lets the touch through to the panel beneath, whose handler tells why. Asked at
    // each refresh, so the door opens once the function does.
    elem("sell_btn").setEnabled(GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_RESELL));
    showGate(elem("sell_btn"), GuideFuncDefine::FIELD_FUNC_RESELL);
  }
  void onClickBtnTips() { tip("OPEN_DEAL_SELL_TIPS"); }
};

REGISTER_WND(DealFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});
const RegisterMenuButton SHOP({.menu = "MainMenuFrame",
                               .name = "shop_btn",
                               .titleKey = "MENU_SHOP",
                               .image = "jinBi",
                               .order = 5,
                               .window = "DealFrame",
                               .function = GuideFuncDefine::FIELD_FUNC_JIAOYI,
                               .tips = "shop",
                               .open = &showDealFrame});

}  // namespace

void showDealFrame() { windowOf<DealFrame>().showOutOf(WAY); }
