#pragma once

// Windows whose pages stand in files of their own:
//   struct WelfarePage : PageOf<WelfarePage, WelfareHub> { using PageOf::PageOf; };       what the pages have in common
//   const RegisterPage<InviteWindow> PAGE({.name = "InviteWindow", .titleKey = "INVITE"});  behind each of them
//   struct WelfareGetFrame final : PagedWnd<WelfarePage>, WelfareHub { .. };                what shows them

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/ui/TabRow.h"

// The base of the pages of one window, which are of one kind. They ask its hub for what they need of it.
template <class PageKind, class HubOfPages = BaseWnd>
class PageOf : public BaseCtrlWnd {
 public:
  using Kind = PageKind;
  using Hub = HubOfPages;
  PageOf(Control& frame, const std::string& name, Rect place, Hub& window)
      : BaseCtrlWnd(frame, name, place), hub(window) {}

 protected:
  Hub& hub;
};

template <class Kind>
struct PageEntry {
  using Hub = typename Kind::Hub;
  std::string name;  // of its tab
  const char* titleKey = "";
  int order = 0;                                            // of the tabs, from the left
  const char* tips = "";                                    // the beginning of the keys that give its tab a red dot
  const char* image = "";                                   // where tabs have pictures
  const char* panel = "";                                   // the page's own name, when its tab's does not begin it
  bool (*isOffered)(Hub& hub) = [](Hub&) { return true; };  // it has a tab
  bool (*isReady)(Hub& hub) = [](Hub&) { return true; };    // the tab is not grey
  Own<Kind> (*make)(Control& frame, const std::string& name, Rect place, Hub& hub) = nullptr;  // by its registration

  static std::vector<PageEntry>& all() {
    static std::vector<PageEntry> pages;
    return pages;
  }
  static const PageEntry* find(const std::string& name) { return findBy(all(), &PageEntry::name, name); }
};

// Registers a page for its window.
template <class Page>
struct RegisterPage {
  using Kind = typename Page::Kind;
  explicit RegisterPage(PageEntry<Kind> entry) {
    entry.make = [](Control& frame, const std::string& name, Rect place, typename Kind::Hub& hub) -> Own<Kind> {
      return engine::make<Page>(frame, name, place, hub);
    };
    auto& all = PageEntry<Kind>::all();
    all.insert(std::ranges::upper_bound(all, entry.order, {}, &PageEntry<Kind>::order), std::move(entry));
  }
};

// The pages that a window has made, each when it was first wanted. One is shown at a time.
template <class Page>
class Pages {
 public:
  template <class Make>
  Page& turnTo(const std::string& name, Make make) {  // the others begin anew when they are next shown
    for (const auto& [other, page] : made_)
      if (other != name) page->turnOver();
    Own<Page>& page = made_[name];
    if (!page) page = make();
    return *page;
  }
  void hide() {
    for (const auto& [name, page] : made_) page->hideWnd();
  }
  void turnOver() {
    for (const auto& [name, page] : made_) page->turnOver();
  }
  void forget() {
    for (const auto& [name, page] : made_) page->forget();
  }
  void drop() { made_.clear(); }

 private:
  std::map<std::string, Own<Page>> made_;
};

// A window, or a page, with a tab for each of its registered pages. Unless one is wanted, it begins at the first.
template <class Kind, class Base = UnfoldWnd>
class PagedWnd : public Base {
 public:
  using Base::Base;
  void choosePage(const std::string& name) {
    chosen_ = name;
    if (this->isVisible()) refresh();
  }

 protected:
  using Entry = PageEntry<Kind>;
  using PagesHub = typename Kind::Hub;

  // The pages stand in an area of the window, when one is named.
  void buildPages(PagesHub& hub, Rect tabs, Rect place, const char* in = "") {
    hub_ = &hub;
    place_ = place;
    area_ = in;
    this->CreateElem({control<TabRow>("tabs", tabs).on(CHECK_CHANGE, &PagedWnd::onTab)});
    this->whileShown(BTN_TIPS_UPDATE, &PagedWnd::showTabs);
  }
  const std::string& chosenPage() const { return chosen_; }
  bool opensAnew = true;  // the chosen page too, when its tab is touched once more
  virtual void tellNotReady(const Entry&) {}
  virtual std::vector<const Entry*> offered() const {  // those that have a tab, in the order of the tabs
    std::vector<const Entry*> pages;
    for (const Entry& entry : Entry::all())
      if (entry.isOffered(*hub_)) pages.push_back(&entry);
    return pages;
  }

  void refresh() override {
    offered_ = offered();
    const auto chosen = std::ranges::find(offered_, chosen_, [](const Entry* entry) { return entry->name; });
    if (chosen == offered_.end() || !isReady(**chosen)) chosen_ = firstPage();
    showTabs();
    if (chosen_.empty()) return pages_.hide();
    const Entry* entry = Entry::find(chosen_);
    Control& frame = *area_ ? this->elem(area_) : this->content();
    const std::string name = *entry->panel ? entry->panel : chosen_ + "_page";
    pages_.turnTo(chosen_, [&] { return entry->make(frame, name, place_, *hub_); }).refreshWnd();
  }
  void showTabs() {
    std::vector<TabRow::Item> tabs;
    int shown = -1;
    for (const Entry* entry : offered_) {
      if (entry->name == chosen_) shown = int(tabs.size());
      tabs.push_back({Localize_cns(entry->titleKey), isReady(*entry), calls(*entry), entry->name});
    }
    this->template elem<TabRow>("tabs").show(std::move(tabs), shown);
  }

  void onHide() override {
    pages_.hide();
    Base::onHide();
  }
  void forget() override {
    chosen_.clear();
    pages_.forget();
    Base::forget();
  }
  void onUnLoad() override {
    pages_.drop();
    Base::onUnLoad();
  }

 private:
  bool isReady(const Entry& entry) const { return contains(offered(), &entry) && entry.isReady(*hub_); }
  static bool calls(const Entry& entry) { return GuideSystem::getInstance().isBtnTips(entry.tips); }

  std::string firstPage() const {
    const auto first = std::ranges::find_if(offered_, [this](const Entry* entry) { return isReady(*entry); });
    return first == offered_.end() ? "" : (*first)->name;
  }

  void onTab(const GuiArgs& args) {
    const Entry& wanted = *offered_.at(size_t(args.index));
    if (!opensAnew && wanted.name == chosen_) return;
    if (!isReady(wanted)) {
      tellNotReady(wanted);
      return showTabs();
    }
    pages_.turnOver();
    choosePage(wanted.name);
  }

  PagesHub* hub_ = nullptr;
  Rect place_;
  const char* area_ = "";
  std::string chosen_;
  std::vector<const Entry*> offered_;  // as the tabs show
  Pages<Kind> pages_;
};
