#include "game/logic/ui/Deal/DealItemFrame.h"

#include <algorithm>

#include "game/logic/sound/GameSound.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

class DealItemFrame final : public SlideWnd, public wnd::DealItemFrame {
  void setItemAndShow(const Item& item, Handler<int> func, DealType type, int each) override {
    itemId = item.data.id;
    callback = std::move(func);
    windowType = type;
    changeInfo = std::max(each, 1);
    curNum = 0;
    showWnd();
    fillCard(item);
    refresh();
  }

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 0, 635, 685});
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    elem("return").on(MOUSE_UP, {&DealItemFrame::slideOut, this});
    CreateElem({
        {.index_type = LABEL, .name = "card", .scale_image = "tips_xinXiDi", .x = 22, .y = 78, .w = 590, .h = 200},
        {.index_type = LABEL, .name = "icon", .x = 52, .y = 106, .w = 100, .h = 100},
        {.index_type = LABEL, .name = "frame", .image = "kuangKong_white", .x = 46, .y = 100, .w = 112, .h = 112},
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 180, .y = 100, .w = 400, .h = 40},
        {.index_type = LABEL, .name = "owned", .font = "ht_20_lc", .color = colourNamed("navajowhite"), .x = 180, .y = 142, .w = 400, .h = 30},
        {.index_type = RICH_DISPLAYER, .name = "tips", .x = 180, .y = 178, .w = 410, .h = 80},
        {.index_type = LABEL, .name = "choose_title", .font = "ht_24_lc", .x = 60, .y = 310, .w = 260, .h = 40},
        {.index_type = RICH_DISPLAYER, .name = "choose_num", .x = 330, .y = 314, .w = 240, .h = 40},
        {.index_type = BUTTON, .name = "up_btn", .image = "jianHao_minus", .x = 50, .y = 370, .w = 64, .h = 64, .event_name = MOUSE_UP, .fun_index = &DealItemFrame::onMinus},
        {.index_type = SLIDER, .name = "choose_slider", .x = 130, .y = 380, .w = 374, .h = 44, .event_name = SLIDER_MOVE, .fun_index = &DealItemFrame::onSliderChange},
        {.index_type = BUTTON, .name = "next_btn", .image = "jiaHao_plus", .x = 520, .y = 370, .w = 64, .h = 64, .event_name = MOUSE_UP, .fun_index = &DealItemFrame::onPlus},
        {.index_type = LABEL, .name = "choose_money", .font = "ht_24_cc", .color = colourNamed("navajowhite"), .x = 60, .y = 456, .w = 515, .h = 40},
        {.index_type = BUTTON, .name = "sure_btn", .font = "ht_28_cc_stroke_saddlebrown", .color = Colour{}, .image = "anNiu2_default", .x = 212, .y = 560, .w = 210, .h = 84,
         .event_name = MOUSE_UP, .fun_index = &DealItemFrame::onClickSure},
    });
    elem("icon").addDraw(Draw::Kind::WidgetImage);
    whileShown(HERO_INFO_UPDATE, &DealItemFrame::refresh);
    whileShown(ITEM_UPDATE, &DealItemFrame::refresh);
  }

  void fillCard(const Item& item) {
    elem("icon").setImage(item.icon());
    elem("frame").setImage(GetItemQualityImageNameByEntryId(item.data.entry));
    elem("name").setTitle(item.getName());
    elem("name").setTitleColour(qualityColour(item.ref->quality));
    AddRdContent(elem<RichDisplayer>("tips"), item.ref->tips, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    const std::string verb = Localize_cns(windowType == DEAL_USE ? "USE" : "COMPOSE");
    elem("title").setTitle(verb);
    elem("sure_btn").setTitle(verb);
    elem("choose_title").setTitle(verb + " " + Localize_cns("DEAL_SHULIANG"));
  }

  // The bounds, anew: what was chosen stays within them. The item may be gone.
  void refresh() {
    const Item* item = ItemSystem::getInstance().find(itemId);
    const int owned = item ? item->data.count : 0;
    elem("owned").setTitle("x" + std::to_string(owned));
    maxNum = windowType == DEAL_USE ? owned : owned / changeInfo;
    const bool first = curNum == 0;
    curNum = first && windowType == DEAL_COMPOSE ? maxNum : std::clamp(curNum, std::min(1, maxNum), maxNum);
    for (const char* name : {"up_btn", "next_btn", "choose_slider", "sure_btn"}) elem(name).setEnabled(maxNum > 0);
    elem<Slider>("choose_slider").setRange(std::min(1, maxNum), maxNum);
    showNumber();
  }

  void showNumber() {
    elem<Slider>("choose_slider").setValue(curNum);
    AddRdContent(elem<RichDisplayer>("choose_num"), format("#lime%s/#navajowhite%s", XmlConverter::escape(std::to_string(curNum)), XmlConverter::escape(std::to_string(maxNum))));
    elem("choose_money").setTitle(Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", changeInfo * curNum));
  }

  void choose(int number) {
    curNum = std::clamp(number, std::min(1, maxNum), maxNum);
    showNumber();
  }
  void onMinus() { choose(curNum - 1); }
  void onPlus() { choose(curNum + 1); }
  void onSliderChange(const GuiArgs& args) { choose(args.index); }

  void onClickSure() {
    if (curNum < 1) return;
    const Handler<int> chosen = callback;  // it may open the next dialog
    const int count = curNum;
    hideWnd();
    GameSound::playEffect("effect_jiaoyi");
    chosen(count);
  }

  int64_t itemId = 0;
  Handler<int> callback;
  DealType windowType = DEAL_USE;
  int changeInfo = 1, maxNum = 0, curNum = 0;
};

REGISTER_WND(DealItemFrame, {.path = "Deal/DealItemFrame"});

}  // namespace
