#include "game/logic/ui/Item/ItemHint.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace wnd {
struct ItemHintFrame {
  virtual void setItemAndShow(const Item& item, Point at) = 0;
};
}  // namespace wnd

namespace {

constexpr float WIDTH = 380, HEIGHT = 300;

class ItemHintFrame final : public BaseWnd, public wnd::ItemHintFrame {
  void setItemAndShow(const Item& item, Point at) override {
    showWnd();
    elem("icon").setImage(item.icon());
    elem("frame").setImage(GetItemQualityImageNameByEntryId(item.data.entry));
    elem("name").setTitle(item.getName());
    elem("name").setTitleColour(qualityColour(item.ref->quality));
    elem("count").setTitle(item.ref->isEquip() ? Localize_cns("QIANGHUADENGJI") + ": " + std::to_string(item.data.enhance_level) : "x" + std::to_string(item.data.count));
    elem("level").setTitle(Localize_cns("USE_LEVEL1") + ": " + std::to_string(item.ref->uselevel));
    AddRdContent(elem<RichDisplayer>("tips"), item.ref->tips, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    mRootFrame->setPos(std::clamp(at.x - WIDTH / 2, 0.f, 640 - WIDTH), std::clamp(at.y + 20, 0.f, 960 - HEIGHT));
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, WIDTH, HEIGHT, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    CreateElem({
        {.index_type = LABEL, .name = "icon", .x = 26, .y = 26, .w = 88, .h = 88},
        {.index_type = LABEL, .name = "frame", .image = "kuangKong_white", .x = 20, .y = 20, .w = 100, .h = 100},
        {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 136, .y = 22, .w = 230, .h = 34},
        {.index_type = LABEL, .name = "count", .font = "ht_20_lc", .x = 136, .y = 58, .w = 230, .h = 28},
        {.index_type = LABEL, .name = "level", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 136, .y = 88, .w = 230, .h = 28},
        {.index_type = RICH_DISPLAYER, .name = "tips", .x = 26, .y = 140, .w = 330, .h = 130},
    });
    elem("icon").addDraw(Draw::Kind::WidgetImage);
  }
};

REGISTER_WND(ItemHintFrame, {.path = "Item/ItemHintFrame", .mode = LOAD_RECYCLE});

}  // namespace

void showItemHint(const Item& item, Point at) { getWindow<wnd::ItemHintFrame>()->setItemAndShow(item, at); }
