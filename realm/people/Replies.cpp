/*
 * Keeps what heroes have asked of those who live here until the reply is due, then calls the
 * function registered for its kind. Reply::to puts a question into the account's list or merges it
 * with an equal one, and the beat takes due ones out again.
 */
#include "realm/people/Replies.h"

#include <algorithm>

#include "realm/people/People.h"

namespace realm {
namespace {

constexpr int64_t A_MOMENT = 3;  // seconds

struct OpenQuestions {
  static constexpr auto NAME = "openQuestions";
  static constexpr size_t KEPT = 100;
  std::vector<Question> open;  // the oldest first
  FIELDS(open)
};

const Beat LIVE(+[](Session& session) {
  auto& open = session.part<OpenQuestions>().open;
  const auto isDue = [&](const Question& question) {
    const Person* person = valueAt(residents(session.realm), question.whom);
    // If due is 5000 and the clock begins again at 2, the wait of 4998 is more than A_MOMENT, so
    // the question counts as due instead of hanging for long.
    const int64_t wait = question.due - session.realm.seconds();  // a realm that was started anew counts anew
    return (wait <= 0 || wait > A_MOMENT) && (!person || person->isOnline);
  };
  // Searches from the start each time, since a reply may add to the list and make iterators
  // invalid.
  for (auto next = std::ranges::find_if(open, isDue); next != open.end(); next = std::ranges::find_if(open, isDue)) {
    const Question question = *next;
    open.erase(next);  // first: the reply may ask something else
    if (const auto* reply = valueAt(Reply::all(), question.kind)) (*reply)(session, question);
  }
});

}  // namespace

std::map<std::string, void (*)(Session&, const Question&)>& Reply::all() {
  // Inside the function, so that the map exists before the first static Reply of any file
  // registers itself.
  static std::map<std::string, void (*)(Session&, const Question&)> replies;
  return replies;
}

bool Reply::to(Session& session, Question question) const {
  question.kind = kind_;
  question.due = session.realm.seconds() + A_MOMENT;
  auto& open = session.part<OpenQuestions>().open;
  const auto asked = std::ranges::find_if(open, [&](const Question& each) {
    return each.kind == question.kind && each.whom == question.whom && each.about == question.about;
  });
  if (asked != open.end()) {
    // The first due time stays: asking again does not put the answer off.
    ++asked->times;
    asked->words = std::move(question.words);
    return false;
  }
  open.push_back(std::move(question));
  // Beyond 100 the oldest question is dropped without a reply.
  if (open.size() > OpenQuestions::KEPT) open.erase(open.begin());
  return true;
}

}  // namespace realm
