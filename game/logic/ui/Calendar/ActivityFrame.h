#pragma once

#include <string>

#include "game/logic/ui/kit/Pages.h"

// The window of one activity: what it is, what it gives, and the way in. `pane` is one that has registered itself.
// False, and nothing changes, while nobody has built it. Whoever is there already is told so. A caller that hides
// meanwhile comes back afterwards.
bool showActivityFrame(const std::string& pane, BaseWnd* caller = nullptr);

// An activity's way in:
//   const RegisterPage<AnswerQuestionWindow> QUIZ({.name = "AnswerQuestionWindow", .titleKey = "RICHANG_GUIZUDATI"});
struct ActivityPane : PageOf<ActivityPane> {
  using PageOf::PageOf;
};
