#pragma once

// The launcher's screens, from before there are windows: the logo, the progress, the choice of a language.

#include <string>

#include "launch/ui/ui_util.h"

class LaunchScreen : public Object {
 protected:
  void release();  // the frame and all in it
  void destory() override;
  Ref<Frame> mRootFrame;
  ElemList mElemList;
};

class LaunchLogoUI : public LaunchScreen {
 public:
  static LaunchLogoUI& getInstance() { return Run::current().instance<LaunchLogoUI>(); }
  void show(Handler<> done);  // done follows when the logo is gone, at once when there is none

 private:
  void hide();
  Handler<> callback;
};

class LaunchSceneUI : public LaunchScreen {
 public:
  static LaunchSceneUI& getInstance() { return Run::current().instance<LaunchSceneUI>(); }
  void show();
  void hide() { release(); }
  void setProgressInfo(double percent, const std::string& text);
  void setVersionInfo(const std::string& text);

 private:
  void createLayout();
  void onHome();
};

class LaunchLangUI : public LaunchScreen {
 public:
  static LaunchLangUI& getInstance() { return Run::current().instance<LaunchLangUI>(); }
  void show(Handler<const std::string&> chosen);  // empty when the list is closed without a choice

 private:
  void createLayout();
  void onClickBtn(const GuiArgs& args);
  void onClose();
  Handler<const std::string&> callback;
};

void ui_launch_init();  // makes the font and the pictures of these screens known
