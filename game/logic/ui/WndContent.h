#pragma once

#include <functional>
#include <string>
#include <vector>

#include "launch/framework/EventManager.h"
#include "launch/ui/ui_util.h"

// What windows and the pages inside them have in common: their controls by name, what they show, and what they hear
// while they are shown.
class WndContent : public Object {
 public:
  WndContent();
  ~WndContent() override;
  bool isShown() const { return subscribed_; }
  // The server has answered what it asked last, or said something that it hears of: "nothing here" is true now.
  bool isTold() const;

 protected:
  virtual Control& content() const = 0;  // holds the controls
  virtual void refresh() {}              // fills the controls with what they show; called at every show
  virtual void askServer() {}  // for what it shows; at every show, and anew with each hour: days and weeks begin then
  // Drops what the player has chosen, ticked or typed here. Called when it has closed for good, and not when something
  // takes its place for a while: a battle, a story, a window that leads back to it. So `refresh` leaves all that alone,
  // but for what no longer exists. Lists go back to their top by themselves.
  virtual void forget() {}

  void askAnew();  // the same for a tab, before the refresh that shows it
  // Others change what it shows, too: it asks again every few seconds, once it has been answered. Set in onLoad.
  bool followsOthers = false;

  // As the plain ask; the question ends with the window.
  void ask(const std::string& question, Handler<> yes);
  void ask(const std::string& question, struct ConfirmFrom from, Handler<> yes);

  void CreateElem(const ElemTable& elems, Control* parent = nullptr);
  template <class T = Control>
  T& elem(const std::string& name) const {
    return mElemList.get<T>(name);
  }
  template <class T = Control>
  T& elem(const std::string& repeated, std::integral auto index) const {
    return mElemList.get<T>(repeated, index);
  }

  // Subscribed when it shows and removed when it hides.
  template <class Args, class T, class... Taken>
  void whileShown(const Event<Args>& event, void (T::*method)(Taken...)) {
    whileShown(event, hearerOf(event, method, static_cast<T*>(this)));
  }
  void whileShown(AnyEvent event, Hearer hearer);
  template <class... Args>
  void refreshOn(const Event<Args>&... events) {
    (whileShown(events, &WndContent::refresh), ...);
  }
  void subscribe(bool on);
  void forgetEvents();

  ElemList mElemList;

 private:
  void onAnswered();
  void askAgain();
  int asks();

  std::vector<std::pair<AnyEvent, Hearer>> whileShown_;
  bool subscribed_ = false;
  int asked_ = 0;         // the question whose answer is on its way, and may say that nothing is there
  int latest_ = 0;        // the one that it has asked last
  bool isHeard_ = false;  // something that it hears of has come since it last asked
};
