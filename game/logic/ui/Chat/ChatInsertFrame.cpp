#include "game/logic/ui/Chat/ChatInsertFrame.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/chat/EmoteGrid.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr size_t ITEM_MAX = 120, PET_MAX = 10;  // shown, and in one text
constexpr Rect PAGE{14, 92, 612, 382};
constexpr const char* PAGES[] = {"biaoqing", "wupin", "chongwu", "lishi"};  // by tab

struct ChatInsertFrame final : BaseWnd {
  void setEditListener(Edit& box, Handler<> hear) {
    edit = &box;
    inserted = std::move(hear);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 487, 0, 236, "mianBanDi");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true, CHAT_INSERT);
    CreateElem({
        tabs("tabs", {14, 18, 546, 58}, {"CHAT_BIAOQING", "CHAT_WUPIN", "CHAT_CHONGWU", "CHAT_LISHI"},
             &ChatInsertFrame::onTab)
            .called({"opt_biaoqing", "opt_wupin", "opt_chongwu", "opt_lishi"}),
        button("close_btn_image", "close_btn", {570, 14, 56, 56}, &ChatInsertFrame::hideWnd),
        scroll("biaoqing", PAGE),
        scroll("wupin", PAGE),
        scroll("chongwu", PAGE),
        scroll("lishi", PAGE),
    });
    auto& faces = elem<Scroll>("biaoqing");
    const float end =
        createEmotes(faces, {.cell = 54, .step = 67, .first = {8, 8}}, {&ChatInsertFrame::insertFace, this});
    faces.setContentSize(Size{PAGE.w, end});

    items.create(elem<Scroll>("wupin"), {.row = {76, 78}, .gap = 0, .inLine = 8},
                 {control<ItemIcon>("icon", {6, 6, 64, 64}).untouched()}, {[](ElemList& elems, const Item& item) {
                   auto& icon = elems.get<ItemIcon>("icon");
                   icon.show(item);
                   icon.setCount(item.data.count > 1 ? std::to_string(item.data.count) : "");
                 }});
    items.on("", {&ChatInsertFrame::onImageTableClicked, this}, CLICK);
    items.on("", {&ChatInsertFrame::onImageTableDBClicked, this}, GuiEvent::DoubleClick);
    pets.create(elem<Scroll>("chongwu"), {.row = {606, 80}, .gap = 4},
                {panel("bg", "wuPinhengTiao", {0, 0, 606, 80}), control<UIPetIconBox>("head", {12, 8, 64, 64}),
                 label("name", "ht_24_lc_stroke", {96, 22, 230, 36}), label("level", "ht_20_lc", {330, 22, 110, 36}),
                 button("insert", "anNiu2_default", {460, 10, 134, 60}).says("CHAT_CHARU", "ht_20_cc_stroke")},
                {&ChatInsertFrame::fillPet, this});
    pets.on("insert", {&ChatInsertFrame::onInsertPet, this});
    pets.on("head", {&ChatInsertFrame::onInsertPet, this}, GuiEvent::DoubleClick);
    records.create(elem<Scroll>("lishi"), {.row = {606, 80}, .gap = 4},
                   {panel("bg", "wuPinhengTiao", {0, 0, 606, 80}), richText("text", {16, 12, 430, 56}).untouched(),
                    button("insert", "anNiu2_default", {460, 10, 134, 60}).says("CHAT_CHARU", "ht_20_cc_stroke")},
                   {&ChatInsertFrame::fillRecord, this});
    records.on("insert", {&ChatInsertFrame::onInsertRecord, this});
  }

  void onShow() override {
    BaseWnd::onShow();
    elem<TabRow>("tabs").choose(0);
    elem("biaoqing").child(EMOTE_MARK)->setVisible(false);
    showPage(0);
  }

  void onHide() override {
    hint.stop();
    BaseWnd::onHide();
  }

  void onTab(const GuiArgs& args) { showPage(size_t(args.index)); }

  void showPage(size_t shown) {
    for (size_t i = 0; i < std::size(PAGES); ++i) elem(PAGES[i]).setVisible(i == shown);
    elem<Scroll>(PAGES[shown]).setOffset(0);
    std::vector<Ref<Item>> bag;
    for (const itemRefStore store : {DaoJu, Equip, FairyEquip, RideEquip, YingHun, Material, JinPin})
      for (Item* item : ItemSystem::getInstance().getStore(store))
        if (bag.size() < ITEM_MAX) bag.push_back(item);
    items.show(std::move(bag));
    auto company = PetSystem::getInstance().getPetInfoList();
    company.resize(std::min(company.size(), PET_MAX));
    pets.show(std::move(company));
    const auto& said = ChannelMrg::getInstance().rules().getRecordMessage();
    records.show({said.begin(), said.end()});
  }

  void fillPet(ElemList& elems, const PetRecord& pet) {
    elems.get<UIPetIconBox>("head").setPetIcon(pet.entry);
    elems.get("name").setTitle(PetSystem::getInstance().config(pet.entry)->Name);
    elems.get("level").setTitle(levelText(pet.level));
  }

  void fillRecord(ElemList& elems, const std::string& said) {
    auto& text = elems.get<RichDisplayer>("text");
    text.clear();
    text.add(chatRuns(said, {.defalut_font = "ht_20_lc"}));
  }

  // --- into the edit box
  void insertFace(int key) {
    if (!edit) return;
    edit->insert("#" + std::to_string(key));
    inserted();
  }

  // The tip waits for the second tap, which puts the item in at once.
  void onImageTableClicked(const Item& item) {
    constexpr int SECOND_TAP = 300;
    hint.start(SECOND_TAP, {[this, chosen = Ref(&item), at = items.touchedAt()](double) {
                              hint.stop();
                              if (chosen) showHint(*chosen, at);
                            },
                            this});
  }
  void onImageTableDBClicked(const Item& item) {
    hint.stop();
    insertWuPin(item);
  }

  void showHint(const Item& item, Point at) {
    showItemHint(item, at,
                 {{Localize_cns("CHAT_CHARU"),
                   {[this, chosen = Ref(&item)] {
                      if (chosen) insertWuPin(*chosen);
                    },
                    this}}});
  }

  void insertWuPin(const Item& item) {
    std::string name = item.getName();
    if (item.data.count != 1) name += "*" + std::to_string(item.data.count);
    insertLink({channelOption::ITEM, GetHeroProperty(HERO_ID), item.data.id, name}, ITEM_MAX,
               "CHAT_ERROR_WUPINSHANGXIAN");
  }

  void onInsertPet(const PetRecord& pet) {
    insertLink(
        {channelOption::PET, GetHeroProperty(HERO_ID), pet.entry, PetSystem::getInstance().config(pet.entry)->Name},
        PET_MAX, "CHAT_ERROR_CHONGWUSHANGXIAN");
  }

  void insertLink(const ChatLink& link, size_t most, const char* refusal) {
    if (!edit) return;
    if (ChannelConBase::isExceedLinkCount(link.type, edit->text(), int(most) - 1)) return tip(refusal, most);
    edit->insertLink(link.body(), link.text);
    inserted();
  }

  void onInsertRecord(const std::string& said) {
    if (!edit) return;
    edit->insert(said, [](const std::string& body) {
      const auto link = ChatLink::read(body);
      return link ? link->text : "";
    });
    inserted();
  }

  Ref<Edit> edit;
  Handler<> inserted;
  RecordList<Ref<Item>> items;
  RecordList<PetRecord> pets;
  RecordList<std::string> records;
  TimerOwner hint;
};

REGISTER_WND(ChatInsertFrame);

}  // namespace

void showChatInsertFrame(Edit& edit, Handler<> inserted) {
  windowOf<ChatInsertFrame>().setEditListener(edit, std::move(inserted));
}
