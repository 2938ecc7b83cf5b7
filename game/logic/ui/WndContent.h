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
  int shows() const { return shows_; }  // so far
  bool isTold() const;                  // the server has answered what it asked last: "nothing here" is true now

 protected:
  virtual Control& content() const = 0;             // holds the controls
  virtual bool hasSubject() const { return true; }  // a window about something does not show without it
  virtual void refresh() {}                         // fills the controls with what they show; called at every show
  virtual void askServer() {}  // for what it shows; at every show, and anew with each hour: days and weeks begin then
  // At a show whose question is not answered yet. True: the first refresh comes with the answer, and this has emptied
  // what must not show until then.
  virtual bool showWaiting() { return false; }
  // Drops what the player has chosen, ticked or typed here. Called when it has closed for good, and not when something
  // takes its place for a while: a battle, a story, a window that leads back to it. So `refresh` leaves all that alone,
  // but for what no longer exists. Lists go back to their top by themselves.
  virtual void forget() {}

  void askAnew();     // the same for a tab, before the refresh that shows it
  void askAndFill();  // at every show
  // What it shows ends then: once that time has passed, it asks what has followed. One that asks nothing fills itself
  // anew. Said in refresh.
  void askAfter(int64_t time);

  // How it keeps up with what happens around it. Set in onLoad.
  int asksEvery = 0;        // seconds, where others change what it shows; it waits for each answer
  bool beginsAnew = false;  // forgets at every hide, also when a battle or another window takes its place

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
  void fill();
  void onAnswered();
  void onSecond();
  int asks();

  std::vector<std::pair<AnyEvent, Hearer>> whileShown_;
  bool subscribed_ = false;
  int shows_ = 0;
  int asked_ = 0;         // the question whose answer is on its way, and may say that nothing is there
  int latest_ = 0;        // the one that it has asked last
  bool isEarly_ = false;  // it came as a battle ended, and the server has yet to tell what that has changed
  bool isHeard_ = false;  // something that it hears of has come since it last asked
  int seconds_ = 0;       // since then
  int64_t end_ = 0;       // the next one after which it asks; 0: none
};
