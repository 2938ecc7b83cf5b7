#pragma once

#include <string>
#include <vector>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "rules/Functions.h"
#include "rules/Notices.h"

inline constexpr Event<NoArgs> NOTICE_FRAME_SHOW{"NOTICE_FRAME_SHOW"}, NOTICE_FRAME_HIDE{"NOTICE_FRAME_HIDE"};

// Registers where a link in a notice leads: "link type;window;shown text". The function has to be open for the hero.
struct NoticeJump {
  NoticeJump(int window, const char* function, std::function<void()> open);
  static const std::function<void()>* behind(const std::string& link, bool tellsWhy = false);  // nothing: not now
  static int windowIn(const std::string& link);                                                // 0: there is none
};

std::optional<TextLink> noticeLink(const std::string& link);  // for whatever shows the text of a notice
std::string withLinks(std::string_view text);                 // as the server writes it

// While the notice covers the top of the screen, a control or window there lies lower by so much, or as was said last.
void moveWithNotice(Control& control, float by = 63);

// The strip across the top of the screen in which notices of the server scroll by. MsgSystem owns it.
class PublicNoticeFrame : public BaseWnd {
 public:
  void addNewMsg(const std::string& text, int count, int priority);  // crosses `count` times while nothing else waits
  void clearMsg();

 protected:
  void onLoad() override;
  void onShow() override;
  void onHide() override;

 private:
  struct Notice {
    std::string text;
    int count, priority;
  };

  void announce(bool on);
  void showNextMsg();
  void cross();
  void onMoveFinishCallback();
  void slide(float from, float to, Handler<> end);
  void onClickHyperLink(const GuiArgs& args);

  std::vector<Notice> messageList;  // the next one last
  std::optional<Notice> curMsgData;
  int slide_ = 0, crossing_ = 0;
  bool leaving_ = false;
};
