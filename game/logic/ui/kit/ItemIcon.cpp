/*
 * Shows an item or a pet on its frame, with a count and a star, and answers taps on it. Each form
 * of show() passes through the one for entry and quality, which resets the rest; what is known
 * beyond that is set afterwards. A tap goes to a handler of the screen if there is one, otherwise
 * to tapped(). A cost tile adds the line of held and needed items, and may lead to where more can
 * be had.
 */
#include "game/logic/ui/kit/ItemIcon.h"

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/text/Fonts.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Price.h"

namespace {

constexpr float EDGE = 5, STAR = 34, COUNT = 22;
constexpr float BESIDE = 20;  // the line below a price is wider than its icon

// Chooses the count's letters, so that it neither leaves the icon nor covers all of a small one. Tells its width.
float fit(Label& count, float room) {
  constexpr float SMALL = 50;
  constexpr const char* SIZES[] = {"ht_20_rc_stroke", "ht_16_rc_stroke", "ht_14_rc_stroke"};
  Fonts& fonts = Engine::current().fonts;
  // Goes from large to small and stops at the first that fits. In a room of 60, a count that is 70
  // wide in the first and 56 in the second takes the second. Rooms of 50 or less run through to
  // the smallest, which also stays when nothing fits.
  for (const char* size : SIZES) {
    count.setFont(size);
    if (const float width = fonts.width(fonts.named(size), count.title()); room > SMALL && width <= room) return width;
  }
  return fonts.width(fonts.named(SIZES[2]), count.title());
}

}  // namespace

ItemIcon::ItemIcon(std::string name)
    : Button(std::move(name)), count_(add<OnPlate<Label, 4>>("count")), star_(add<Label>("star")) {
  star_.addDraw(Draw::Kind::WidgetImage);
  star_.addDraw(Draw::Kind::Title);
  star_.setImage("icon_jx_star");
  star_.setFont("ht_18_cc_stroke");
  star_.setSize(STAR, STAR);
  star_.setAnchor({1, 0}, {0.75f, 0.25f});
  star_.setVisible(false);
  // The handler is looked up at the tap, so a screen may set it at any time after this.
  on(GuiEvent::MouseUp, {[this](const GuiArgs& args) { onTap_ ? onTap_(args.at) : tapped(args.at); }, this});
}

void ItemIcon::clicked() { GameSound::playEffect("effect_btnClick"); }

void ItemIcon::placed() {
  count_.setPos(0, h() - COUNT);
  count_.setSize(w() - 2, COUNT);
  // Chosen again because the width may have changed since the count was set.
  fit(count_, w());
}

// The item lies on its frame.
void ItemIcon::paint(std::vector<Sprite>& to) {
  const auto lay = [&](const std::string& picture, float edge) {
    // The picture reaches beyond the icon on each side: with an edge of 5, an icon of 76 gets a
    // frame of 86.
    const Rect around{-edge, -edge, w() + 2 * edge, h() + 2 * edge};
    to.push_back({around, Engine::current().pictures.region(picture, {Wanted::Use::Plain, around.w, around.h}), {}});
  };
  // The slot goes first and reaches 10 out where the frame reaches 5, so it still shows around it.
  // A plain frame takes precedence over that of the quality.
  if (*slot) lay(slot, 2 * EDGE);
  if (isFramed && *plainFrame)
    lay(plainFrame, EDGE);
  else if (isFramed && !frame_.empty())
    lay(frame_, EDGE);
  Button::paint(to);
}

void ItemIcon::show(const Item& item) {
  show(item.data.entry, item.quality());
  // Must follow the call above, which sets the id to 0 and hides the star.
  id_ = item.data.id;
  star_.setVisible(item.data.equip_star > 0 && item.ref->isForPets());
  star_.setTitle(std::to_string(item.data.equip_star));
}

void ItemIcon::show(int entry, int quality) {
  entry_ = entry;
  quality_ = quality;
  id_ = 0;
  const PetSystem& pets = PetSystem::getInstance();
  const bool isPet = pets.config(entry);
  setImage(isPet ? PetSystem::getPetIconImage(entry) : GetItemImageNameByEntryId(entry));
  // A pet has its own frames. For items a given quality wins, and 0 means that none is given, so
  // the entry decides.
  frame_ = isPet     ? pets.getPetQualityCase(entry)
           : quality ? qualityLook(quality).frame
                     : GetItemQualityImageNameByEntryId(entry);
  changed();
  star_.setVisible(false);
}

void ItemIcon::show(const Prize& prize) {
  show(prize.entry, prize.quality);
  setCount(prize.count > 1 ? countText(prize.count) : "");
}

void ItemIcon::showStars(int stars) {
  star_.setVisible(true);
  star_.setTitle(std::to_string(stars));
}

void ItemIcon::hideStars() { star_.setVisible(false); }

void ItemIcon::clear(const std::string& image, const std::string& frame) {
  // The count is left alone: whoever wants it gone must set it too.
  entry_ = 0;
  id_ = 0;
  setImage(image);
  frame_ = frame;
  changed();
  star_.setVisible(false);
}

void ItemIcon::setCount(const std::string& count) {
  count_.setTitle(count);
  fit(count_, w());
}

void ItemIcon::tapped(Point at) {
  // Asked first, since a pet's entry opens the pet's own window instead of an item's tip.
  if (PetSystem::getInstance().config(entry_)) return showKindOfPet(entry_);
  const Item* item = shown();
  // Without a piece of its own the icon tells of the kind, in the quality it was shown with.
  item ? showItemHint(*item, at) : showItemHint(entry_, at, quality_);
}

void showWithCount(ItemIcon& icon, const Prize& prize) {
  icon.show(prize);
  // show() leaves out a count of 1; here it is written all the same.
  icon.setCount(countText(prize.count));
}

void showItemName(Control& title, const Item& item) {
  title.setTitle(item.getName());
  title.setTitleColour(qualityColour(item.quality()));
}

void showItemName(Control& title, int entry) {
  title.setTitle(ItemSystem::getInstance().getItemName(entry));
  Fonts& fonts = Engine::current().fonts;
  // Stops at the first size that fits the title's width; when none does, the smallest stays.
  for (const char* size : {"ht_16_cc_stroke", "ht_14_cc_stroke", "ht_12_cc_stroke"}) {
    title.setFont(size);
    if (fonts.width(fonts.named(size), title.title()) <= title.w()) return;
  }
}

CostTile::CostTile(std::string name) : ItemIcon(std::move(name)), line_(add<RichDisplayer>("item_count")) {
  line_.setCentred(true, true);
  line_.setTouches(TOUCH_NONE);
}

void CostTile::placed() {
  constexpr float BELOW = 6;
  ItemIcon::placed();
  // Starts 20 to the left and is 40 wider than the tile, which keeps it centred: under a tile of
  // 76 it runs from -20 to 96.
  line_.setPos(-BESIDE, h() + BELOW);
  fitLine();
}

// Makes the line as high as its letters need: a lower one would cut them.
void CostTile::fitLine() {
  constexpr float LEAST = 24;
  line_.setSize(w() + 2 * BESIDE, std::max(LEAST, line_.textSize().h));
}

void CostTile::setCost(int entry, int needed, int quality) {
  // The number and the entry must be in place before the line is written, as isEnough() chooses
  // its colour from them.
  needed_ = needed;
  quality_ = quality;
  show(entry);
  const auto write = [&](int64_t count, Tells number) {
    const std::string text = std::to_string(count);
    return tells == number ? XmlConverter::coloured(isEnough() ? enough : lacking, text) : text;
  };
  const int held = ItemSystem::getInstance().ItemCount(entry);
  // With 8 held and 5 needed a brief tile reads "5", another "8/5"; with 3 held both read "3/5".
  // Passing `tells` itself makes the lone number coloured whichever of the two is to be.
  AddRdContent(
      line_,
      isBrief && isEnough() ? write(needed, tells) : write(held, Tells::Held) + "/" + write(needed, Tells::Needed),
      {.defalut_font = countFont});
  fitLine();
}

// Counted at each call, so the answer follows what is held now, even if the line was written
// earlier.
bool CostTile::isEnough() const { return ItemSystem::getInstance().ItemCount(entry()) >= needed_; }
WhyNot CostTile::refusal() const { return whyShortOf({entry(), needed_}); }

void CostTile::lead() const { showHowToGet(entry(), quality_, back ? *back : shownWindows()); }

void CostTile::tapped(Point at) {
  const bool hasSome = ItemSystem::getInstance().ItemCount(entry(), quality_);
  // In one mode a single item is enough to stay. In the others the full number must be there, and
  // one of the asked quality too: with 8 held of 5 needed but none of that quality, the tap still
  // leads away.
  const bool isThere = leads == Leads::WithoutAny ? hasSome : isEnough() && (!quality_ || hasSome);
  if (!isThere && mayLeave) return lead();
  // Reached with enough items, or when the tile may not leave; in the other modes the tap then
  // does nothing.
  if (leads == Leads::Short) ItemIcon::tapped(at);
}
