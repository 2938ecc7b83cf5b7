/*
 * Registers the launcher's pictures and font, then runs its screens for the logo, the progress and
 * the choice of language. ui_launch_init() has to come before the screens, which refer to the
 * pictures by name. Each screen keeps its window in mRootFrame and its controls in mElemList, and
 * release() drops both together. The logo and the language screen release their window before they
 * call their handler, so the handler may show another screen at once.
 */
#include "launch/ui/LaunchScreens.h"

#include <algorithm>
#include <cmath>

#include "engine/device/Disk.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/text/FontFile.h"
#include "engine/text/Fonts.h"
#include "launch/Cache.h"
#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "launch/ui/WayHome.h"

namespace {

constexpr auto SDK_LAUNCH_LOGO_PATH = "sdkimage/launch_logo.jpg";
constexpr int LOGO_MS = 2000;
constexpr float FILL_WIDTH = 336, FILL_HEIGHT = 26;

// `button` is both the control's name and the key by which onClickBtn() finds the row again, so it
// must be unique. `language` is what the handler receives.
struct Language {
  const char *button, *title, *language;
};
constexpr Language LANGUAGES[] = {
    {"fanti", "繁体", "zh-tw"}, {"jianti", "简体", "zh-cn"}, {"en", "English", "en"}, {"tai", "泰语", "tai"}};

// The platform may bring a loading picture and a logo of its own; they are registered first and so stay.
const ImageArea PLATFORM_IMAGES[] = {
    {.name = "logo", .file = "sdkimage/logo.png", .w = 640, .h = 250},
    {.name = "loding01", .file = "sdkimage/loding01.jpg", .w = 640, .h = 960},
    {.name = "loding02", .file = "sdkimage/loding02.jpg", .w = 640, .h = 960},
};
const ImageArea LAUNCHER_IMAGES[] = {
    {.name = "dengLu_01", .file = "launch/data/dengLu_01.png", .w = 660, .h = 980},
    {.name = "dengLu_02", .file = "launch/data/dengLu_02.png", .w = 660, .h = 303},
    {.name = "dengLu01_teXiaoDi", .file = "launch/data/dengLu01_teXiaoDi.png", .w = 798, .h = 925},
    {.name = "di", .file = "launch/data/di.png", .w = 116, .h = 116},
    {.name = "zhuanDong", .file = "launch/data/zhuanDong.png", .w = 116, .h = 116},
    {.name = "launch_logo", .file = SDK_LAUNCH_LOGO_PATH, .w = 640, .h = 960},
    {.name = "loding01", .file = "launch/data/VombelJieMian.png", .w = 640, .h = 960},
    {.name = "logo", .file = "launch/data/logo.png", .w = 640, .h = 250},
};

// Whether a font file's letters are harmless to paint. All of them are looked at, once after each change of the file.
bool mayUseFont(const std::string& file) {
  // The cached verdict starts with the file's stamp, so a changed file no longer matches and is
  // looked at again. The blank ends the stamp: "12 " does not match an entry that begins with "123
  // ".
  const std::string stamp = engine::stampOf(file) + " ", seen = cached("font", "seen");
  if (seen.starts_with(stamp)) return seen.ends_with("modest");
  const bool isModest = isModestFont(file);
  cache("font", "seen", stamp + (isModest ? "modest" : "refused"));
  return isModest;
}

}  // namespace

void ui_launch_init() {
  Engine& engine = Engine::current();
  for (const ImageArea& area : PLATFORM_IMAGES)
    if (engine.files.exists(area.file)) engine.pictures.addArea(area);
  // The loop variable is a copy, so clearing its file leaves the constant table as it is.
  for (ImageArea area : LAUNCHER_IMAGES) {
    if (!engine.files.exists(area.file)) area.file.clear();  // painted, at the same size
    engine.pictures.addArea(area);
  }
  engine.pictures.loadAllAreas("launch/data/");
  const std::string font = engine.files.find(FONT_FILE);
  // A font that was not found needs no look at its letters. One that is refused is logged, and
  // open() then gets an empty name, just as when there is no file.
  const bool isUsed = font.empty() || mayUseFont(font);
  if (!isUsed) Log::Error("%s is left out", font);
  engine.fonts.open(isUsed ? font : "");
}

// May be called again without harm: the frame is set to null after its release, so destory() can
// follow a hide() that has already dropped the window.
void LaunchScreen::release() {
  if (mRootFrame) ReleaseWindow(*mRootFrame);
  mRootFrame = nullptr;
  mElemList.clear();
}

void LaunchScreen::destory() {
  release();
  Object::destory();
}

// --- logo

void LaunchLogoUI::show(Handler<> done) {
  // Stored before the test for the picture, since without one hide() calls the handler at once and
  // no window is made.
  callback = std::move(done);
  Engine& engine = Engine::current();
  if (!engine.files.exists(SDK_LAUNCH_LOGO_PATH)) return hide();
  Frame& frame = engine.gui.makeFrame("LaunchLogoUI");
  mRootFrame = &frame;
  SetFrameSize2(frame, DESIGN_WIDTH, DESIGN_HEIGHT, 0, 0, "launch_logo");
  frame.centre();
  frame.setLayer(Layer::Top);
  // The end of this animation, after 2000 ms, is what takes the logo away and lets the launch go
  // on.
  CreateGuiControllerTime(&frame, LOGO_MS, true).animation->onEnd = {&LaunchLogoUI::hide, this};
}

void LaunchLogoUI::hide() {
  release();
  // The handler is taken out of the member before it runs. If it calls show() again, the new
  // handler stays in place and is not cleared afterwards.
  std::exchange(callback, {})();
}

// --- progress

void LaunchSceneUI::createLayout() {
  Frame& frame = Engine::current().gui.makeFrame("LaunchSceneUI");
  mRootFrame = &frame;
  frame.setSize(DESIGN_WIDTH, DESIGN_HEIGHT);
  frame.setLayer(Layer::Top);
  // "addResourceFrame" starts with no width and cuts what lies in it, while the picture inside
  // keeps its full width. Widening the frame thus uncovers the bar and does not stretch it.
  // Parents stand before the rows that lie in them.
  CreateElem(
      {
          picture("bg", "loding01", {0, 0, 640, 960}),
          picture("logo", "logo", {0, 260, 640, 250}),
          area("actor_wnd", {0, 810, 640, 150}),
          picture("progress_image_bg", "wm_jingDuTiaoKuang", {145, 50, 350, 36}).in("actor_wnd"),
          label("progress", "ht_24_cc_stroke_saddlebrown", {0, 100, 640, 30}).in("actor_wnd"),
          clip("addResourceFrame", {7, 5, 0, FILL_HEIGHT}).in("progress_image_bg"),
          picture("progress_image", "mw_jingDuTiaoNei", {0, 0, FILL_WIDTH, FILL_HEIGHT}).in("addResourceFrame"),
          label("info", "ht_20_cc_stroke", {0, 0, 350, 30}).in("progress_image_bg"),
          label("ver1", "ht_18_rt", {300, 935, 320, 40}),
          area("waiting", WAY_HOME),
      },
      frame, mElemList, this);
  // The button lies in "waiting", so its place counts from that area's corner, not from the
  // window's. It also comes and goes with the area; for anyone but a guest the area stays empty.
  const Rect all{0, 0, WAY_HOME.w, WAY_HOME.h};
  if (isGuest())  // a host may keep him waiting here for as long as he likes
    CreateElem(wayHome("home", shippedText("LAUNCH_OWN_REALM"), all, &LaunchSceneUI::onHome), frame, mElemList, this,
               &mElemList.get("waiting"));
}

void LaunchSceneUI::onHome() { changeRealm(); }

void LaunchSceneUI::show() {
  if (!mRootFrame) createLayout();
  mRootFrame->setVisible(true);
}

void LaunchSceneUI::setProgressInfo(double percent, const std::string& text) {
  // Without a window the call is dropped and not kept for later, so show() has to come first. The
  // same holds for setVersionInfo().
  if (!mRootFrame) return;
  // The number is cut, not rounded, and the bar is cut to whole units: 50.5 gives 50 in the text
  // and floor(0.505 * 336) = 169 for the width. The clamp keeps the bar between nothing and its
  // full 336.
  mElemList.get("progress").setTitle(format(Launch_cns("LAUNCH_LOADING_PERCENT"), int(percent)));
  mElemList.get("addResourceFrame")
      .setSize(std::floor(float(std::clamp(percent, 0.0, 100.0)) / 100 * FILL_WIDTH), FILL_HEIGHT);
  // An empty text hides the info line and also the area that holds a guest's way home.
  for (const char* name : {"info", "waiting"}) mElemList.get(name).setVisible(!text.empty());
  mElemList.get("info").setTitle(text);
}

void LaunchSceneUI::setVersionInfo(const std::string& text) {
  if (mRootFrame) mElemList.get("ver1").setTitle(text);
}

// --- languages

void LaunchLangUI::createLayout() {
  Frame& frame = Engine::current().gui.makeFrame("LaunchLangUI");
  mRootFrame = &frame;
  SetFrameSize(frame, 480, 640, 0, 0, "_tips");
  frame.centre();
  frame.setLayer(Layer::Modal);
  frame.setModal(true);
  CreateElem(
      {
          scroll("scrollView", {40, 60, 400, 500}),
          button("close", "_anNiu7", {165, 520, 150, 60}, &LaunchLangUI::onClose).text("close", "ht_18_cc"),
      },
      frame, mElemList, this);
  int i = 0;
  for (const Language& language : LANGUAGES) {
    // Two columns, filled line by line. The whole-number division has to happen before the cast:
    // the third language, i = 2, stands at 20, 90 and the fourth at 220, 90.
    const Rect at{20 + float(i % 2) * 200, 10 + float(i / 2) * 80, 150, 60};
    CreateElem({button(language.button, "_anNiu7", at, &LaunchLangUI::onClickBtn)
                    .in("scrollView")
                    .text(language.title, "ht_18_cc")},
               frame, mElemList, this);
    ++i;
  }
}

// While the window is open, a second call only replaces the handler.
void LaunchLangUI::show(Handler<const std::string&> chosen) {
  callback = std::move(chosen);
  if (!mRootFrame) createLayout();
}

// Closing calls the handler too, so the caller hears of it even when no language was picked.
void LaunchLangUI::onClose() {
  release();
  callback("");
}

// The pressed button is known by its name alone. A name that is not in the table is logged, and
// the window stays open without an answer.
void LaunchLangUI::onClickBtn(const GuiArgs& args) {
  const auto chosen = std::find_if(std::begin(LANGUAGES), std::end(LANGUAGES),
                                   [&](const Language& l) { return args.window->name() == l.button; });
  if (chosen == std::end(LANGUAGES)) return Log::Error("LaunchLangUI.onClickBtn %s", args.window->name());
  // `chosen` points into the constant table and so outlives the window; the button in `args`
  // belongs to that window and is not used from here on.
  release();
  callback(chosen->language);
}
