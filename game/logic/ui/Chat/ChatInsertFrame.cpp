/*
 * Fills a borrowed edit box from four pages: emotes, items, pets and earlier messages. Opening it
 * stores the box and a handler; each page then ends in a method that writes to the box and calls
 * that handler. Items and pets go through a common step that limits how many links one text may
 * hold. The lists are read afresh whenever the window is shown or the tab changes, and the box is
 * checked before each insertion because it belongs to somebody else.
 */
#include "game/logic/ui/Chat/ChatInsertFrame.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/chat/EmoteGrid.h"

namespace {

constexpr size_t ITEM_MAX = 120, PET_MAX = 10;  // how many are shown, and may stand in one text
constexpr size_t RECORD_MAX = 5;
constexpr Size FRAME{719, 487};
constexpr Rect PAGE{2, 82, 719, 401}, ROW{0, 0, 719, 80}, INSERT{600, 20, 96, 42};
constexpr const char* PAGES[] = {"miniFrame_biaoqing", "miniFrame_wupin", "miniFrame_chongwu",
                                 "miniFrame_lishi"};       // by tab
constexpr HeroProperty<int64_t> packet_max{"packet_max"};  // the places of the bag; 0: as many as one likes

struct ChatInsertFrame final : BaseWnd {
  void setEditListener(Edit& box, Handler<> hear) {
    edit = &box;
    inserted = std::move(hear);
    showWnd();
  }

  bool hasSubject() const override { return bool(edit); }

  void onLoad() override {
    beginsAnew = true;
    SetFrameSize(*mRootFrame, FRAME.w, FRAME.h, 0, 0);
    mRootFrame->centre();
    mRootFrame->setScale(640 / FRAME.w);  // it is wider than the screen
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true, CHAT_INSERT);
    // One description for both lists below: each row of pets and of records begins with this line.
    const Elem line = panel("line", "cut_off_line", {0, 78, ROW.w, 2}).untouched();
    CreateElem({
        panel("bg", "pop_tips_bg", {0, 80, 719, 407}),
        panel("close_bg", "close_button_bg", {495, 14, 223, 68}),
        panel("tabs_bg", "upside_check_bg", {1, 28, 364, 54}),  // else the chat runs on between them
        button("close_btn_image", "pop_tips_back", {637, 3, 76, 76}, &ChatInsertFrame::hideWnd),
        tab("tab", &ChatInsertFrame::onSelectMiniFrame),
        checkBox("opt_biaoqing", "upside_check_mini", {15, 40, 80, 42}).of("tab").says("CHAT_BIAOQING"),
        checkBox("opt_wupin", "upside_check_mini", {100, 40, 80, 42}).of("tab").says("CHAT_WUPIN"),
        checkBox("opt_chongwu", "upside_check_mini", {185, 40, 80, 42}).of("tab").says("CHAT_CHONGWU"),
        checkBox("opt_lishi", "upside_check_mini", {270, 40, 80, 42}).of("tab").says("CHAT_LISHI"),
        scroll("miniFrame_biaoqing", PAGE),
        scroll("miniFrame_wupin", PAGE),
        scroll("miniFrame_chongwu", PAGE),
        scroll("miniFrame_lishi", PAGE),
        rowOf(IMAGE_TABLE, "items", {0, 0, 704, 1189}).in("miniFrame_wupin"),
    });
    for (const char* page : PAGES) elem<Scroll>(page).setBar("newscorll", "newscorll_bg", 15);
    createEmotes(elem<Scroll>("miniFrame_biaoqing"),
                 {.name = "biaoqing_animbox_",
                  .cell = {69, 69},
                  .step = 78,
                  .first = {9, 9},
                  .line = "cut_off_line",
                  .marks = true},
                 {&ChatInsertFrame::insertFace, this});
    auto& table = elem<ImageTable>("items");
    // 120 places in rows of 8 make 15 rows.
    table.setGrid(ITEM_MAX / 8, 8, {75, 75}, {12, 4}, {9, 4});
    table.setLook("item_slot_bg", "item_slot_seled");
    // The last draw of a cell is taken for its count. Its area of 68 by 68 ends 7 short of the
    // cell's 75, at the right and below.
    for (size_t i = 0; i < ITEM_MAX; ++i) {
      Draw& count = *table.cell(int(i)).draws().back();
      count.whole = false;
      count.area = {0, 0, 68, 68};
    }
    table.on(CLICK, {&ChatInsertFrame::onImageTableClicked, this});
    table.on(GuiEvent::DoubleClick, {&ChatInsertFrame::onImageTableDBClicked, this});

    // Ten rows of 80 without a gap are 800 high, about twice the page's 401, hence the scroll.
    pets.create(elem<Scroll>("miniFrame_chongwu"), {.row = {ROW.w, ROW.h}, .gap = 0},
                {line, panel("slot", "item_slot_bg", {20, 2, 75, 75}), button("head", "", {20, 2, 75, 75}),
                 label("name", "ht_20_lc", {120, 28, 160, 24}).fits(), label("level", "ht_20_lc", {280, 28, 160, 24}),
                 button("insert", "little_blue_button", INSERT).says("SHOW")},
                {&ChatInsertFrame::fillPet, this});
    pets.on("insert", {&ChatInsertFrame::onInsertPet, this});
    // Two taps on the head do the same as the button of the row.
    pets.on("head", {&ChatInsertFrame::onInsertPet, this}, GuiEvent::DoubleClick);
    records.create(elem<Scroll>("miniFrame_lishi"), {.row = {ROW.w, ROW.h}, .gap = 0},
                   {line, richText("text", {9, 1, 589, 78}).untouched(),
                    button("btn", "little_blue_button", INSERT).says("CHAT_CHARU")},
                   {&ChatInsertFrame::fillRecord, this});
    records.on("btn", {&ChatInsertFrame::onInsertRecord, this});
    // Has to come last: it needs the tab, the first page and the mark among the emotes, which it
    // uses without a test for null.
    forget();
  }

  // The tab chosen before is kept, but its page is filled again, as bag, pets and messages may
  // have changed while the window was hidden.
  void onShow() override {
    BaseWnd::onShow();
    showPage(size_t(elem<Tab>("tab").selected()));
  }
  void forget() override {
    elem<Tab>("tab").select(0);
    elem<Scroll>(PAGES[0]).setOffset(0);
    elem("miniFrame_biaoqing").find(EMOTE_MARK)->setVisible(false);
  }

  void onHide() override {
    // A tap shortly before closing may still have its timer running, and the tip would then open
    // without its window.
    hint.stop();
    BaseWnd::onHide();
  }

  void onSelectMiniFrame(const GuiArgs& args) {
    if (args.index == 0) elem<Scroll>(PAGES[0]).setOffset(0);  // the others stand where he left them
    showPage(size_t(args.index));
  }

  // Only the visibility depends on the page asked for. Items, pets and records are all refreshed,
  // so a change of tab also brings the hidden pages up to date.
  void showPage(size_t shown) {
    for (size_t i = 0; i < std::size(PAGES); ++i) elem(PAGES[i]).setVisible(i == shown);
    refreshWuPin();
    auto company = PetSystem::getInstance().getPetInfoList();
    company.resize(PET_MAX);  // a place without a pet stays empty
    pets.show(std::move(company));
    const auto& said = ChannelMrg::getInstance().rules().getRecordMessage();
    // A copy, because the padding below must not reach the list that the chat rules keep. With two
    // messages there are two filled rows and three empty ones, whose button fillRecord hides.
    std::vector<std::string> texts(said.begin(), said.end());
    texts.resize(RECORD_MAX);
    records.show(std::move(texts));
  }

  // Lays the stores one after the other, so their order in the braces decides the place of an item
  // in the table. The table's cells and this list share one index, by which a tap finds its item
  // again.
  void refreshWuPin() {
    items.clear();
    for (const itemRefStore store : {DaoJu, Equip, FairyEquip, RideEquip, YingHun, Material, JinPin})
      for (Item* item : ItemSystem::getInstance().getStore(store)) items.push_back(item);
    const auto places = size_t(GetHeroProperty(packet_max));
    // Cuts off what exceeds the bag or fills up with empty places. A packet_max of 50 gives 50
    // entries, 0 gives 120, and 200 gives 120 too, as the table has no more cells.
    items.resize(std::min(ITEM_MAX, places ? places : ITEM_MAX));
    auto& table = elem<ImageTable>("items");
    table.select(-1);
    // Goes over all cells and not just the items, so that a picture or count from the last filling
    // is overwritten.
    for (size_t i = 0; i < ITEM_MAX; ++i) {
      const Item* item = itemAt(int(i));
      Control& cell = table.cell(int(i));
      // With 30 items in a bag of 50, cells 0 to 29 get their pictures, 30 to 49 none, and 50 to
      // 119 the lock.
      cell.setImage(item ? GetItemImageNameByEntryId(item->data.entry) : i < items.size() ? "" : "item_lock");
      cell.setTitle(item && item->data.count > 1 ? std::to_string(item->data.count) : "");
    }
  }
  // Null stands for an index outside the bag as well as for an empty place, so callers have to
  // test it. The sign is checked before the cast, which would turn -1 into a huge number.
  const Item* itemAt(int cell) const {
    return cell >= 0 && size_t(cell) < items.size() ? items[size_t(cell)].get() : nullptr;
  }

  void fillPet(ElemList& elems, const PetRecord& pet) {
    const PetTemplate* config = PetSystem::getInstance().config(pet.entry);
    // Set in both directions, since a row that was empty may get a pet at the next filling and the
    // other way round.
    for (const char* part : {"head", "name", "level", "insert"}) elems.get(part).setVisible(config);
    if (!config) return;
    elems.get("head").setImage(PetSystem::getPetIconImage(pet.entry));
    elems.get("name").setTitle(config->Name);
    elems.get("level").setTitle(Localize_cns("CHAT_PET_LEVEL", pet.level));
  }

  void fillRecord(ElemList& elems, const std::string& said) {
    auto& text = elems.get<RichDisplayer>("text");
    text.setCentred(false, true);
    text.clear();
    std::vector<RichRun> words =
        chatRuns(said, {.defalut_font = "ht_20_cc", .no_change_font = true, .no_change_color = true});
    // Done after the parsing, when it is known which runs carry a link; the others keep the colour
    // they came with.
    for (RichRun& run : words)
      if (!run.link.empty()) run.colour = colourNamed("springgreen");
    text.add(std::move(words));
    text.showLastRow();
    elems.get("btn").setVisible(!said.empty());
  }

  // --- into the edit box
  void insertFace(int key) {
    // The box may have gone since the window opened. Otherwise key 12 is written as "#12", as if
    // typed by hand.
    if (!edit) return;
    edit->insert("#" + std::to_string(key));
    inserted();
  }

  // The tip waits for the second tap, which puts the item in at once.
  void onImageTableClicked(const GuiArgs& args) {
    constexpr int SECOND_TAP = 300;
    // Item and position are captured by value, because the arguments of the tap are gone when the
    // timer fires. The item is tested again then, as it may have left the bag in the meantime.
    hint.start(SECOND_TAP, {[this, chosen = Ref(itemAt(args.index)), at = args.at](double) {
                              hint.stop();
                              if (chosen) showHint(*chosen, at);
                            },
                            this});
  }
  void onImageTableDBClicked(const GuiArgs& args) {
    // Drops the tip that the first tap has set going, so that only the insertion happens.
    hint.stop();
    if (const Item* item = itemAt(args.index)) insertWuPin(*item);
  }

  void showHint(const Item& item, Point at) {
    // The tip may stay open for long, so its button holds a Ref and does nothing once the item is
    // gone.
    showItemHint(item, at,
                 {{Localize_cns("CHAT_CHARU"),
                   {[this, chosen = Ref(&item)] {
                      if (chosen) insertWuPin(*chosen);
                    },
                    this}}});
  }

  void insertWuPin(const Item& item) {
    std::string name = item.getName();
    // A stack of 5 shows as the name with "*5" behind it, a single item as the bare name. The link
    // itself carries the id of the item, not this text.
    if (item.data.count != 1) name += "*" + std::to_string(item.data.count);
    insertLink({channelOption::ITEM, GetHeroProperty(HERO_ID), item.data.id, name}, ITEM_MAX,
               "CHAT_ERROR_WUPINSHANGXIAN");
  }

  // Uses the template without a test for null. That rests on fillPet, which hides the head and the
  // button of a row whose record has no template.
  void onInsertPet(const PetRecord& pet) {
    insertLink(
        {channelOption::PET, GetHeroProperty(HERO_ID), pet.entry, PetSystem::getInstance().config(pet.entry)->Name},
        PET_MAX, "CHAT_ERROR_CHONGWUSHANGXIAN");
  }

  void insertLink(const ChatLink& link, size_t most, const char* refusal) {
    if (!edit) return;
    // The text does not contain the new link yet, so the limit goes in as one less, 9 for pets, to
    // leave room for it. A refusal leaves the box as it was and does not call the handler.
    if (ChannelConBase::isExceedLinkCount(link.type, edit->text(), int(most) - 1)) return tip(refusal, most);
    edit->insertLink(link.body(), link.text);
    inserted();
  }

  void onInsertRecord(const std::string& said) {
    // The rows that only fill up the list hold an empty string, and there is nothing to write for
    // them.
    if (!edit || said.empty()) return;
    edit->insert(said, &nameOfLink);
    inserted();
  }

  // Not owned: the box is part of the window that asked for this one, hence a Ref and the tests
  // before writing.
  Ref<Edit> edit;
  Handler<> inserted;
  std::vector<Ref<Item>> items;  // by place in the bag
  RecordList<PetRecord> pets;
  RecordList<std::string> records;
  TimerOwner hint;
};

REGISTER_WND(ChatInsertFrame);

}  // namespace

void showChatInsertFrame(Edit& edit, Handler<> inserted) {
  windowOf<ChatInsertFrame>().setEditListener(edit, std::move(inserted));
}
