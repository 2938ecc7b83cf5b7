#pragma once

#include "realm/Realm.h"

namespace realm {

// What a hero has asked of somebody who lives here.
struct Question {
  int64_t whom = 0;        // 0: whoever of them is there
  int64_t about = 0;       // tells apart what he asks of the same one
  std::string words = {};  // the latest count
  std::string kind = {};   // the name of its reply
  int32_t times = 1;       // that he has asked so
  int64_t due = 0;         // by Realm::seconds
  FIELDS(whom, about, words, kind, times, due)
};

// Registers what those who live here reply, after a moment. The question is kept until then: whoever is away replies on
// the day on which he is there again, and a hero who has gone meanwhile hears it when he is back. Whoever asks the same
// again before that is answered once.
//   const Reply FRIENDSHIP("friendship", +[](Session& session, const Question& question) { ... });
//   FRIENDSHIP.to(session, {.whom = person.roleId});
class Reply {
 public:
  Reply(const char* kind, void (*reply)(Session&, const Question&)) : kind_(kind) { all()[kind] = reply; }
  bool to(Session& session, Question question) const;  // false: he waits for that very answer already

  static std::map<std::string, void (*)(Session&, const Question&)>& all();

 private:
  const char* kind_;
};

}  // namespace realm
